/*
 * Sums the table upgrades across the unlocked countries. What a shop leaves is the sum of the
 * levels its tables still lack.
 */
namespace Greenstack.Game;

/// <summary>Buy levels of tables.</summary>
public sealed class UpgradeRowGoalProcessor : BaseShopGoalProcessor
{
    public override double CurrentValue => SumOverCountries(static country => country.TotalTablesUpgraded);

    protected override int LeftIn(GrowLocationState shop, LocationGameSettings place) =>
        SumOverTables(shop, place, static table => table.LevelsLeft);
}
