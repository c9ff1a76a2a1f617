namespace Greenstack.Game;

/// <summary>
/// Tells the backend that a session starts. Its reply may bring a gift from support, or replace the saved game.
/// </summary>
public sealed class SessionStartManager : BaseGameManager<SessionStartManager>
{
    private const float ShortestPollInterval = 60;

    /// <summary>In game time; 0 while nothing was sent in this run.</summary>
    public long LastApiRequestTime { get; private set; }

    public float SessionStartPollInterval => Math.Max(ShortestPollInterval, DefaultSettings.SessionStartPollInterval);

    public override void OnGameResumed()
    {
        if (TimeManager.TimeSince(LastApiRequestTime) <= SessionStartPollInterval)
            return;
        StopAllRoutines();
        StartRoutine(Wait_SendApiRequest());
    }

    protected override void OnStart() => StartRoutine(Wait_SendApiRequest());

    /// <summary>The boot's loaders aren't made for being torn down halfway, so the restore waits for the play scene.</summary>
    private static IEnumerator<Wait> Wait_Restore(string json)
    {
        yield return Wait.Until(static () => GameScene is not null);
        if (SaveRestorer.ReadOrReport(json) is { } record)
            SaveRestorer.Restore(record, record.PlayerIDWhenSaved);
    }

    private IEnumerator<Wait> Wait_SendApiRequest()
    {
        yield return Wait.NextFrame;
        yield return Wait.Until(static () => GameStateOrNull is not null);
        if (!DeviceStateManager.IsConnectedToInternet || GameState.IsNewInstall)
            yield break;
        LastApiRequestTime = TimeManager.Time;
        new ApiRequest("players/session/start") { callback = Api_Session_Start_Finished }.Send();
    }

    private void Api_Session_Start_Finished(ApiResponse response)
    {
        if (response.GetText("force_restore") is { Length: > 0 } save)
            StartRoutine(Wait_Restore(save));
        else if (response.GetText("rewards") is { Length: > 0 } rewards)
            AdminRewardAction.Queue(
                rewards, response.GetText("message") ?? LocalizationController.Format("popup-gift-session"));
    }
}
