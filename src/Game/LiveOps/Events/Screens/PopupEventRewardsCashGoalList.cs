namespace Greenstack.Game;

/// <summary>An event's goals in the order of their track.</summary>
public sealed class PopupEventRewardsCashGoalList(Func<SceneObject> listItemPrefab) : EventGoalList(listItemPrefab)
{
    protected override EventRewardSetting[] GoalsWithoutRecord(EventSetting liveEvent) =>
        Array.FindAll(liveEvent.Rewards, row => row.AppliesTo(GameState.IsLegendaryEligible));
}
