namespace Greenstack.Tests;

/// <summary>Notes what the game tells the analytics service.</summary>
public sealed class RecordingAnalytics : IAnalyticsSink
{
    public string DeviceId => "test";

    public string? UserId { get; private set; }

    public Dictionary<string, string> UserProperties { get; } = [];

    public List<(string Name, Dictionary<string, object> Parameters)> Events { get; } = [];

    /// <summary>The parameters of each event of that name, in order.</summary>
    public List<Dictionary<string, object>> Named(string name) =>
        [.. Events.Where(sent => sent.Name == name).Select(sent => sent.Parameters)];

    public void SetUserId(string userId) => UserId = userId;

    public void SetUserProperty(string key, string value) => UserProperties[key] = value;

    public void LogEvent(string name, IReadOnlyDictionary<string, object> parameters) => Events.Add((name, new(parameters)));
}
