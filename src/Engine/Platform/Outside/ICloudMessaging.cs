namespace Greenstack.Engine;

/// <summary>Firebase's push messages. The events are raised on any thread.</summary>
public interface ICloudMessaging
{
    event Action<string>? TokenReceived;

    event Action<string>? MessageReceived;
}
