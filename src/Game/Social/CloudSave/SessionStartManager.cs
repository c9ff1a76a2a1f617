namespace Greenstack.Game;

/// <summary>
/// Tells the backend that a session has started. The reply may bring a gift from support, or replace the saved game.
/// </summary>
public sealed class SessionStartManager : BaseGameManager<SessionStartManager>
{
    private const float ShortestPollInterval = 60;

    /// <summary>In game time; 0 until something has been sent in this run.</summary>
    public long LastApiRequestTime { get; private set; }

    public float SessionStartPollInterval => Math.Max(ShortestPollInterval, DefaultSettings.SessionStartPollInterval);

    /// <summary>Only now is the clock right, and can tell how long ago the last session began.</summary>
    public override void OnBootupCompleted()
    {
        GameStateManager.OnTimeSync += _ => StartSessionIfDue();
        StartSessionIfDue();
    }

    /// <summary>
    /// Does nothing while the game is rebooting, since the boot's loaders can't be stopped halfway, nor for an order that has
    /// been carried out and is only repeated.
    /// </summary>
    private static void Restore(string json)
    {
        string order = CryptoHelper.Sha256(json);
        if (GameScene is not null && order != Preferences.Current.GetString(GameStateSaveManager.OrderedRestorePrefsKey)
            && SaveRestorer.ReadOrReport(json) is { } record && SaveRestorer.Restore(record, record.PlayerIDWhenSaved))
        {
            Preferences.Current.SetString(GameStateSaveManager.OrderedRestorePrefsKey, order);
        }
    }

    private void StartSessionIfDue()
    {
        if (TimeManager.TimeSince(LastApiRequestTime) <= SessionStartPollInterval
            || !DeviceStateManager.IsConnectedToInternet || GameState.IsNewInstall)
            return;
        LastApiRequestTime = TimeManager.Time;
        new ApiRequest("players/session/start") { callback = Api_Session_Start_Finished }.Send();
    }

    private void Api_Session_Start_Finished(ApiResponse response)
    {
        if (response.GetText("force_restore") is { Length: > 0 } save)
        {
            Restore(save);
            return;
        }

        // The next order counts, even if it is the same again.
        if (response.success)
            Preferences.Current.Delete(GameStateSaveManager.OrderedRestorePrefsKey);
        if (response.GetText("rewards") is { Length: > 0 } rewards)
            AdminRewardAction.Queue(
                rewards, response.GetText("message") ?? LocalizationController.Format("popup-gift-session"));
    }
}
