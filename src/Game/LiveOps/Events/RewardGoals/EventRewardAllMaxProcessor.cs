namespace Greenstack.Game;

/// <summary>1 once every table and both other rooms are at their final level.</summary>
public sealed class EventRewardAllMaxProcessor(EventRewardGoalState goalState) : BaseEventRewardGoalProcessor(goalState)
{
    public override double CurrentValue => GoalState.LocationState
        is { Dispensary.MaxLevelReached: true, ProcessingRoom.MaxLevelReached: true, GrowRoom.MaxLevelReached: true }
            ? 1
            : 0;

    public override double GetTargetValue(EventRewardGoalState goal) => 1;
}
