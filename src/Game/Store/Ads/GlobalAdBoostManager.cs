namespace Greenstack.Game;

/// <summary>The profit boost that a location gets for a watched video.</summary>
public sealed class GlobalAdBoostManager : BaseGameManager<GlobalAdBoostManager>
{
    private const string BoostId = "Main2xBoost";

    /// <summary>By location id. Every sale looks up its location's timer, so the keys are built only once.</summary>
    private readonly Dictionary<string, string> timerIds = [];

    public float AdViewMultiplier => DefaultSettings.AdViewMultiplierBoost;

    public string LocationBoostTimerId(string location) =>
        timerIds.TryGetValue(location, out string? timerId) ? timerId : timerIds[location] = location + ".2xAd";

    public double LocationBoostTimeRemaining(string location) => TimerManager.GetTimeLeft(LocationBoostTimerId(location));

    /// <summary>The boost's factor at a location while it runs. Events have a multiplier of their own.</summary>
    public float MultiplierAt(string locationId) => GameState.FindEventState(locationId)?.AdBoostMultiplier ?? AdViewMultiplier;

    /// <summary>1 without a boost.</summary>
    public float ActiveProfitMultiplier(string locationId) =>
        LocationBoostTimeRemaining(locationId) > 1 ? MultiplierAt(locationId) : 1;

    /// <summary>The locations of the current country, or the current event, that a video would boost now.</summary>
    public Filtered<GrowLocationState> LocationsWithRoom => new(
        GameState.AllGrowLocationsState.Values,
        static location => Instance.HasRoom(location, GameState.CurrentCountryId));

    /// <summary>Whether a video would boost an open location now.</summary>
    public bool HasRoom(string location) => GameStateQuery.IsUnderAdViewLimit(location) && SecondsOfUse(location) > 0;

    /// <summary>
    /// How much longer a video would keep the boost going at a location. At an event, the boost ends with the event.
    /// </summary>
    public double SecondsOfUse(string location) =>
        GameState.FindEventState(location)?.SecondsOfUse(
            LocationBoostTimeRemaining(location), DefaultSettings.AdViewMultiplierBoostTimePerAd)
        ?? DefaultSettings.AdViewMultiplierBoostTimePerAd;

    /// <summary>
    /// Gives a country, by default the current one, the boost of one video; false if every location there is at its limit.
    /// </summary>
    public bool ExtendWhereThereIsRoom(string? countryId = null)
    {
        bool isAnyExtended = false;
        foreach (GrowLocationState location in GameState.AllGrowLocationsState.Values)
        {
            if (!HasRoom(location, countryId ?? GameState.CurrentCountryId))
                continue;
            ExtendLocationBoost(location.LocationId, SecondsOfUse(location.LocationId));
            isAnyExtended = true;
        }

        return isAnyExtended;
    }

    /// <summary>
    /// Buys the boost with gems. Returns false and changes nothing if there is no room or there are too few gems.
    /// </summary>
    public bool TryBuyExtension() => !LocationsWithRoom.IsEmpty
        && GameState.DeductGems(DefaultSettings.GemCostProfitBoost, "Extend 2x profit boost", "Profit boost")
        && ExtendWhereThereIsRoom();

    public void ExtendLocationBoost(string location, double seconds)
    {
        TimerManager.SetTimeLeft(LocationBoostTimerId(location), Math.Max(0, LocationBoostTimeRemaining(location)) + seconds);
        GameEvents.Trigger_ConsumableBoostStateChange(BoostId);
    }

    private bool HasRoom(GrowLocationState location, string countryId) =>
        location.IsUnlocked && location.CountryId == countryId && HasRoom(location.LocationId);
}
