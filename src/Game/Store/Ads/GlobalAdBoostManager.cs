namespace Greenstack.Game;

/// <summary>The profit boost that a location gets for a watched ad.</summary>
public sealed class GlobalAdBoostManager : BaseGameManager<GlobalAdBoostManager>
{
    private const string BoostId = "Main2xBoost";

    /// <summary>By location id. Every sale asks for its location's timer, so the keys are built once.</summary>
    private readonly Dictionary<string, string> timerIds = [];

    public float AdViewMultiplier => DefaultSettings.AdViewMultiplierBoost;

    public string LocationBoostTimerId(string location) =>
        timerIds.TryGetValue(location, out string? timerId) ? timerId : timerIds[location] = location + ".2xAd";

    public double LocationBoostTimeRemaining(string location) => TimerManager.GetTimeLeft(LocationBoostTimerId(location));

    /// <summary>What the boost is worth at a location while it runs. An event has a multiplier of its own.</summary>
    public float MultiplierAt(string locationId) => GameState.FindEventState(locationId)?.AdBoostMultiplier ?? AdViewMultiplier;

    /// <summary>1 without a boost.</summary>
    public float ActiveProfitMultiplier(string locationId) =>
        LocationBoostTimeRemaining(locationId) > 1 ? MultiplierAt(locationId) : 1;

    /// <summary>
    /// The ids of those that a video would boost now: the current event, or else the current country's locations.
    /// </summary>
    public List<string> LocationsWithRoom()
    {
        List<string> candidates = EventManager.IsCurrentLocationEvent
            ? [GameState.CurrentLocationId]
            : GameStateQuery.GetLocationsUnlockedByCountry(GameState.CurrentCountryId)
                .ConvertAll(location => location.LocationId);
        return candidates.FindAll(location => GameStateQuery.IsUnderAdViewLimit(location) && SecondsOfUse(location) > 0);
    }

    /// <summary>How much longer a video would keep the boost going at a location. At an event it ends with that.</summary>
    public double SecondsOfUse(string location) =>
        GameState.FindEventState(location)?.SecondsOfUse(
            LocationBoostTimeRemaining(location), DefaultSettings.AdViewMultiplierBoostTimePerAd)
        ?? DefaultSettings.AdViewMultiplierBoostTimePerAd;

    /// <summary>Gives what one video is worth; false when every location is at its limit.</summary>
    public bool ExtendWhereThereIsRoom()
    {
        List<string> locations = LocationsWithRoom();
        ExtendForVideo(locations);
        return locations.Count > 0;
    }

    /// <summary>Gives each of these locations what one video is worth.</summary>
    public void ExtendForVideo(List<string> locations) =>
        locations.ForEach(location => ExtendLocationBoost(location, SecondsOfUse(location)));

    /// <summary>Buys it with gems; false, and nothing changes, without room or with too few.</summary>
    public bool TryBuyExtension() => LocationsWithRoom().Count > 0
        && GameState.DeductGems(DefaultSettings.GemCostProfitBoost, "Extend 2x profit boost", "Profit boost")
        && ExtendWhereThereIsRoom();

    public void ExtendLocationBoost(string location, double seconds)
    {
        TimerManager.SetTimeLeft(LocationBoostTimerId(location), Math.Max(0, LocationBoostTimeRemaining(location)) + seconds);
        GameEvents.Trigger_ConsumableBoostStateChange(BoostId);
    }
}
