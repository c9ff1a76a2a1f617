/*
 * Checks strains, managers and the items that stand for their cards. CheckCollection fills the
 * sets strains, managers and items, which the checks of rewards, offers and events look keys up
 * in, so it has to run before them. It needs locations and countries itself, and so has to follow
 * CheckPlaces. Strains and managers share the two checks of level costs and level rows.
 */
namespace Greenstack.Game;

// Strains, managers and their cards.
public sealed partial class DesignCheck
{
    private HashSet<string> strains = [];
    private HashSet<string> managers = [];
    private HashSet<string> items = [];

    private void CheckCollection()
    {
        CheckStrains();
        CheckManagers();

        items = Keys(settings.ItemSettings, row => row.Key);
        // A card's Source must name the strain or manager it belongs to. Both sets must be filled
        // by now, hence the order of the calls above.
        foreach (ItemSetting item in settings.ItemSettings.Where(row => row.ItemType is "StrainCard" or "ManagerCard"))
            BelongsTo(item.Source, item.ItemType == "StrainCard" ? strains : managers, item.Key);
    }

    private void CheckStrains()
    {
        strains = Keys(settings.Strains, row => row.Key);
        Require(settings.Strains.Any(row => row.StartLevel > 0), "", "a new player needs a strain with a StartLevel");
        foreach (StrainSetting strain in settings.Strains)
        {
            // Event strains are exempt from naming a known location.
            if (!strain.IsEventStrain)
                Refers(strain.LocationId, locations, strain.Key);
            Above(0, strain.Duration, strain.Key);
        }

        CheckLevelCosts(Table(settings.StrainLevelSettings), settings.Strains);
        foreach (StrainLevelSettings level in settings.StrainLevelSettings)
            Above(0, level.PlacementLimit, $"{level.Rarity} {level.Level}");

        foreach (StrainPropertySetting property in Table(settings.StrainProperties))
        {
            string row = $"{property.StrainKey} {property.Level}";
            BelongsTo(property.StrainKey, strains, row);
            Above(0, property.Duration, row);
            Above(0, property.ProfitMultiplier, row);
        }

        CheckEveryLevel(settings.Strains, settings.StrainLevelSettings,
            settings.StrainProperties.ToLookup(row => row.StrainKey, row => row.Level));
    }

    private void CheckManagers()
    {
        managers = Keys(settings.Managers, row => row.Key);
        // A manager's CountryId may name a country or the balance id of an event, so both kinds of
        // id are accepted.
        HashSet<string> employers = [.. countries, .. settings.Events.Select(row => row.LocationBalanceId)];
        foreach (ManagerSetting manager in settings.Managers)
        {
            Refers(manager.CountryId, employers, manager.Key);
            NotNegative(manager.Cost, manager.Key);
        }

        CheckLevelCosts(Table(settings.ManagerLevels), settings.Managers);

        foreach (ManagerUpgradeSettings upgrade in Table(settings.ManagerUpgrades))
        {
            string row = $"{upgrade.ManagerId} {upgrade.Level}";
            BelongsTo(upgrade.ManagerId, managers, row);
            NotNegative(upgrade.Duration, row);
            NotNegative(upgrade.Cooldown, row);
        }

        CheckEveryLevel(settings.Managers, settings.ManagerLevels,
            settings.ManagerUpgrades.ToLookup(row => row.ManagerId, row => row.Level));
    }

    private void CheckLevelCosts(IReadOnlyList<LevelCostSetting> costs, IEnumerable<CollectibleSetting> owners)
    {
        // Only rarities that some owner has need an unbroken run of levels from 1. The levels are
        // sorted first, so the rows may stand in any order in the table.
        foreach (RarityLevels rarity in owners.Select(owner => owner.Rarity).Distinct())
            Counts(costs.Where(cost => cost.Rarity == rarity).Select(cost => cost.Level).Order(), 1, $"{rarity}", "Level");

        foreach (LevelCostSetting cost in costs)
        {
            NotNegative(cost.CardsRequired, $"{cost.Rarity} {cost.Level}");
            NotNegative(cost.TokinCost, $"{cost.Rarity} {cost.Level}");
        }
    }

    /// <summary>Checks that every level that can be bought, or started with, has a row that says what it does.</summary>
    private void CheckEveryLevel(
        IEnumerable<CollectibleSetting> owners, IReadOnlyList<LevelCostSetting> costs, ILookup<string, int> levels)
    {
        foreach (CollectibleSetting owner in owners)
        {
            // A key without rows yields an empty sequence from the lookup, not an exception, so
            // the count below is simply 0.
            Counts(levels[owner.Key].Order(), 1, owner.Key, "Level");
            // With 5 cost rows for its rarity, an owner with StartLevel 0 needs 5 rows, and one
            // with StartLevel 7 needs 7. Comparing the number of rows is enough, because the line
            // above has checked that their levels count up from 1.
            int highest = Math.Max(owner.StartLevel, costs.Count(cost => cost.Rarity == owner.Rarity));
            Require(levels[owner.Key].Count() >= highest, owner.Key, $"needs rows up to Level {highest}");
        }
    }
}
