namespace Greenstack.Game;

/// <summary>Open crates of any kind.</summary>
public sealed class OpenCrateGoalProcessor : BaseGoalProcessor
{
    public override double CurrentValue => GameState.TotalCratesOpened;
}
