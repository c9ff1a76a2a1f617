namespace Greenstack.Engine;

/// <summary>What came back; the status is 0 when nothing did.</summary>
internal sealed record WebReply(int Status, byte[] Body, Dictionary<string, string> Headers, string? TransportError)
{
    public static WebReply Failed(string error) => new(0, [], [], error);
}
