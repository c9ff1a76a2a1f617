namespace Greenstack.Game;

/// <summary>Decides when screens may open by themselves, so that they neither pile up nor interrupt.</summary>
public sealed class QuietMoment
{
    private const double PauseAfterScreen = 1.5;
    private const double ShortRest = 0.6;
    private const double LongRest = 2;
    private const double PauseAfterInvitation = 120;
    private const double PauseAfterArrival = 10;

    private double lastInvitation = double.NegativeInfinity;

    /// <summary>
    /// The game is in sight, and the mouse and all fingers are still, so that no click can land on a new screen by accident.
    /// </summary>
    public static bool IsPlayerWatching => InputState.Current.SecondsAtRest > ShortRest && BootScreen.Instance is null;

    /// <summary>The player is looking at the shop. This is for what can't wait for the end of a tutorial.</summary>
    public static bool IsShopInView =>
        IsPlayerWatching
        && PopupController.Instance is { IsSomethingBeingShown: false, IsPopupVisible: false }
        && !TimeManager.IsSyncing
        && !TravelManager.Instance.IsTraveling;

    /// <summary>Nothing more urgent is waiting either. This is for news that the player must get.</summary>
    public static bool IsNow =>
        IsShopInView
        && OverlayMessageManager.Instance is not { ShownText: not null }
        && !IdleIncomeManager.Instance.IsCoroutineActive
        && !ReplantingModeManager.Instance.IsReplanting
        && !GameState.IsAnyTutorialActive;

    /// <summary>
    /// For announcements and offers. They also need time to play between them, time to look at a new shop, and a longer rest.
    /// </summary>
    public static bool IsForInvitation =>
        IsNow
        && InputState.Current.SecondsAtRest > LongRest
        && PopupController.Required.TimeSincePopupHidden > PauseAfterScreen
        && TravelManager.Instance.SecondsSinceArrival > PauseAfterArrival
        && FrameTime.RealNow - World.Shared<QuietMoment>().lastInvitation > PauseAfterInvitation;

    /// <summary>Call this when an announcement or an offer opens by itself. The pause begins when it has closed.</summary>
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
