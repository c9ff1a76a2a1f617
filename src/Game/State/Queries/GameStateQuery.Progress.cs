namespace Greenstack.Game;

// How far the player has come: plots planted, places unlocked, and what comes next.
public sealed partial class GameStateQuery
{
    private List<PlotState>? mAllAssignedPlots;

    /// <summary>The planted plots of all ordinary locations. The list is shared: don't change it.</summary>
    public List<PlotState> AssignedPlotsNonEventLocations =>
        mAllAssignedPlots ??= [.. Locations.Values.Where(l => !l.IsEventLocation).SelectMany(l => l.AssignedPlots)];

    /// <summary>The planted plots of the ordinary locations, locked ones included.</summary>
    public int AssignedPlotsNonEventLocationCount => SumOverLocations(l => l.IsEventLocation ? 0 : l.AssignedPlotCount);

    /// <summary>The planted plots of the unlocked locations; despite the name, also those of events.</summary>
    public int AssignedPlotCountNonEventLocations => SumOverLocations(l => l.IsUnlocked ? l.AssignedPlotCount : 0);

    public int HighestAssignedPlotIndex => LocationState.GrowRoom.HighestPlotPlanted;

    public List<GrowLocationState> AllUnlockedNonEventLocations => [.. Locations.Values.Where(IsUnlockedAndOrdinary)];

    public List<GrowLocationState> AllUnlockedLocationsWithEvents => [.. Locations.Values.Where(l => l.IsUnlocked)];

    /// <summary>Lists only locations that have a record, so one that hasn't been looked at yet is missing.</summary>
    public List<GrowLocationState> AllLockedLocationsAtCurrentCountry => LocationsOf(GameState.CurrentCountryId, unlocked: false);

    public int LocationUnlockedCount => SumOverLocations(l => IsUnlockedAndOrdinary(l) ? 1 : 0);

    /// <summary>The id of the furthest location reached.</summary>
    public string HighestUnlockedLocation => LowestScoring(l => IsUnlockedAndOrdinary(l) ? -l.LocationSetting?.Order : null);

    /// <summary>The id of the next location to unlock in this country, or if none is left, of the furthest one reached.</summary>
    public string HighestLockedLocationAtCurrentCountry =>
        AllLockedLocationsAtCurrentCountry.MinBy(l => l.LocationSetting?.Order)?.LocationId ?? HighestUnlockedLocation;

    public string LocationWithCheapestMilestone =>
        LowestScoring(l => IsUnlockedAndOrdinary(l) ? l.CostForCheapestMilestone : null);

    public Filtered<CountryState> AllUnlockedCountries =>
        new(Countries.Values, static country => country.IsUnlocked && !country.IsEvent);

    /// <summary>The unlocked countries, and that of the running event if it has a record.</summary>
    public Filtered<CountryState> AllUnlockedCountriesWithEvents =>
        new(Countries.Values, static country => country.IsUnlocked || country.CountryId == EventManager.ActivePlayerEvent?.Key);

    /// <summary>The unlocked ordinary countries, then that of the running event.</summary>
    public List<CountryState> AllActiveCountryStates =>
        EventManager.ActivePlayerEvent is { } live ? [.. AllUnlockedCountries, live.CountryState] : [.. AllUnlockedCountries];

    /// <summary>A plot, a plot's milestone or an expansion can be bought at the current location right now.</summary>
    public bool GrowRoomUpgradesReady =>
        LocationState.FindBuiltPlot(HasSomethingToBuy) is not null
        || LocationState is { IsExpansionReady: true }
            or { HasStartedExpansion: false, IsExpansionAvailable: true, CanAffordExpansion: true };

    private static OrderedDictionary<string, GrowLocationState> Locations => GameState.AllGrowLocationsState;

    private static OrderedDictionary<string, CountryState> Countries => GameState.AllCountriesState;

    public int LocationAssignedPlotCount(GrowLocationState location) => location.AssignedPlotCount;

    public List<GrowLocationState> GetLocationsUnlockedByCountry(string countryId) => LocationsOf(countryId, unlocked: true);

    /// <summary>The country after that of the furthest location; empty after the last.</summary>
    public string GetNextUnlockCountryId() => GameSettingsManager.FindLocation(HighestUnlockedLocation)?.CountryId switch
    {
        "1" => "2",
        "2" => "3",
        "3" => "4",
        _ => "",
    };

    /// <summary>
    /// The price of the cheapest location that can be unlocked in a country, or the largest double if there is none.
    /// </summary>
    public double NextLocationUnlockCostByCountry(string countryId) => LowestPriceIn(
        countryId, l => !l.IsUnlocked && l.CountryState.IsUnlocked ? l.LocationSetting?.UnlockCost : null);

    /// <summary>The price of the cheapest renovation in a country, or the largest double if there is none.</summary>
    public double NextPrestigeCostByCountry(string countryId) =>
        LowestPriceIn(countryId, l => IsUnlockedAndOrdinary(l) ? l.NextPrestige?.Cost : null);

    public int GetTrophyCountByType(string? type) =>
        type is null ? 0 : GameState.AllEventCompletedState.Count(completed => completed.RewardType == type);

    private static bool IsUnlockedAndOrdinary(GrowLocationState location) => location.IsUnlocked && !location.IsEventLocation;

    private static bool HasSomethingToBuy(PlotState plot, double cash) =>
        (!plot.IsAssigned && plot.PlotSetting?.UnlockCost <= cash) || plot.GetNextMilestoneUpgradePrice() <= cash;

    private static List<GrowLocationState> LocationsOf(string countryId, bool unlocked) =>
        [.. Locations.Values.Where(location => location.IsUnlocked == unlocked && location.CountryId == countryId)];

    private static int SumOverLocations(Func<GrowLocationState, int> count)
    {
        int sum = 0;
        foreach ((_, GrowLocationState location) in Locations)
            sum += count(location);
        return sum;
    }

    private static double LowestPriceIn(string countryId, Func<GrowLocationState, double?> price)
    {
        double lowest = double.MaxValue;
        foreach ((_, GrowLocationState location) in Locations)
        {
            if (location.CountryId == countryId && price(location) is { } cost)
                lowest = Math.Min(lowest, cost);
        }

        return lowest;
    }

    /// <summary>The id of the first location with the lowest score, leaving out those that have none.</summary>
    private static string LowestScoring(Func<GrowLocationState, double?> score)
    {
        (string Id, double Score) best = (GameState.FirstLocationId, double.MaxValue);
        foreach ((string id, GrowLocationState location) in Locations)
        {
            if (score(location) is { } value && value < best.Score)
                best = (id, value);
        }

        return best.Id;
    }
}
