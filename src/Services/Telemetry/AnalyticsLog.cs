namespace Greenstack.Services;

/// <summary>Stands in for the analytics service: one readable line an event, in a file that never leaves the device.</summary>
public sealed class AnalyticsLog(string path) : IAnalyticsSink, IDisposable
{
    private readonly JournalFile journal = new(path);

    public string DeviceId => "local";

    public void SetUserId(string userId) => journal.Append($"user {userId}");

    public void SetUserProperty(string key, string value) => journal.Append($"property {key}={Show(value)}");

    public void LogEvent(string name, IReadOnlyDictionary<string, object> parameters) =>
        journal.Append(string.Join(' ', parameters.Select(entry => $"{entry.Key}={Show(entry.Value)}").Prepend($"event {name}")));

    public void Dispose() => journal.Dispose();

    private static string Show(object value) => value is string text ? $"\"{text.ReplaceLineEndings(" ")}\"" : $"{value}";
}
