namespace Greenstack.Game;

/// <summary>The one rule for screens that open by themselves, so that they neither pile up nor cut in.</summary>
public sealed class QuietMoment
{
    private const double PauseAfterScreen = 1.5;
    private const double ShortRest = 0.6;
    private const double LongRest = 2;
    private const double PauseAfterInvitation = 120;
    private const double PauseAfterArrival = 10;

    private double lastInvitation = double.NegativeInfinity;

    /// <summary>
    /// The game is in sight, and the mouse and all fingers lie still, so no click is on its way that would land on a new
    /// screen.
    /// </summary>
    public static bool IsPlayerWatching => InputState.Current.SecondsAtRest > ShortRest && BootScreen.Instance is null;

    /// <summary>The player is looking at the shop, and nothing more pressing waits. For news that is the player's due.</summary>
    public static bool IsNow =>
        IsPlayerWatching
        && PopupController.Instance is { IsSomethingBeingShown: false, IsPopupVisible: false }
        && OverlayMessageManager.Instance is not { ShownText: not null }
        && !TimeManager.IsSyncing
        && !IdleIncomeManager.Instance.IsCoroutineActive
        && !TravelManager.Instance.IsTraveling
        && !ReplantingModeManager.Instance.IsReplanting
        && !GameState.IsAnyTutorialActive;

    /// <summary>
    /// For announcements and offers: also with time to play between them, after a look at a new shop, and a longer rest.
    /// </summary>
    public static bool IsForInvitation =>
        IsNow
        && InputState.Current.SecondsAtRest > LongRest
        && PopupController.Required.TimeSincePopupHidden > PauseAfterScreen
        && TravelManager.Instance.SecondsSinceArrival > PauseAfterArrival
        && FrameTime.RealNow - World.Shared<QuietMoment>().lastInvitation > PauseAfterInvitation;

    /// <summary>An announcement or an offer opens unasked in this frame. The pause begins when it has gone.</summary>
    public static void NoteInvitation() => CoroutineManager.Spawn(World.Shared<QuietMoment>().FollowInvitation());

    private IEnumerator<Wait> FollowInvitation()
    {
        do
        {
            lastInvitation = FrameTime.RealNow;
            yield return Wait.NextFrame;
        }
        while (PopupController.Instance is { IsSomethingBeingShown: true });
    }
}
