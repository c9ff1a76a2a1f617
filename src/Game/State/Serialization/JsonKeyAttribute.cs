namespace Greenstack.Game;

/// <summary>The key a member is written under, in place of its name. The name is still understood when reading.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class JsonKeyAttribute(string key) : Attribute
{
    public string Key { get; } = key;
}
