namespace Greenstack.Game;

/// <summary>An event's goals, in the order of their track.</summary>
public sealed class PopupEventRewardsCashGoalList(Func<SceneObject> listItemPrefab) : EventGoalList(listItemPrefab);
