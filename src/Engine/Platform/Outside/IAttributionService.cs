namespace Greenstack.Engine;

/// <summary>
/// A milestone for the attribution service, which knows it by its token. The name is for people who read a log.
/// </summary>
public sealed record AttributionEvent(string Token, string Name)
{
    public (double Amount, string Currency)? Revenue { get; init; }

    public string? TransactionId { get; init; }
}

/// <summary>The service that tells which advertisement brought a player. It must neither block nor throw.</summary>
public interface IAttributionService
{
    void Start(string appToken, string environment);

    void TrackEvent(AttributionEvent attributionEvent);
}
