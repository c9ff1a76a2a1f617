namespace Greenstack.Game;

/// <summary>Keeps a public field out of the JSON text.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NotSavedAttribute : Attribute;
