namespace Greenstack.Game;

/// <summary>An event's objectives.</summary>
public sealed class PopupEventRewardsList() : EventGoalList(() => new PopupEventRewardsListItem());
