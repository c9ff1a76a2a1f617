namespace Greenstack.Game;

/// <summary>Reach milestones of tables.</summary>
public sealed class UpgradeRowMilestoneGoalProcessor : BaseGoalProcessor
{
    public override double CurrentValue => SumOverCountries(static country => country.TotalTableMilestonesPurchased);
}
