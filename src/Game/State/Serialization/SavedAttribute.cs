namespace Greenstack.Game;

/// <summary>Takes a property or a non-public field into the JSON text. A property without a setter is only written.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SavedAttribute : Attribute;
