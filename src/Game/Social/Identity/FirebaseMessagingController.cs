namespace Greenstack.Game;

/// <summary>
/// Listens for push messages. Firebase only delivers them if there is a listener, but the game itself doesn't need them.
/// </summary>
public sealed class FirebaseMessagingController : BaseGameManager<FirebaseMessagingController>
{
    public void AddListeners()
    {
        if (!FirebaseManager.Ready || World.Find<ICloudMessaging>() is not { } messaging)
            return;
        messaging.TokenReceived += OnTokenReceived;
        messaging.MessageReceived += OnMessageReceived;
    }

    protected override void OnStart() => Listen(FirebaseManager.Instance.OnFirebaseReady, AddListeners);

    private static void OnTokenReceived(string token)
    {
    }

    private static void OnMessageReceived(string message)
    {
    }
}
