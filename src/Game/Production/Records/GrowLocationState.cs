using System.Text.Json.Serialization;

namespace Greenstack.Game;

/// <summary>The player's record of one location: its three rooms, plots, managers and renovations.</summary>
public sealed partial class GrowLocationState(string locationId) : BaseNonComponent
{
    /// <summary>How much a video shortens the building of a room.</summary>
    public const double ExpansionSecondsPerVideo = 1800;

    public string LocationId = locationId;

    /// <summary>Renovations done.</summary>
    public int PrestigeCount;

    /// <summary>Income that is waiting to be collected into the country's cash.</summary>
    public double UncollectedCash;

    [Essential] public ProcessingRoomState ProcessingRoom = new(locationId);
    [Essential] public DispensaryState Dispensary = new(locationId);
    public GrowRoomState GrowRoom = new(locationId);

    /// <summary>Every plot that was ever looked up, planted or not.</summary>
    [Essential] public List<PlotState> Plots = [];

    /// <summary>Finished expansions; the location has one plot group more than that.</summary>
    public int ExpansionsAdded;

    /// <summary>The last slot id handed out.</summary>
    public int NextManagerId;

    public List<ManagerLocationState> Managers = [];
    public bool IsUnlocked = locationId == GameState.FirstLocationId;
    public long LastVisitTs;
    public long TimeLastAutoSorted;

    /// <summary>A factor on the grow time of every plot.</summary>
    public double DurationMultiplier = 1;

    // The game doesn't use these, but they are part of the save format.
    public int TotalLocationBoostCount;
    public float GemProfitMultiplier = 1;
    public double mHighestProfitPerSecond;
    public Dictionary<int, int>? mPlotWaterLevelStats;
    public double TimeSpentCurrentBottleneck;
    public long TimeBottleneckStallSent;
    public Dictionary<string, long>? HudAlertLastShownTimeLookup;

    private string? expansionTimerKey;

    public LocationGameSettings? LocationSetting => GameSettingsManager.FindLocation(LocationId);

    public string? CountryId => LocationSetting?.CountryId;

    /// <summary>
    /// The country whose cash pays here. For a location that is no longer in the design data, it is one without any cash.
    /// </summary>
    public CountryState CountryState => CountryId is { } id ? GameState.FindOrCreateCountryState(id) : new CountryState("");

    public DefaultSettings Defaults => DefaultSettings;

    public bool IsEventLocation => EventManager.IsEventId(LocationId);

    public bool IsSpaceLocation => CountryId == "4";

    public ManagerRoles RoleCausingBottleneck => GameStateQuery.RoleCausingBottleneck(LocationId);

    /// <summary>
    /// The lowest price that takes any room or plot to its next milestone; the largest double if there is none to buy.
    /// </summary>
    public double CostForCheapestMilestone => Math.Min(
        Math.Min(Dispensary.GetNextMilestoneUpgradePrice(), ProcessingRoom.GetNextMilestoneUpgradePrice()),
        GrowRoom.GetCostForCheapestMilestone());

    // Plots

    /// <summary>A new list of the planted plots.</summary>
    public List<PlotState> AssignedPlots => Plots.FindAll(plot => plot.IsAssigned);

    public int AssignedPlotCount
    {
        get
        {
            int count = 0;
            foreach (PlotState plot in Plots)
                count += plot.IsAssigned ? 1 : 0;
            return count;
        }
    }

    public List<PlotState> AllNonMaxPlots => Plots.FindAll(plot => !plot.MaxLevelReached);

    public double GetAllPlotMaxCost => AllNonMaxPlots.Sum(plot => plot.GetMaxLevelUpgradePrice());

    public Dictionary<int, int> PlotWaterLevelStats => mPlotWaterLevelStats ??= [];

    // Expansion

    public int GrowRoomCount => GrowRoom.AllPlotGroups.Count;

    /// <summary>
    /// The rows of the plot groups that have been built. Newer design data may have fewer than the player once bought.
    /// </summary>
    [JsonIgnore]
    public ReadOnlySpan<PlotGroupSetting> BuiltPlotGroups =>
        PlotGroupSettings.AsSpan(0, Math.Clamp(ExpansionsAdded + 1, 0, PlotGroupSettings.Length));

    public PlotGroupSetting? NextPlotGroupSetting =>
        ExpansionsAdded + 1 < PlotGroupSettings.Length ? PlotGroupSettings[ExpansionsAdded + 1] : null;

    public string ExpansionTimerKey => expansionTimerKey ??= LocationId + "_Expansion";

    public bool HasStartedExpansion => TimerManager.HasTimer(ExpansionTimerKey);

    public bool IsExpansionReady => TimerManager.HasFinished(ExpansionTimerKey, false);

    /// <summary>There is another room to build, and every plot in the existing ones is planted.</summary>
    public bool IsExpansionAvailable =>
        NextPlotGroupSetting is not null && AssignedPlotCount >= PlotGroupSetting.PlotsPerRoom * (ExpansionsAdded + 1);

    /// <summary>The location whose progress the next room depends on.</summary>
    public GrowLocationState? ExpansionRequiredLocation => NextPlotGroupSetting switch
    {
        null => null,
        _ when IsEventLocation => this,
        var next => GameState.FindOrCreateLocationState(next.LocationUnlockReq),
    };

    /// <summary>The next room needs a renovation that hasn't been done.</summary>
    public bool IsExpansionRenovationBlocked =>
        ExpansionRequiredLocation?.DisplayPrestigeLevel < NextPlotGroupSetting?.RenoUnlockReq && !IsMaxPrestigeLevel;

    /// <summary>
    /// The location that the next room depends on is open and has had enough renovations. An event must still be running.
    /// </summary>
    public bool HasMetExpansionRequirements =>
        ExpansionRequiredLocation is { } required
        && (IsEventLocation ? GameSettingsManager.FindEvent(LocationId) is { IsEventLive: true } : required.IsUnlocked)
        && !IsExpansionRenovationBlocked;

    /// <summary>The price in gems of skipping the rest of the building time.</summary>
    public int ExpansionSkipCost => TimerManager.GemCostToSkip(TimerManager.GetTimeLeft(ExpansionTimerKey));

    public bool CanAffordExpansion => NextPlotGroupSetting?.Cost <= CountryState.Cash;

    /// <summary>Pays for the next room and starts building it; false when it isn't for sale, or the cash is short.</summary>
    public bool TryStartExpansion()
    {
        bool isForSale = !HasStartedExpansion && IsExpansionAvailable && HasMetExpansionRequirements;
        if (!isForSale || NextPlotGroupSetting is not { } next || !DeductCash(next.Cost))
            return false;

        TimerManager.SetTimeLeft(ExpansionTimerKey, next.TimeCost);
        GameStateSaveManager.Instance.RequestSave();
        ReportExpansion("expand_location_start", ExpansionsAdded + 1);
        return true;
    }

    public void ShortenExpansion()
    {
        if (HasStartedExpansion)
            TimerManager.SetTimeLeft(ExpansionTimerKey, TimerManager.GetTimeLeft(ExpansionTimerKey) - ExpansionSecondsPerVideo);
    }

    /// <summary>Finishes the building for gems. False if nothing is being built, or there are too few gems.</summary>
    public bool TrySkipExpansion()
    {
        if (!HasStartedExpansion || IsExpansionReady
            || !GameState.DeductGems(ExpansionSkipCost, "Skip-Grow-Expand", "TimeSkipExansion"))
            return false;
        TimerManager.SetTimeLeft(ExpansionTimerKey, 0);
        return true;
    }

    /// <summary>Opens the room that has just been finished, and returns its row; null if there is none.</summary>
    public PlotGroupSetting? FinishExpansion()
    {
        if (!IsExpansionReady || NextPlotGroupSetting is not { } room)
            return null;

        ExpansionsAdded++;
        GameState.RoomExpansionCount++;
        TimerManager.RemoveTimer(ExpansionTimerKey);
        GameStateSaveManager.Instance.RequestSave();
        ReportExpansion("expand_location_finish", ExpansionsAdded);
        AdjustController.InstanceOrNull?.TrackCustomEvent("craft_room_expand");
        return room;
    }

    // Renovation

    public LocationPrestigeSetting? CurrentPrestige => GameSettingsManager.FindLocationPrestige(LocationId, PrestigeCount);

    public LocationPrestigeSetting? NextPrestige => GameSettingsManager.FindLocationPrestige(LocationId, PrestigeCount + 1);

    public bool IsMaxPrestigeLevel => NextPrestige is null;

    public int DisplayPrestigeLevel => PrestigeCount + 1;

    public double PrestigeProfitMultiplier => CurrentPrestige?.Multiplier ?? 1;

    private PlotGroupSetting[] PlotGroupSettings => LocationSetting?.PlotGroups ?? [];

    /// <summary>
    /// Credits the country while the player is here and the map is closed; otherwise the income waits to be collected.
    /// </summary>
    public void AddCash(double amount)
    {
        if (!double.IsFinite(amount))
            return;
        if (GameState.CurrentLocationId == LocationId && !GameStateManager.EnableConstantUpdate && LocationSetting is not null)
            CountryState.AddCash(amount);
        else
            UncollectedCash += amount;
    }

    public bool DeductCash(double amount) => CountryState.DeductCash(amount);

    public PlotState FindOrCreatePlot(int index)
    {
        // Plots are nearly always created in order, which makes the search unnecessary.
        if (index >= 1 && index <= Plots.Count && Plots[index - 1].Index == index)
            return Plots[index - 1];
        foreach (PlotState plot in Plots)
        {
            if (plot.Index == index)
                return plot;
        }

        var created = new PlotState(LocationId, index);
        Plots.Add(created);
        return created;
    }

    /// <summary>The first plot of the built rooms that passes a test against the country's cash.</summary>
    public PlotState? FindBuiltPlot(Func<PlotState, double, bool> testWithCash)
    {
        double cash = CountryState.Cash;
        foreach (PlotGroupSetting group in BuiltPlotGroups)
        {
            for (int i = 0; i < group.PlotCount; i++)
            {
                PlotState plot = FindOrCreatePlot(group.Index + i);
                if (testWithCash(plot, cash))
                    return plot;
            }
        }

        return null;
    }

    /// <summary>The slot with that id; ids of 0 or less stand for "nobody".</summary>
    public ManagerLocationState? FindManager(int managerId)
    {
        if (managerId <= 0)
            return null;
        foreach (ManagerLocationState slot in Managers)
        {
            if (slot.ManagerId == managerId)
                return slot;
        }

        return null;
    }

    public ManagerLocationState FindOrCreateManager(ManagerSetting setting)
    {
        foreach (ManagerLocationState slot in Managers)
        {
            if (slot.ManagerKey == setting.Key)
                return slot;
        }

        var created = new ManagerLocationState(LocationId, ++NextManagerId, setting.Key);
        Managers.Add(created);
        return created;
    }

    public int CountRunningAbilities()
    {
        int count = 0;
        foreach (ManagerLocationState slot in Managers)
            count += slot.IsBoostActive ? 1 : 0;
        return count;
    }

    public void RemoveManager(int managerId) => Managers.RemoveAll(slot => slot.ManagerId == managerId);

    public int ManagerPurchaseCountByRole(ManagerRoles role) => role switch
    {
        ManagerRoles.GrowRoom => GrowRoom.ManagerPurchaseCount,
        ManagerRoles.StockRoom => ProcessingRoom.ManagerPurchaseCount,
        ManagerRoles.Dispensary => Dispensary.ManagerPurchaseCount,
        _ => 0,
    };

    /// <summary>
    /// Renovates: the location starts over with a higher profit multiplier. The caller has already taken the price.
    /// </summary>
    public void Prestige()
    {
        GameEvents.Trigger_BeforeLocationChange();

        PrestigeCount++;
        GameState.TotalRenovationCount++;
        StartOver();
        GameStateQuery.ClearAllCaches();

        AnalyticsManager.Send("prestige", new() { ["location"] = LocationId, ["level"] = PrestigeCount });
        GameEvents.Trigger_LocationChanged();
        GameEvents.Trigger_Prestige(this);
    }

    private void StartOver()
    {
        // Slot ids begin at 1 again, so a timer left behind would apply to the next manager hired.
        foreach (ManagerLocationState slot in Managers)
            slot.RemoveTimers();
        TimerManager.RemoveTimer(ExpansionTimerKey);

        UncollectedCash = 0;
        DurationMultiplier = 1;
        GemProfitMultiplier = 1;
        ExpansionsAdded = 0;
        NextManagerId = 0;
        Managers = [];
        Plots = [];
        mPlotWaterLevelStats = [];
        GrowRoom.LoadDefaults();
        ProcessingRoom.LoadDefaults();
        Dispensary.LoadDefaults();
    }

    private void ReportExpansion(string eventName, int number) =>
        AnalyticsManager.Send(eventName, new() { ["location"] = LocationId, ["expansion_number"] = number });
}
