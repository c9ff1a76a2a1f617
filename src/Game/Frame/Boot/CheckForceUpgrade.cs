namespace Greenstack.Game;

/// <summary>Sends a player to the store, as the play scene starts, whose build is older than the design data allows.</summary>
public sealed class CheckForceUpgrade : BaseComponent
{
    /// <summary>Null when the design data names no readable version; nobody is forced then.</summary>
    public static Version? MinRequiredVersion => BuildInfoManager.ParseVersion(DefaultSettings.AndroidRequiredVersion);

    protected override void OnStart()
    {
        bool isOutdated = BuildInfoManager.Version is { } installed && installed < MinRequiredVersion;
        if (isOutdated && DeviceStateManager.IsConnectedToInternet)
            PopupController.Instance?.Create<PopupForceUpgrade>();
    }
}
