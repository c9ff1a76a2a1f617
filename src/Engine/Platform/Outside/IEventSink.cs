namespace Greenstack.Engine;

/// <summary>A service that collects what players do. It must neither block nor throw.</summary>
public interface IEventSink
{
    /// <summary>The name under which the service knows this installation.</summary>
    string DeviceId { get; }

    void SetUserId(string userId);

    /// <summary>The values are numbers, booleans or strings.</summary>
    void LogEvent(string name, IReadOnlyDictionary<string, object> parameters);
}

/// <summary>The second receiver of every event.</summary>
public interface IEngineAnalytics : IEventSink;

/// <summary>The third receiver of every event, once Firebase is ready.</summary>
public interface IFirebaseAnalytics : IEventSink;
