namespace Greenstack.Game;

/// <summary>Plant a certain table of a location.</summary>
public sealed class AdvisorRowProcessor : BaseAdvisorProcessor
{
    protected override bool IsReached(GoalSetting row) =>
        GameState.FindLocationState(row.GoalTarget) is { IsUnlocked: true } location
        && location.GrowRoom.HighestPlotPlanted >= row.GoalTarget2Number;
}
