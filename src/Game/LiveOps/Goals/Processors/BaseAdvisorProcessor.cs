namespace Greenstack.Game;

/// <summary>An advisor's goal: one thing to reach, which is offered until it is reached.</summary>
public abstract class BaseAdvisorProcessor : BaseGoalProcessor
{
    public override double CurrentValue => Row is { } row && IsReached(row) ? 1 : 0;

    public override bool IsPlayerEligible(GoalSetting row) => LeftToDo(row) > 0;

    public override double LeftToDo(GoalSetting row) => IsReached(row) ? 0 : 1;

    protected abstract bool IsReached(GoalSetting row);
}
