namespace Greenstack.Game;

/// <summary>
/// Leads from the HUD to the goals or, at an event, to the event's goals. A red dot and a banner report a goal that is new or
/// complete, or a crate that the player has enough points for.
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

        // The banner appears once for each piece of news. After a press it doesn't come back.
        IsBadgeOn = !IsBadgeOn;
        Banner.Keep(IsBadgeOn);
    }
}
