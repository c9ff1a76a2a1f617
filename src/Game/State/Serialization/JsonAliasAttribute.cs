namespace Greenstack.Game;

/// <summary>Another key under which a member can be read. It is never written.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property, AllowMultiple = true)]
public sealed class JsonAliasAttribute(string key) : Attribute
{
    public string Key { get; } = key;
}
