namespace Greenstack.Game;

/// <summary>
/// Answers questions about the player's record and what the design data makes of it. This half is about production: a location
/// is a chain of three rooms and earns as fast as the slowest.
/// </summary>
public sealed partial class GameStateQuery : BaseGameManager<GameStateQuery>
{
    // Another ad is only offered if the ad boost can still be extended by more than this.
    private const double AdBoostHeadroomSeconds = 3600;

    private readonly Dictionary<string, double> mLocationPPSCache = [];
    private readonly Dictionary<string, (RoomRates Rates, int RunningAbilities)> mRoomRatesCache = [];
    private readonly Dictionary<string, PlotProductionInfo> mPlotProductionStatCache = [];
    private double? mOptimizedGrowRoomOutput;

    public double ProfitPerSecond => LocationProfitPerSecond(GameState.CurrentLocationId);

    /// <summary>The slowest room of the current location. If several are equally slow, it is the first in the chain.</summary>
    public ManagerRoles LowestProducingRole => RoomRates.Of(LocationState).Slowest;

    public bool IsProductionAutomated => LocationState is
    {
        ProcessingRoom.HasAssignedManager: true, Dispensary.HasAssignedManager: true, GrowRoom.ProductionPerSecond: >= 1,
    };

    public double LocationProfitPerSecond(string locationId) =>
        GameState.FindLocationState(locationId) is { } location ? LocationProfitPerSecond(location) : 0;

    /// <summary>What a location earns while the player isn't watching it.</summary>
    public double LocationProfitPerSecond(GrowLocationState location)
    {
        if (!location.IsUnlocked)
            return 0;
        if (!mLocationPPSCache.TryGetValue(location.LocationId, out double profit))
        {
            mLocationPPSCache[location.LocationId] = profit =
                Math.Ceiling(Multiplied(CurrentRates(location).Throughput, location));
        }

        return profit;
    }

    /// <summary>A room's rate, multiplied by the renovation, the videos and the boosts of its location.</summary>
    public static double Multiplied(double rate, GrowLocationState location) => rate
        * location.PrestigeProfitMultiplier
        * GlobalAdBoostManager.Instance.ActiveProfitMultiplier(location.LocationId)
        * ConsumableBoostManager.Instance.ActiveProfitMultiplier(location.LocationId);

    public double LocationBaseProfitPerSecond(string locationId) =>
        GameState.FindLocationState(locationId) is { } location ? LocationBaseProfitPerSecond(location) : 0;

    /// <summary>
    /// The profit with everything permanent and nothing temporary. The size of rewards and goals depends on it.
    /// </summary>
    public double LocationBaseProfitPerSecond(GrowLocationState location)
    {
        double profit = BaseRates(location).Throughput * location.PrestigeProfitMultiplier;
        if (location.IsEventLocation)
            return profit;
        return profit * (1 + FriendStateManager.Instance.FriendBonus / 100f) * GameState.PermanentProfitMultiplier;
    }

    public double LocationHighestPPS(string locationId) => BaseRates(GameState.FindLocationState(locationId)).Highest;

    public double LocationHighestPPS(GrowLocationState location) => BaseRates(location).Highest;

    public double LocationLowestPPS(string locationId) => BaseRates(GameState.FindLocationState(locationId)).Lowest;

    public double LocationLowestPPS(GrowLocationState location) => BaseRates(location).Lowest;

    /// <summary>The room that is slower than both others, or the grow room if none is.</summary>
    public ManagerRoles RoleCausingBottleneck(string locationId) =>
        GameState.FindLocationState(locationId) is { } location ? CurrentRates(location).Bottleneck : ManagerRoles.None;

    public bool IsProductionUnbalanced(string locationId) =>
        LocationHighestPPS(locationId) / LocationLowestPPS(locationId) > DefaultSettings.BalancedIdleRatio;

    /// <summary>
    /// The room that holds the others back, or null while they keep pace. While a manager's ability runs, another room than usual
    /// may be the slowest. It doesn't count, since levels for it would be wasted.
    /// </summary>
    public ManagerRoles? FindLaggard(GrowLocationState location) =>
        IsProductionUnbalanced(location.LocationId) && location.RoleCausingBottleneck is var room
        && BaseRates(location).Bottleneck == room
            ? room
            : null;

    public bool IsUnderAdViewLimit(string locationId) =>
        DefaultSettings.AdViewMultiplierBoostMaxTime - GlobalAdBoostManager.Instance.LocationBoostTimeRemaining(locationId)
        > AdBoostHeadroomSeconds;

    public double PlotProfitPerSecond(GrowLocationState location, string plotKey) =>
        GetPlotProductionStats(location, plotKey).ProfitPerSecond;

    public PlotProductionInfo GetPlotProductionStats(PlotState plot) => GetPlotProductionStats(plot.LocationState, plot.PlotKey);

    public PlotProductionInfo GetPlotProductionStats(GrowLocationState location, string plotKey)
    {
        if (mPlotProductionStatCache.TryGetValue(plotKey, out PlotProductionInfo stats))
            return stats;
        return FindPlot(location, plotKey) is { IsAssigned: true } plot
            ? mPlotProductionStatCache[plotKey] = new PlotYield(location, boosted: true).Of(plot)
            : default;
    }

    /// <summary>What a planted plot would produce at another level (0 for its own) or with another strain.</summary>
    public PlotProductionInfo GetPlotProductionStats(
        GrowLocationState location, int index, int level, string? strainKey = null) =>
        new PlotYield(location, boosted: true).Of(location.FindOrCreatePlot(index).AtLevel(level), strainKey);

    public double PlotBaseProfitPerSecond(GrowLocationState location, string plotKey) =>
        GetPlotBaseProductionStats(location, plotKey).ProfitPerSecond;

    public PlotProductionInfo GetPlotBaseProductionStats(PlotState plot) =>
        GetPlotBaseProductionStats(plot.LocationState, plot.PlotKey);

    public PlotProductionInfo GetPlotBaseProductionStats(GrowLocationState location, string plotKey) =>
        FindPlot(location, plotKey) is { } plot ? new PlotYield(location, boosted: false).Of(plot) : default;

    public PlotProductionInfo GetPlotBaseProductionStats(
        GrowLocationState location, int index, int level, string? strainKey = null) =>
        new PlotYield(location, boosted: false).Of(location.FindOrCreatePlot(index).AtLevel(level), strainKey);

    /// <summary>The rate of a plot with a neutral strain, by which plots are ranked.</summary>
    public double GetPlotOutputWithoutStrain(GrowLocationState location, string plotKey) =>
        FindPlot(location, plotKey) is { } plot
            ? new PlotYield(location, boosted: false).With(plot, strainMultiplier: 1, strainDuration: 1).ProfitPerSecond
            : 0;

    /// <summary>What the current grow room would produce with its best strains moved to its best plots.</summary>
    public double GetOptimizedGrowRoomOutput(bool forceRefresh = false)
    {
        GrowRoomState room = LocationState.GrowRoom;
        if (!forceRefresh && mOptimizedGrowRoomOutput is { } known)
            return Math.Max(room.ProductionPerSecond, known);

        var formula = new PlotYield(LocationState, boosted: true);
        double output = 0;
        foreach ((PlotState plot, StrainState strain) in room.PlotStatesSortedByProduction.Zip(room.StrainsSortedByBasePPS))
            output += formula.Of(plot, strain.Key).ProfitPerSecond;
        mOptimizedGrowRoomOutput = output;
        return output;
    }

    public DispensaryState GetDispensaryStats(GrowLocationState location, int level) => location.Dispensary.AtLevel(level);

    public ProcessingRoomState GetProcessingRoomState(GrowLocationState location, int level) =>
        location.ProcessingRoom.AtLevel(level);

    /// <summary>The cached rates of a location's rooms, including abilities.</summary>
    public RoomRates CurrentRates(GrowLocationState location)
    {
        int running = location.CountRunningAbilities();
        if (!mRoomRatesCache.TryGetValue(location.LocationId, out var known) || known.RunningAbilities != running)
            mRoomRatesCache[location.LocationId] = known = (RoomRates.Of(location), running);
        return known.Rates;
    }

    /// <summary>Clears the cached rates of plots and locations.</summary>
    public void ClearPPSCache()
    {
        ClearTimedRates();
        mRoomRatesCache.Clear();
    }

    /// <summary>
    /// Clears the cached rates that the end of a timer may have changed. The rooms of a location are only recalculated if one
    /// of its abilities has ended, which keeps a long absence with many timers cheap.
    /// </summary>
    public void ClearTimedRates()
    {
        mPlotProductionStatCache.Clear();
        mLocationPPSCache.Clear();
    }

    /// <summary>Clears the cached gain of re-sorting.</summary>
    public void ClearBasePlotPPSCache() => mOptimizedGrowRoomOutput = null;

    public void ClearAllCaches()
    {
        mAllAssignedPlots = null;
        ClearPPSCache();
        ClearBasePlotPPSCache();
    }

    // Subscribes before all others, so that their handlers find the caches cleared.
    protected override void OnWake()
    {
        base.OnWake();
        Listen(GameEvents.OnCashChanged, ClearPPSCache);
        Listen(GameEvents.OnManagerActivated, _ => ClearPPSCache());
        Listen(GameEvents.OnManagerDeactivated, _ => ClearPPSCache());
        Listen(GameEvents.OnManagerUpgraded, _ => ClearPPSCache());
        Listen(GameEvents.OnConsumableBoostStateChanged, _ => ClearPPSCache());
        Listen(GameEvents.OnAdViewed, _ => ClearPPSCache());
        Listen(GameEvents.OnStrainUpgraded, _ => ClearAllCaches());
        Listen(GameEvents.OnPlotAssigned, _ => ClearAllCaches());
        Listen(GameEvents.OnPlotMilestoneReached, _ => ClearAllCaches());
        Listen(GameEvents.OnLocationChanged, ClearAllCaches);
        Listen(GameEvents.OnGameConfigReloaded, ClearAllCaches);
    }

    private static RoomRates BaseRates(GrowLocationState? location) =>
        location is { IsUnlocked: true } ? RoomRates.BaseOf(location) : default;

    private static PlotState? FindPlot(GrowLocationState location, string plotKey) =>
        GameSettingsManager.FindPlot(plotKey) is { } row ? location.FindOrCreatePlot(row.Index) : null;
}
