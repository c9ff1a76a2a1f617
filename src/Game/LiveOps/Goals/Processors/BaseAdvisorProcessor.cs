namespace Greenstack.Game;

/// <summary>An advisor's goal: a single thing to achieve, which is offered until the player has achieved it.</summary>
public abstract class BaseAdvisorProcessor : BaseGoalProcessor
{
    public override double CurrentValue => Row is { } row && IsReached(row) ? 1 : 0;

    public override bool IsPlayerEligible(GoalSetting row) => LeftToDo(row) > 0;

    public override double LeftToDo(GoalSetting row) => IsReached(row) ? 0 : 1;

    protected abstract bool IsReached(GoalSetting row);
}
