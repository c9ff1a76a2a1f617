namespace Greenstack.Game;

/// <summary>The grow rooms that stand, the first included.</summary>
public sealed class EventRewardRoomProcessor(EventRewardGoalState goalState) : BaseEventRewardGoalProcessor(goalState)
{
    public override double CurrentValue => GoalState.LocationState.ExpansionsAdded + 1;
}
