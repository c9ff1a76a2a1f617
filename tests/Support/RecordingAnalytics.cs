/*
 * Keeps what analytics calls hand over in plain properties and lists, for tests to inspect after
 * the game has run. One class stands in for three analytics interfaces, so calls through any of
 * them on one instance land in the same records. Start and SetUserId both write UserId, and the
 * later call wins.
 */
namespace Greenstack.Tests;

/// <summary>Notes what the game tells the analytics service.</summary>
public sealed class RecordingAnalytics : IAnalyticsSink, IEngineAnalytics, IFirebaseAnalytics
{
    public string DeviceId => "test";

    public string? UserId { get; private set; }

    public Dictionary<string, string> UserProperties { get; } = [];

    public List<(string Name, Dictionary<string, object> Parameters)> Events { get; } = [];

    /// <summary>The parameters of each event of that name, in order.</summary>
    public List<Dictionary<string, object>> Named(string name) =>
        [.. Events.Where(sent => sent.Name == name).Select(sent => sent.Parameters)];

    public List<(string ProductId, double Price)> Revenue { get; } = [];

    public void Start(string apiKey, string userId) => UserId = userId;

    /// <summary>
    /// Quantity, receipt and signature are dropped, so tests can't check them here.
    /// </summary>
    public void LogRevenue(string productId, int quantity, double price, string? receipt, string? signature) =>
        Revenue.Add((productId, price));

    public void SetUserId(string userId) => UserId = userId;

    public void SetUserProperty(string key, string value) => UserProperties[key] = value;

    /// <summary>
    /// Copies the parameters, so a caller that reuses its dictionary can't alter an event already
    /// recorded.
    /// </summary>
    public void LogEvent(string name, IReadOnlyDictionary<string, object> parameters) => Events.Add((name, new(parameters)));
}
