namespace Greenstack.Engine;

/// <summary>The reply; its status is 0 when none came.</summary>
internal sealed record WebReply(int Status, byte[] Body, Dictionary<string, string> Headers, string? TransportError)
{
    public static WebReply Failed(string error) => new(0, [], [], error);
}
