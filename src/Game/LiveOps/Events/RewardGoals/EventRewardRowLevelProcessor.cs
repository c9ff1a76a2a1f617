namespace Greenstack.Game;

/// <summary>The level of one table. The row's first target names the table, the second the level.</summary>
public sealed class EventRewardRowLevelProcessor(EventRewardGoalState goalState) : BaseEventRewardGoalProcessor(goalState)
{
    public int PlotIndex => (int)(GoalState.RewardSetting?.GoalTargetDouble ?? 0);

    public int LevelRequired => int.TryParse(GoalState.RewardSetting?.GoalTarget2, out int level) ? level : 0;

    public override double CurrentValue => GoalState.LocationState.FindOrCreatePlot(PlotIndex).Level;

    public override double GetTargetValue(EventRewardGoalState goal) => LevelRequired;
}
