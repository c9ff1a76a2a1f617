namespace Greenstack.Game;

/// <summary>Renovate a location a number of times.</summary>
public sealed class AdvisorPrestigeProcessor : BaseAdvisorProcessor
{
    protected override bool IsReached(GoalSetting row) =>
        GameState.FindLocationState(row.GoalTarget)?.PrestigeCount >= row.GoalTarget2Number;
}
