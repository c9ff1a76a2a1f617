namespace Greenstack.Game;

/// <summary>An advisor's goal: one thing to reach, which is offered until it is reached.</summary>
public abstract class BaseAdvisorProcessor : BaseGoalProcessor
{
    public override double CurrentValue => Row is { } row && IsReached(row) ? 1 : 0;

    public override bool IsPlayerEligible(GoalSetting row) => !IsReached(row);

    protected abstract bool IsReached(GoalSetting row);
}
