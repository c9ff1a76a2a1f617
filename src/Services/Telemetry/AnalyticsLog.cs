namespace Greenstack.Services;

/// <summary>
/// Stands in for the three analytics services: one readable line for everything that they are told, in a file
/// that never leaves the device.
/// </summary>
public sealed class AnalyticsLog(string path) : IAnalyticsSink, IDisposable
{
    private const string Product = "product";

    private readonly JournalFile journal = new(path);

    public string DeviceId => $"local-{Product}";

    /// <summary>Provides all three to the current world.</summary>
    public void Install()
    {
        World.Provide<IAnalyticsSink>(this);
        World.Provide<IEngineAnalytics>(new FurtherSink(journal, "engine"));
        World.Provide<IFirebaseAnalytics>(new FurtherSink(journal, "firebase"));
    }

    public void Start(string apiKey, string userId) => journal.Append($"[{Product}] start, user {userId}");

    public void SetUserId(string userId) => journal.Append($"[{Product}] user {userId}");

    public void SetUserProperty(string key, string value) => journal.Append($"[{Product}] property {key}={Show(value)}");

    public void LogEvent(string name, IReadOnlyDictionary<string, object> parameters)
    {
        journal.Append($"[{Product}] event {name} {Show(parameters)}");
        World.Find<EventJournal>()?.Add(
            EventJournal.Analytics, name, [.. parameters.Select(entry => (entry.Key, $"{entry.Value}"))]);
    }

    /// <summary>The receipt and its signature prove a purchase, so they stay out of the log.</summary>
    public void LogRevenue(string productId, int quantity, double price, string? receipt, string? signature) =>
        journal.Append($"[{Product}] revenue {Show(productId)} quantity={quantity} price={price}");

    public void Dispose() => journal.Dispose();

    private static string Show(IReadOnlyDictionary<string, object> parameters) =>
        string.Join(' ', parameters.Select(entry => $"{entry.Key}={Show(entry.Value)}"));

    private static string Show(object value) => value is string text ? $"\"{text.ReplaceLineEndings(" ")}\"" : $"{value}";

    private sealed class FurtherSink(JournalFile journal, string sink) : IEngineAnalytics, IFirebaseAnalytics
    {
        public string DeviceId => $"local-{sink}";

        public void SetUserId(string userId) => journal.Append($"[{sink}] user {userId}");

        public void LogEvent(string name, IReadOnlyDictionary<string, object> parameters) =>
            journal.Append($"[{sink}] event {name} {Show(parameters)}");
    }
}
