namespace Greenstack.Game;

/// <summary>All cash earned in the event, whether spent or not.</summary>
public sealed class EventRewardCashProcessor(EventRewardGoalState goalState) : BaseEventRewardGoalProcessor(goalState)
{
    public override double CurrentValue => GoalState.EventCountryState.LifeTimeEarning;
}
