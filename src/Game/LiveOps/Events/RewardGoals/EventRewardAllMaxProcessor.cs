namespace Greenstack.Game;

/// <summary>1 once every table and both other rooms are at their final level.</summary>
public sealed class EventRewardAllMaxProcessor(EventRewardGoalState goalState) : BaseEventRewardGoalProcessor(goalState)
{
    // Without its design row, a shop has no levels to reach and would count as finished.
    public override double CurrentValue => GoalState.LocationState is
    {
        LocationSetting: not null,
        Dispensary.MaxLevelReached: true,
        ProcessingRoom.MaxLevelReached: true,
        GrowRoom.MaxLevelReached: true,
    }
        ? 1
        : 0;

    public override double GetTargetValue(EventRewardGoalState goal) => 1;
}
