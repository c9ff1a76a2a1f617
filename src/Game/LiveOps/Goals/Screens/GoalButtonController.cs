namespace Greenstack.Game;

/// <summary>
/// The HUD's way to the goals; at an event, to the event's. A red dot and a banner tell of a new or complete goal, or of
/// a crate that the points suffice for.
/// </summary>
public sealed class GoalButtonController(MainButton button) : BaseComponent
{
    public MainButton GoalButton => button;

    public bool IsBadgeOn { get; private set; }

    private static MainGameGoalManager Goals => MainGameGoalManager.Instance;

    private bool HasNews =>
        Goals.IsPlayerEligible && !EventManager.IsCurrentLocationEvent && button.IsEnabled
        && (Goals.PendingClaimOrUnseenCount > 0 || Goals.CanClaimGoalReward);

    private BannerSlot Banner => field ??= new(() => button.Icon.Sprite, _ => OnClicked());

    public void OnClicked() => PopupController?.Create<PopupGoals>();

    public void OnEventsClicked() => PopupEventRewards.ShowFor(EventManager.CurrentLocationEventSetting);

    protected override void OnAttach()
    {
        button.Clicked += () =>
        {
            if (EventManager.IsCurrentLocationEvent)
                OnEventsClicked();
            else
                OnClicked();
        };
        button.AddChild(new Badge(() => IsBadgeOn));
    }

    protected override void OnFixedUpdate()
    {
        if (IsBadgeOn == HasNews)
            return;

        // The banner comes once for each piece of news: one that was pressed stays away.
        IsBadgeOn = !IsBadgeOn;
        Banner.Keep(IsBadgeOn);
    }
}
