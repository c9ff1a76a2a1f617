namespace Greenstack.Game;

/// <summary>Includes a property or a non-public field in the JSON text. A property without a setter is only written.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SavedAttribute : Attribute;
