/*
 * Sums the tables bought across the unlocked countries. In a shop, each table that isn't assigned
 * yet leaves one to do.
 */
namespace Greenstack.Game;

/// <summary>Plant new tables.</summary>
public sealed class UnlockRowGoalProcessor : BaseShopGoalProcessor
{
    public override double CurrentValue => SumOverCountries(static country => country.TotalTablesPurchased);

    protected override int LeftIn(GrowLocationState shop, LocationGameSettings place) =>
        SumOverTables(shop, place, static table => table.IsAssigned ? 0 : 1);
}
