using System.Diagnostics.CodeAnalysis;

namespace Greenstack.Game;

// Countries, their locations and the boosts that run on them.
public sealed partial class GameState
{
    [JsonAlias("cty")] public OrderedDictionary<string, CountryState> AllCountriesState = [];

    /// <summary>Every location that was ever asked for, including those of events.</summary>
    public OrderedDictionary<string, GrowLocationState> AllGrowLocationsState = [];
    [JsonAlias("acb")] public List<ConsumableBoostState> ActiveConsumableBoosts = [];

    /// <summary>Only exists in the saved form, since boosts are items of the inventory.</summary>
    [JsonAlias("cbi")] public Dictionary<string, int>? ConsumableBoostInventory;
    [JsonAlias("ttrc")] public int TotalRenovationCount;

    public int RoomExpansionCount;
    public long IncomeAlertLastShown;

    public GrowLocationState CurrentLocationState => FindOrCreateLocationState(CurrentLocationId);

    public string CurrentCountryId
    {
        get
        {
            LeaveUnlistedLocation();
            return GameSettingsManager.FindLocation(CurrentLocationId)?.CountryId
                ?? throw new InvalidOperationException("The design data has no first location.");
        }
    }

    public CountryState CurrentCountryState => FindOrCreateCountryState(CurrentCountryId);

    public List<GrowLocationState> AllNonEventLocationState =>
        [.. AllGrowLocationsState.Values.Where(location => !EventManager.IsEventId(location.LocationId))];

    /// <summary>If the design data no longer has the player's location, moves them back to the first one.</summary>
    public void LeaveUnlistedLocation()
    {
        if (GameSettingsManager.FindLocation(CurrentLocationId) is null)
            CurrentLocationId = FirstLocationId;
    }

    public GrowLocationState? FindLocationState(string? locationId) => Find(AllGrowLocationsState, locationId);

    public GrowLocationState FindOrCreateLocationState(string locationId) =>
        FindOrAdd(AllGrowLocationsState, locationId, static id => new GrowLocationState(id));

    [return: NotNullIfNotNull(nameof(countryId))]
    public CountryState? FindOrCreateCountryState(string? countryId)
    {
        if (string.IsNullOrEmpty(countryId))
            return null!;
        CountryState country = FindOrAdd(AllCountriesState, countryId, static id => new CountryState(id));
        country.CountryId = countryId;
        return country;
    }

    private static T? Find<T>(IDictionary<string, T> records, string? key)
        where T : class => key is not null && records.TryGetValue(key, out T? record) ? record : null;

    /// <summary>For a key that is null or empty, it makes no record and returns null.</summary>
    [return: NotNullIfNotNull(nameof(key))]
    private static T? FindOrAdd<T>(IDictionary<string, T> records, string? key, Func<string, T> create)
        where T : class => string.IsNullOrEmpty(key) ? null! : Find(records, key) ?? (records[key] = create(key));

    /// <summary>The screens ask for their slots every frame, so this search allocates nothing.</summary>
    private static T FindOrAddSlot<T>(List<T> slots, int index)
        where T : ISlotState, new()
    {
        foreach (T slot in slots)
        {
            if (slot.Index == index)
                return slot;
        }

        slots.Add(new T { Index = index });
        return slots[^1];
    }
}
