namespace Greenstack.Game;

/// <summary>
/// The player's record of a location's grow room: its plot groups, and answers to questions about all of its plots.
/// </summary>
public sealed class GrowRoomState(string locationId) : BaseNonComponent
{
    private const int AutoSortHintSeconds = 30;

    public string LocationId = locationId;

    /// <summary>The groups as they are saved; read them through <see cref="AllPlotGroups"/>.</summary>
    public OrderedDictionary<string, PlotGroupState> mPlotGroups = [];

    public int ManagerPurchaseCount;

    private bool arePlotGroupsFiltered;
    private long TimeLastAutoSortImbalanceCheck;
    private bool? mShouldShowAutoSort;

    public override GrowLocationState LocationState => GameState.FindOrCreateLocationState(LocationId);

    /// <summary>The groups by id. The first read drops those that a damaged save has taken from other locations.</summary>
    public OrderedDictionary<string, PlotGroupState> AllPlotGroups
    {
        get
        {
            if (!arePlotGroupsFiltered)
                DropMisplacedGroups();
            return mPlotGroups;
        }
    }

    /// <summary>The seconds until the next free sort.</summary>
    public static double SortCooldownLeft => TimerManager.GetTimeLeft(TimerIds.AUTO_REPLANT_AD_COOLDOWN);

    public static bool IsSortFree => SortCooldownLeft <= 1;

    public double ProductionPerSecond => PlotYield.SumPerSecond(LocationState, boosted: true);

    public double BaseProductionPerSecond => PlotYield.SumPerSecond(LocationState, boosted: false);

    /// <summary>The planted plots, starting with the one that has the weakest strain.</summary>
    public List<PlotState> SortedPlots => [.. PlantedPlots.OrderBy(plot => plot.StrainState?.BaseProductionPPS)];

    /// <summary>The strain of every planted plot, weakest first; one that grows on three plots is listed three times.</summary>
    public List<StrainState> StrainsSortedByBasePPS =>
    [
        .. PlantedPlots.Select(plot => GameState.FindStrainState(plot.StrainKey, LocationId))
            .OfType<StrainState>()
            .OrderBy(strain => strain.BaseProductionPPS),
    ];

    /// <summary>The planted plots, weakest first, whatever grows on them.</summary>
    public List<PlotState> PlotStatesSortedByProduction => [.. PlantedPlots.OrderBy(plot => plot.PlotOutputWithoutStrain)];

    /// <summary>The highest index of a planted plot; 0 when nothing is planted.</summary>
    public int HighestPlotPlanted
    {
        get
        {
            int highest = 0;
            foreach (PlotState plot in LocationState.Plots)
            {
                if (plot.IsAssigned)
                    highest = Math.Max(highest, plot.Index);
            }

            return highest;
        }
    }

    public int MaxPlotIndex
    {
        get
        {
            int highest = 0;
            foreach (PlotSetting row in LocationState.LocationSetting?.Plots ?? [])
                highest = Math.Max(highest, row.Index);
            return highest;
        }
    }

    public bool MaxLevelReached =>
        HighestPlotPlanted >= MaxPlotIndex
        && !LocationState.Plots.Exists(plot => plot is { IsAssigned: true, PlotSetting: not null, MaxLevelReached: false });

    private IEnumerable<PlotState> PlantedPlots =>
        LocationState.Plots.Where(plot => plot is { IsAssigned: true, PlotSetting: not null }).OrderBy(plot => plot.Index);

    /// <summary>
    /// What each planted table should grow, weakest table first. All of it is
    /// worked out at once, since replanting changes the lists.
    /// </summary>
    public List<(PlotState Plot, StrainSetting Strain)> BestOrder() =>
        [.. PlotStatesSortedByProduction.Zip(StrainsSortedByBasePPS.Select(each => each.StrainSetting).OfType<StrainSetting>())];

    /// <summary>Whether a sort would change anything. Strains that earn the same may stay where they are.</summary>
    public bool IsOutOfOrder() => BestOrder().Exists(move =>
        move.Plot.StrainState?.BaseProductionPPS != GameState.FindStrainState(move.Strain.Key)?.BaseProductionPPS);

    /// <summary>
    /// Moves the best strains to the best tables; false if they already grow there, or if the sort is neither free nor paid for.
    /// </summary>
    /// <param name="isPaid">If true, a video has paid for the sort, and the free one's cooldown stays as it is.</param>
    public bool TrySort(bool isPaid)
    {
        if (!IsOutOfOrder() || (!isPaid && !IsSortFree))
            return false;

        foreach ((PlotState plot, StrainSetting strain) in BestOrder())
            plot.Replant(strain);
        LocationState.TimeLastAutoSorted = TimeManager.Time;
        if (!isPaid)
            TimerManager.SetTimeLeft(TimerIds.AUTO_REPLANT_AD_COOLDOWN, DefaultSettings.ReplantAdCooldown);
        return true;
    }

    public void ClearPlotGroupCache() => arePlotGroupsFiltered = false;

    public PlotGroupState? FindPlotGroup(string plotGroupId) =>
        AllPlotGroups.TryGetValue(plotGroupId, out PlotGroupState? group) ? group : null;

    /// <summary>The group with that id. If it belongs to another location, that is reported, and its record isn't kept.</summary>
    public PlotGroupState FindOrCreatePlotGroup(string plotGroupId)
    {
        if (FindPlotGroup(plotGroupId) is { } known)
            return known;

        var group = new PlotGroupState { PlotGroupId = plotGroupId };
        string? home = group.Setting?.LocationId;
        if (home == LocationId)
            mPlotGroups.Add(plotGroupId, group);
        else
            Dev.LogCrashlyticsException(
                $"Skipping misplaced plotGroupId: {plotGroupId} with locationId: {home} in locationId: {LocationId}");
        return group;
    }

    public PlotGroupState? FindRoomNumber(int roomNumber)
    {
        foreach ((_, PlotGroupState group) in AllPlotGroups)
        {
            if (group.RoomNumber == roomNumber)
                return group;
        }

        return null;
    }

    /// <summary>
    /// The price of the cheapest next milestone among the plots whose next
    /// level is affordable; the largest double if there is none.
    /// </summary>
    public double GetCostForCheapestMilestone()
    {
        GrowLocationState location = LocationState;
        double cash = location.CountryState.Cash;
        double cheapest = double.MaxValue;
        foreach (PlotState plot in location.Plots)
        {
            if (plot.IsAssigned && plot.GetNextLevelUpgradePrice() <= cash)
                cheapest = Math.Min(cheapest, plot.GetNextMilestoneUpgradePrice());
        }

        return cheapest;
    }

    /// <summary>Whether moving the best strains to the best plots is worth offering. The answer is kept for a while.</summary>
    public bool ShouldShowAutoSort(bool forceRefresh = false)
    {
        if (!forceRefresh && mShouldShowAutoSort is { } hint
            && TimeManager.TimeSince(TimeLastAutoSortImbalanceCheck) <= AutoSortHintSeconds)
        {
            return hint;
        }

        if (LocationState is not { ExpansionsAdded: > 0, RoleCausingBottleneck: ManagerRoles.GrowRoom })
            return false;

        double output = ProductionPerSecond;
        double gain = output > 0 ? GameStateQuery.GetOptimizedGrowRoomOutput(forceRefresh) / output : 0;
        TimeLastAutoSortImbalanceCheck = TimeManager.Time;
        mShouldShowAutoSort = gain >= DefaultSettings.AutoSortRatio;
        return mShouldShowAutoSort.Value;
    }

    /// <summary>Sends the managers home; the groups stay.</summary>
    public void LoadDefaults()
    {
        ManagerPurchaseCount = 0;
        foreach ((_, PlotGroupState group) in AllPlotGroups)
            group.LoadDefaults();
    }

    private void DropMisplacedGroups()
    {
        for (int i = mPlotGroups.Count - 1; i >= 0; i--)
        {
            string id = mPlotGroups.GetAt(i).Key;
            bool isStrayEventGroup = EventManager.IsEventId(id) && !EventManager.IsEventId(LocationId);
            if (isStrayEventGroup || (GameSettingsManager.FindPlotGroup(id) is { } row && row.LocationId != LocationId))
                mPlotGroups.RemoveAt(i);
        }

        arePlotGroupsFiltered = true;
    }
}
