namespace Greenstack.Game;

/// <summary>All the cash earned in the event, spent or not.</summary>
public sealed class EventRewardCashProcessor(EventRewardGoalState goalState) : BaseEventRewardGoalProcessor(goalState)
{
    public override double CurrentValue => GoalState.EventCountryState.LifeTimeEarning;
}
