/*
 * Gathers the player's totals, the strain counts and one LocationStatsSnapshot for each location
 * of the first country into one object. FromGameState fills it, with CountStrains as its last
 * step; ToDictionary then flattens it into named columns, from which CsvHeaderRow and ToCsvRow
 * take the keys and the values. Columns are found by reflection over the public fields, so adding,
 * renaming or moving a field changes the exported sheet without any other edit.
 */
using System.Globalization;
using System.Reflection;

namespace Greenstack.Game;

/// <summary>The player's progress as one flat row, for balancing sheets. The fields stand in the order of the export.</summary>
public sealed class PlayerStatsSnapshot
{
    /// <summary>
    /// Selects the country behind both USA profit columns and the Locations array. Being private
    /// and constant, it is not picked up as a column.
    /// </summary>
    private const string FirstCountryId = "1";

    public int RowId;
    public string Reason = "";
    public string Reason2 = "";
    public int SessionNumber;
    public double GameplayTime;
    public long TimeSinceInstall;
    public double USAProfitPerSecond;
    public string HighestLocationUnlocked = "";
    public double TimeUntilNextLocation;
    public int GlobalRowsPlanted;
    public int SeedsAvailable;
    public int UnlockedStrainsWithSeeds;
    public int UnplantedStrainCount;
    public double USAUnboostedProfitPerSecond;
    public int GemsSpent;
    public int GemsPurchased;
    public int TokinsSpent;
    public int CratesOpened;
    public int TotalFreeCratesOpened;
    public int TotalUnlockedStrains;
    public int UnlockedCommonStrains;
    public int UnlockedRareStrains;
    public int UnlockedEpicStrains;
    public int UnlockedLegendaryStrains;
    public int HighestLevelCommon;
    public int HighestLevelRare;
    public int HighestLevelEpic;
    public int HighestLevelLegendary;
    public int TotalCommonCardsCollected;
    public int TotalRareCardsCollected;
    public int TotalEpicCardsCollected;
    public int TotalGoalPointsCollected;
    public int TotalGoalRewardsCollected;
    public int TotalGoalsCollected;
    public int TotalDeliveriesCollected;
    public int TotalAdsWatched;
    public string CurrentLocation = "";

    /// <summary>The locations of the first country.</summary>
    public LocationStatsSnapshot[] Locations = [];

    /// <summary>
    /// Only what is read from the given state follows the argument. The highest location, the
    /// planted rows, the time to the next location and the strain counts come from shared queries
    /// that are not handed this state.
    /// </summary>
    public static PlayerStatsSnapshot FromGameState(GameState state, string reason, string reason2 = "")
    {
        CountryState country = state.FindOrCreateCountryState(FirstCountryId);
        // A country without a setting yields no locations, so the row then ends with the player's
        // own columns. The query is lazy: the location states are looked up when the initializer
        // below spreads it into Locations.
        IEnumerable<GrowLocationState> locations = (country.Setting?.Locations ?? []).Select(state.FindOrCreateLocationState);
        var snapshot = new PlayerStatsSnapshot
        {
            Reason = reason,
            Reason2 = reason2,
            SessionNumber = state.SessionCount,
            GameplayTime = state.TimeSpentInGame,
            TimeSinceInstall = TimeManager.TimeSince(state.InstallTimestamp),
            USAProfitPerSecond = country.ProfitPerSecond,
            HighestLocationUnlocked = GameStateQuery.Instance.HighestUnlockedLocation,
            TimeUntilNextLocation = TimeToEarnQuery.TimeToNextLocationUnlock(),
            GlobalRowsPlanted = GameStateQuery.Instance.AssignedPlotCountNonEventLocations,
            USAUnboostedProfitPerSecond = country.BaseProfitPerSecond,
            GemsSpent = state.TotalGemsSpent,
            GemsPurchased = state.TotalGemsPurchased,
            TokinsSpent = state.TotalTokinsSpent,
            CratesOpened = state.TotalCratesOpened,
            TotalFreeCratesOpened = state.TotalFreeChestsCollected,
            TotalCommonCardsCollected = state.TotalCommonCardsCollected,
            TotalRareCardsCollected = state.TotalRareCardsCollected,
            TotalEpicCardsCollected = state.TotalEpicCardsCollected,
            TotalGoalPointsCollected = state.TotalGoalPointsCollected,
            TotalGoalRewardsCollected = state.TotalGoalRewardsClaimed,
            TotalGoalsCollected = state.TotalGoalsFinished,
            TotalDeliveriesCollected = state.TotalDeliveriesClaimed,
            TotalAdsWatched = state.TotalAdsViewed,
            CurrentLocation = state.CurrentLocationId,
            Locations = [.. locations.Select(LocationStatsSnapshot.FromLocationState)],
        };
        // The strain columns would be exported as 0 without this step, since the initializer above
        // doesn't set them.
        snapshot.CountStrains(StrainStateQuery.Instance);
        return snapshot;
    }

    /// <summary>The player's columns, then each location's under names such as "1_Bottleneck".</summary>
    public OrderedDictionary<string, object?> ToDictionary()
    {
        // Locations is left out because an array can't be one cell; its entries are spread into
        // columns of their own below.
        OrderedDictionary<string, object?> columns = DictionaryUtil.FromObject(this, nameof(Locations));
        foreach (LocationStatsSnapshot location in Locations)
        {
            // The player's field names contain no underscore, so a prefixed name can't replace one
            // of them. Two locations with the same id would share their columns, and the later
            // one's values would stay.
            foreach ((string name, object? value) in DictionaryUtil.FromObject(location, nameof(location.LocationId)))
                columns[$"{location.LocationId}_{name}"] = value;
        }

        return columns;
    }

    /// <summary>
    /// Keys and values come from the same ordered map, so header and row line up for one snapshot.
    /// The header depends on Locations: a snapshot with more locations has more columns, and its
    /// rows need its own header.
    /// </summary>
    public string CsvHeaderRow() => string.Join(',', ToDictionary().Keys);

    /// <summary>
    /// The invariant culture keeps 1.5 as "1.5"; a culture with decimal commas would write "1,5"
    /// and so split one number into two cells. A null, such as an unset PreviousBottleneck, becomes
    /// an empty cell, which keeps the later columns in place.
    /// </summary>
    public string ToCsvRow() =>
        string.Join(',', ToDictionary().Values.Select(value => Convert.ToString(value, CultureInfo.InvariantCulture)));

    /// <summary>
    /// Works on the instance because these fields are filled after construction. A further rarity
    /// would need its own fields and its own lines here, since each rarity is asked for by name.
    /// </summary>
    private void CountStrains(StrainStateQuery strains)
    {
        SeedsAvailable = strains.TotalSeedsAvailable;
        UnlockedStrainsWithSeeds = strains.UnlockedStrainsWithSeeds.Count;
        UnplantedStrainCount = strains.UnplantedStrainsCount;
        TotalUnlockedStrains = strains.TotalStrainsUnlocked;
        UnlockedCommonStrains = strains.StrainsUnlockedByRarity(RarityLevels.Common);
        UnlockedRareStrains = strains.StrainsUnlockedByRarity(RarityLevels.Rare);
        UnlockedEpicStrains = strains.StrainsUnlockedByRarity(RarityLevels.Epic);
        UnlockedLegendaryStrains = strains.StrainsUnlockedByRarity(RarityLevels.Legendary);
        HighestLevelCommon = strains.GetHighestLevelByRarity(RarityLevels.Common);
        HighestLevelRare = strains.GetHighestLevelByRarity(RarityLevels.Rare);
        HighestLevelEpic = strains.GetHighestLevelByRarity(RarityLevels.Epic);
        HighestLevelLegendary = strains.GetHighestLevelByRarity(RarityLevels.Legendary);
    }

    /// <summary>
    /// Reflection doesn't promise any order of fields, so they are sorted by metadata token, which
    /// follows the declarations within a class. Properties, constants and non-public fields are
    /// passed over, and values are read at once, so later changes to the source's fields don't
    /// reach the map.
    /// </summary>
    public static class DictionaryUtil
    {
        /// <summary>An object's public fields by name, in the order of their declaration.</summary>
        public static OrderedDictionary<string, object?> FromObject(object source, params string[] ignoreFields) => new(
            source.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance)
                .Where(field => !ignoreFields.Contains(field.Name))
                .OrderBy(field => field.MetadataToken)
                .Select(field => KeyValuePair.Create(field.Name, field.GetValue(source))));
    }
}
