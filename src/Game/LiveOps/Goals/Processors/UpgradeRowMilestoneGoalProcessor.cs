/*
 * Sums the milestones bought across the unlocked countries. What a shop leaves is the sum of the
 * milestones its tables have yet to reach.
 */
namespace Greenstack.Game;

/// <summary>Reach milestones of tables.</summary>
public sealed class UpgradeRowMilestoneGoalProcessor : BaseShopGoalProcessor
{
    public override double CurrentValue => SumOverCountries(static country => country.TotalTableMilestonesPurchased);

    protected override int LeftIn(GrowLocationState shop, LocationGameSettings place) =>
        SumOverTables(shop, place, static table => table.MilestonesLeft);
}
