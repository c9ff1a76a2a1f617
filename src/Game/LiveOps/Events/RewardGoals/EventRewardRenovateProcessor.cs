namespace Greenstack.Game;

/// <summary>The shop's renovation level, which starts at 1.</summary>
public sealed class EventRewardRenovateProcessor(EventRewardGoalState goalState) : BaseEventRewardGoalProcessor(goalState)
{
    public override double CurrentValue => GoalState.LocationState.DisplayPrestigeLevel;
}
