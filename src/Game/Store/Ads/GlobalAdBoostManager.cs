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

    /// <summary>1 without a boost. An event has a multiplier of its own.</summary>
    public float ActiveProfitMultiplier(string locationId) => LocationBoostTimeRemaining(locationId) > 1
        ? GameState.FindEventState(locationId)?.AdBoostMultiplier ?? AdViewMultiplier
        : 1;

    public void ExtendLocationBoost(string location, double seconds)
    {
        TimerManager.SetTimeLeft(LocationBoostTimerId(location), Math.Max(0, LocationBoostTimeRemaining(location)) + seconds);
        GameEvents.Trigger_ConsumableBoostStateChange(BoostId);
    }
}
