namespace Greenstack.Game;

/// <summary>The number of the last table that is planted.</summary>
public sealed class EventRewardRowProcessor(EventRewardGoalState goalState) : BaseEventRewardGoalProcessor(goalState)
{
    public override double CurrentValue => GoalState.LocationState.GrowRoom.HighestPlotPlanted;
}
