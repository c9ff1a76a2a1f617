namespace Greenstack.Game;

/// <summary>
/// A record that is saved as a server sends it. Its texts, and lists of it, are shortened when they are read, so that none can
/// bloat the save.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FromOutsideAttribute : Attribute;
