/*
 * Lists an event's goals in one of two scroll lists, chosen by whether its goals are counted in
 * cash. ShowFor leads to ShowForEvent, which stores the event, opens the window and has Refresh
 * fill the matching list. It may then scroll to the next goal, using a flag on EventScreens that
 * is cleared when the player changes location. Scrolling and finding goals work on the list last
 * filled, so they need a Refresh first.
 */
namespace Greenstack.Game;

/// <summary>All goals of an event, with what each gives and which are cleared.</summary>
public sealed class PopupEventRewards : BasePopup
{
    private const string EventStartID = "label-eventStartTime";
    private const string EventEndsID = "label-eventEndTime";
    private const float ScrollSeconds = 1.5f;

    private readonly Window window = new(WindowFrame.Event) { Width = 496, Height = 840, MaxHeight = 840, Gap = 8 };
    private readonly UILocSheet EventStartEndsLabel = new(null);
    private readonly ScrollList ObjetiveGoalRoot;
    private readonly ScrollList CashGoalRoot;
    private Tween scroll;

    /// <summary>
    /// The scroll lists wrap the two list properties, which field initializers can't refer to, so
    /// they are created here.
    /// </summary>
    public PopupEventRewards()
    {
        ShowTopBar();
        ObjetiveGoalRoot = ListOf(RewardList);
        CashGoalRoot = ListOf(CashGoalRewardList);
    }

    public EventSetting? EventSetting { get; private set; }

    public PopupEventRewardsList RewardList { get; } = new();

    public PopupEventRewardsCashGoalList CashGoalRewardList { get; } = new(() => new PopupEventRewardsCashGoalListItem());

    /// <summary>The list is scrolling to a goal by itself.</summary>
    public bool IsScrolling => scroll.IsRunning;

    private bool HasCashGoals => EventSetting?.GoalType == EventGoalTypes.Cash;

    /// <summary>
    /// Follows EventSetting, so it can switch to the other list as soon as a new event is stored.
    /// </summary>
    private EventGoalList ShownList => HasCashGoals ? CashGoalRewardList : RewardList;

    /// <summary>
    /// One value serves both phases: 0 seconds until the start and 7200 remaining give 7200. At 0
    /// the label and the footnotes disappear.
    /// </summary>
    private long SecondsShown => EventSetting is { } ev ? Math.Max(ev.TimeUntilStart, ev.TimeRemaining) : 0;

    public static void ShowFor(EventSetting? ev)
    {
        if (ev is not null)
            PopupController?.Get<PopupEventRewards>().ShowForEvent(ev);
    }

    /// <summary>
    /// When it is first opened after each arrival at the event, the list scrolls to the next goal, unless a tutorial is running.
    /// </summary>
    public void ShowForEvent(EventSetting ev)
    {
        EventSetting = ev;
        Show();
        Refresh();
        // Any failed condition returns before the flag is set, so a later opening can still
        // scroll. The event must be the one the player is at, and an active tutorial holds the
        // scroll back unless this event's tutorial has been seen.
        if (!HasCashGoals || EventScreens.Instance is not { HasScrolledToNextEarn: false } screens
            || EventManager.CurrentLocationEventState is not { } here || here.Key != ev.Key
            || (!here.HasSeenTutorial && GameState.IsAnyTutorialActive))
            return;
        screens.HasScrolledToNextEarn = true;
        // Once no cash goal is left to reach, the last goal is the target. An empty list gives
        // null and no scroll.
        if ((here.NextCashGoalReward ?? here.Rewards.LastOrDefault()) is { } next)
            ScrollToReward(next, ScrollSeconds);
    }

    public void Refresh()
    {
        if (EventSetting is not { } ev)
            return;
        window.Title.text = ev.Title;
        // With any other goal type just the title changes, and both lists keep their state.
        if (ev.GoalType is not (EventGoalTypes.Cash or EventGoalTypes.Objective))
            return;
        CashGoalRoot.Active = HasCashGoals;
        ObjetiveGoalRoot.Active = !HasCashGoals;
        ShownList.EventSetting = ev;
        ShownList.Refresh();
    }

    public void ScrollToReward(EventRewardSetting reward, float scrollTime)
    {
        // A missing goal has a share of 0, which would scroll to the top, so it is ruled out
        // first. Shares count from the start but the vertical position is 1 at the top, hence the
        // subtraction: a share of 0.7 becomes the target 0.3.
        if (ShownList.FindItem(reward.Key) is not null)
            HorizontalScrollTo(1 - ShownList.ShareThatShows(reward.Key), scrollTime);
    }

    public void ScrollToEventReward()
    {
        if (EventManager.CurrentLocationEventState?.EventAwardStrain is { } prize)
            ScrollToReward(prize, ScrollSeconds);
    }

    /// <summary>The goal that gives the current event's strain.</summary>
    public SceneObject? GetEventReward() => ShownList.FindItem(EventManager.CurrentLocationEventState?.EventAwardStrain?.Key);

    /// <summary>Scrolls down the list from its first goal.</summary>
    /// <param name="target">1 at the top, 0 at the bottom.</param>
    public void HorizontalScrollTo(float target, float scrollTime)
    {
        if (!IsVisible)
            return;
        ScrollList view = HasCashGoals ? CashGoalRoot : ObjetiveGoalRoot;
        // An earlier scroll is stopped so that the two don't compete. The new one starts from the
        // top wherever the list stood, and is kept for IsScrolling to report on.
        view.KillTweens();
        scroll = Tweens.Value(view, 1, target, scrollTime, share => view.VerticalPosition = share).Eased(Ease.InOutCubic);
    }

    protected override Widget Build()
    {
        var timer = new CountdownLabel(() => SecondsShown) { ReadableParts = 3, EndedID = "label-event-over" };
        // The text is chosen anew on each refresh, so it changes from start to end time when the
        // event goes live while the window is open.
        EventStartEndsLabel.ShownWhen(() => SecondsShown > 0).OnRefresh =
            () => EventStartEndsLabel.TextID = EventSetting is { IsEventLive: true } ? EventEndsID : EventStartID;
        return window.Pin(Anchor.Center, 0, 24).Holding(
            new Row { Gap = 10 }.Tall(36).Holding(
                new UILocSheet("event-rewards", TextStyles.Figure) { Align = TextAlign.Left }.Flexible(),
                EventStartEndsLabel,
                new Pill(timer, look: Pill.Timer) { MinWidth = 126 }),
            new UILocSheet("event-prizes-at-end", TextStyles.Footnote with { Size = 13.5f }) { Align = TextAlign.Left }
                .ShownWhen(() => SecondsShown > 0),
            new UILocSheet("event-coins-count", TextStyles.Footnote with { Size = 13.5f }) { Align = TextAlign.Left }
                .ShownWhen(() => SecondsShown > 0 && HasCashGoals),
            new Divider(),
            CashGoalRoot,
            ObjetiveGoalRoot);
    }

    /// <summary>
    /// Both lists start inactive, and Refresh activates the one that suits the event.
    /// </summary>
    private static ScrollList ListOf(EventGoalList list) =>
        new ScrollList(new Column { Gap = PopupEventRewardsCashGoalListItem.RowGap, Components = [list] }) { Active = false }
            .Flexible();
}
