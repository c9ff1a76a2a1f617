namespace Greenstack.Game;

/// <summary>The goals of one event. Its items differ in shape, so each refresh rebuilds them.</summary>
public abstract class EventGoalList(Func<SceneObject> listItemPrefab)
    : UIListController<EventGoalItem, EventRewardSetting>(listItemPrefab)
{
    /// <summary>How many goals are in view without scrolling.</summary>
    private const int GoalsInView = 3;

    public EventSetting? EventSetting { get; set; }

    public override IReadOnlyList<EventRewardSetting> GetDataItems() =>
        EventSetting is null ? [] : GameState.FindEventState(EventSetting.Key)?.Rewards ?? GoalsToCome(EventSetting);

    public override void RefreshDisplayItem(EventGoalItem displayItem, EventRewardSetting dataItem) =>
        displayItem.Init(EventSetting!, dataItem);

    public override void Refresh()
    {
        DestroyDisplayItems();
        base.Refresh();
    }

    public EventGoalItem? FindItem(string? rewardKey) =>
        currentDisplayItems.FirstOrDefault(item => item.RewardSetting.Key == rewardKey);

    /// <summary>The scroll position, from 0 to 1, at which a goal is in view.</summary>
    public float ShareThatShows(string? rewardKey) => FindItem(rewardKey) is { SiblingIndex: >= GoalsInView and var position }
        ? Math.Min(1, (position + 2f) / currentDisplayItems.Count)
        : 0;

    /// <summary>The goals for a player who hasn't seen the event yet, and so has no record of it.</summary>
    private static EventRewardSetting[] GoalsToCome(EventSetting liveEvent) =>
        Array.FindAll(liveEvent.Rewards, row => row.AppliesTo(GameState.IsLegendaryEligible));
}
