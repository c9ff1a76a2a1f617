namespace Greenstack.Game;

/// <summary>
/// A record that is saved as a server sends it. Its texts are cut as they are read, so that none can swell the save.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FromOutsideAttribute : Attribute;
