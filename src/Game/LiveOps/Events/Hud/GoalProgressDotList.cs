/*
 * Places one dot for each goal of the event at the player's location and works out how much of the
 * strip counts as cleared. OnUpdate compares the event, its goal count and its cleared count with
 * those last shown, and rebuilds the dots only on a difference. During a rebuild the dots share a
 * running count of trophies, so Refresh has to reset it before the base class fills the dots in
 * list order.
 */
namespace Greenstack.Game;

/// <summary>The goals of the current event, spread evenly along the widget.</summary>
public sealed class GoalProgressDotList() : UIListController<GoalProgressDot, EventRewardGoalState>(() => new GoalProgressDot())
{
    private (EventState? Event, int Goals, int Cleared) shown;
    private int trophiesSoFar;

    public float DotZoom { get; set; } = 1;

    /// <summary>How far along the strip, from 0 to 1, the goals are cleared without a gap.</summary>
    public float ClearedShare { get; private set; }

    public override IReadOnlyList<EventRewardGoalState> GetDataItems() =>
        EventManager.CurrentLocationEventState?.RewardGoalState ?? [];

    public override void RefreshDisplayItem(GoalProgressDot displayItem, EventRewardGoalState dataItem)
    {
        displayItem.Pin(new Vector2(ShareOf(displayItem.SiblingIndex), 0.5f), handle: Anchor.Center);
        displayItem.Show(dataItem, trophiesSoFar, DotZoom);
        if (dataItem.RewardSetting is { AwardsTrophy: true })
            trophiesSoFar++;
    }

    public override void Refresh()
    {
        trophiesSoFar = 0;
        base.Refresh();
        // Runs after the base refresh because ShareOf divides by the number of dots on display.
        // With five goals of which the first, second and fourth are cleared, two are counted, the
        // last has index 1, and the share is 1 / 4 = 0.25. With none cleared the index is -1,
        // which ShareOf raises to 0.
        ClearedShare = ShareOf(GetDataItems().TakeWhile(goal => goal.HasHitTargetValue).Count() - 1);
    }

    protected override void OnUpdate()
    {
        EventState? here = EventManager.CurrentLocationEventState;
        (EventState?, int, int) now = (here, here?.RewardGoalState.Count ?? 0, here?.ClearedGoalCount ?? 0);
        if (now == shown)
            return;
        shown = now;
        Refresh();
    }

    /// <summary>
    /// The divisor is at least 1, so a lone dot sits at 0 instead of dividing by zero.
    /// </summary>
    private float ShareOf(int position) => Math.Max(0, position) / Math.Max(1f, currentDisplayItems.Count - 1);
}
