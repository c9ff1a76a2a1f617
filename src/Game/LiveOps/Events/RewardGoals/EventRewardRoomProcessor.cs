namespace Greenstack.Game;

/// <summary>The number of grow rooms, including the first.</summary>
public sealed class EventRewardRoomProcessor(EventRewardGoalState goalState) : BaseEventRewardGoalProcessor(goalState)
{
    public override double CurrentValue => GoalState.LocationState.ExpansionsAdded + 1;
}
