namespace Greenstack.Game;

/// <summary>
/// Listens to push messages. Having a listener is what makes Firebase deliver them; the game wants none itself.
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
