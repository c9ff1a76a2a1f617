namespace Greenstack.Engine;

/// <summary>A service that collects what players do. It must neither block nor throw.</summary>
public interface IAnalyticsSink
{
    /// <summary>The name under which the service knows this installation.</summary>
    string DeviceId { get; }

    void SetUserId(string userId);

    void SetUserProperty(string key, string value);

    /// <summary>The values are numbers, truth values or texts.</summary>
    void LogEvent(string name, IReadOnlyDictionary<string, object> parameters);
}
