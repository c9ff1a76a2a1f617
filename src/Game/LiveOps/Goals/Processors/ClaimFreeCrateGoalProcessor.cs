namespace Greenstack.Game;

/// <summary>Collect the store's free crate.</summary>
public sealed class ClaimFreeCrateGoalProcessor : BaseGoalProcessor
{
    public override double CurrentValue => GameState.TotalFreeChestsCollected;
}
