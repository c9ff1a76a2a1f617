namespace Greenstack.Game;

/// <summary>What the device says about its network and its screen.</summary>
public static class DeviceStateManager
{
    private const float TallestOrdinaryAspect = 0.48f;

    /// <summary>This only means that there is a network, not that a server answers.</summary>
    public static bool IsConnectedToInternet => InternetReachability != NetworkReachability.NotReachable;

    public static NetworkReachability InternetReachability =>
        AppSettings.Current.Offline ? NetworkReachability.NotReachable : NetworkReachability.ReachableViaLocalAreaNetwork;

    /// <summary>A window has no notch, so this is the whole view.</summary>
    public static Rect SafeArea => Screen.Bounds;

    public static float AspectRatio => Screen.Width / Screen.Height;

    /// <summary>The text that tells the player why nobody has answered: the device is offline, or else our server fails.</summary>
    public static string WhyNoAnswer(string offlineKey, string serverKey = "preload-server") =>
        IsConnectedToInternet ? serverKey : offlineKey;

    public static bool RequiresSafeArea() => SafeArea != Screen.Bounds;

    public static bool IsTallAspectRatio() => AspectRatio < TallestOrdinaryAspect;
}
