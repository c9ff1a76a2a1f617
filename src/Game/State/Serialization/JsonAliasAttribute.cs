namespace Greenstack.Game;

/// <summary>One more key that is read into a member. It is never written.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property, AllowMultiple = true)]
public sealed class JsonAliasAttribute(string key) : Attribute
{
    public string Key { get; } = key;
}
