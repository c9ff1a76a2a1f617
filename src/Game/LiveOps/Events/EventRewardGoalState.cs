namespace Greenstack.Game;

/// <summary>The player's progress towards one reward of an event.</summary>
public sealed class EventRewardGoalState : GoalProgressState
{
    [JsonKey("k")] public string RewardKey = "";

    /// <summary>The event's key, which is also the id of its location.</summary>
    [JsonKey("lid")] public string LocationId = "";

    public override GrowLocationState LocationState => GameState.FindOrCreateLocationState(LocationId);
}
