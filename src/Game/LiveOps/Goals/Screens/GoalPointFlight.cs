namespace Greenstack.Game;

/// <summary>The animation after a goal or a delivery has paid its points. It outlives the screen that started it.</summary>
public static class GoalPointFlight
{
    private const float LookAgainSeconds = 0.2f;
    private const float FlightSeconds = 0.7f;
    private const float OpeningSeconds = 0.3f;

    /// <summary>
    /// Waits until the crate screen has closed, lets the points fly, and shows on the goals screen how they move its track.
    /// </summary>
    /// <param name="boost">A boost that was paid together with the points, and flies with them.</param>
    public static void Start(int points, ConsumableBoostSetting? boost, DooberOrigin from, Action? onTakeOff = null) =>
        CoroutineManager.Spawn(Fly(points, boost, from, onTakeOff));

    private static bool IsCrateOpening => PopupController.Instance?.IsVisible(nameof(PopupCrateOpen)) == true;

    /// <summary>If the player has moved on to something else, they aren't called away from it.</summary>
    private static bool IsPlayerStillAt(IPopup? screen) =>
        PopupController.Instance is { } screens && screens.TopMostPopup == screen
        && !TravelManager.Instance.IsTraveling && !GameState.IsAnyTutorialActive;

    private static IEnumerator<Wait> Fly(int points, ConsumableBoostSetting? boost, DooberOrigin from, Action? onTakeOff)
    {
        yield return Wait.NextFrame;
        while (IsCrateOpening)
            yield return Wait.Seconds(LookAgainSeconds);

        IPopup? origin = PopupController.Instance?.TopMostPopup;
        if (points > 0)
            DooberController.Instance?.DropGoalPoints(points, from);
        if (boost is not null)
            DooberController.Instance?.DropBoost(boost, 1, from);
        onTakeOff?.Invoke();

        yield return Wait.Seconds(FlightSeconds);
        yield return Wait.Until(static () => OverlayMessageManager.Instance is not { ShownText: not null });
        if (PopupController.Visible<PopupGoals>() is null && IsPlayerStillAt(origin))
        {
            PopupController.Required.Create<PopupGoals>().ShowTrackBefore(points);
            yield return Wait.Seconds(OpeningSeconds);
        }
        PopupController.Visible<PopupGoals>()?.RefreshGoalReward(animate: true);
    }
}
