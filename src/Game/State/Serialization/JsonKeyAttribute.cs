namespace Greenstack.Game;

/// <summary>The key under which a member is written, in place of its name. The name is still accepted when reading.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class JsonKeyAttribute(string key) : Attribute
{
    public string Key { get; } = key;
}
