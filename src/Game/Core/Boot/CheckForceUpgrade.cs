namespace Greenstack.Game;

/// <summary>When the play scene starts, sends players to the store if their build is older than the design data allows.</summary>
public sealed class CheckForceUpgrade : BaseComponent
{
    /// <summary>Null if the design data names no readable version. Then nobody is forced to upgrade.</summary>
    public static Version? MinRequiredVersion => BuildInfoManager.ParseVersion(DefaultSettings.AndroidRequiredVersion);

    protected override void OnStart()
    {
        bool isOutdated = BuildInfoManager.Version is { } installed && installed < MinRequiredVersion;
        if (isOutdated && DeviceStateManager.IsConnectedToInternet)
            PopupController.Instance?.Create<PopupForceUpgrade>();
    }
}
