namespace Greenstack.Balance;

/// <summary>One location as the headless player sees it: what can be bought there, and what buying it does.</summary>
internal sealed class Shop(GrowLocationState location, Diary diary, PlayStyle style)
{
    public ManagerRoles Bottleneck => location.RoleCausingBottleneck;

    /// <summary>When the location was last renovated.</summary>
    public double StartedOverAt { get; private set; }

    private static GameState State => LiveState.Required;

    private static GameSettingsManager Design => GameSettingsManager.Instance;

    private static StrainState? BestStrainWithSeeds => Design.Settings.Strains
        .Select(row => State.FindOrCreateStrainState(row.Key))
        .Where(strain => strain.CurrentSeedsAvailable > 0)
        .MaxBy(strain => strain.BaseProductionPPS);

    /// <summary>The scene that has to follow the records; null unless the game is live.</summary>
    private static GrowRoomController? GrowRoom => GameScene.Instance?.GrowRoom;

    private bool HasFreePlot => location.AssignedPlotCount < location.BuiltPlotGroups.Length * PlotGroupSetting.PlotsPerRoom;

    private PlotGroupSetting? RoomForSale =>
        location.NextPlotGroupSetting is { } room && room.RenoUnlockReq <= location.DisplayPrestigeLevel ? room : null;

    public void CollectCash() => location.CollectCash();

    /// <summary>What is bought for its own sake, with no profit to show for it at once.</summary>
    public IEnumerable<Step> Wishes()
    {
        if (!location.IsUnlocked)
            return [new Step(location.LocationSetting?.UnlockCost ?? 0, Unlock)];
        if (location.HasStartedExpansion)
            return location.IsExpansionReady ? [new Step(0, OpenRoom)] : [];

        List<Step> wishes = style == PlayStyle.Live ? [] : [.. Hires()];
        if (HasFreePlot)
            return wishes;
        if (RoomForSale is { } room)
            wishes.Add(new Step(room.Cost, location.TryStartExpansion));
        else if (style != PlayStyle.Live && location.NextPrestige is { } renovation)
            wishes.Add(new Step(renovation.Cost, Renovate));
        return wishes;
    }

    /// <summary>The ways to speed up the room that holds the location back.</summary>
    public IEnumerable<Step> Investments() => !location.IsUnlocked ? [] : Bottleneck switch
    {
        ManagerRoles.StockRoom => RoomLevels(
            "processing", location.ProcessingRoom, level => location.ProcessingRoom.AtLevel(level).CartIncomePerSecond),
        ManagerRoles.Dispensary => RoomLevels(
            "dispensary", location.Dispensary, level => location.Dispensary.AtLevel(level).ProfitPerSecond),
        _ => location.AssignedPlots.SelectMany(PlotLevels).Concat(NewPlot()),
    };

    /// <summary>The next level, for its own gain and as the first on the way to the next milestone.</summary>
    private IEnumerable<Step> RoomLevels(string name, StateWithLevelMilestones room, Func<int, double> rateAt)
    {
        if (room.NextLevelMilestone is not { } milestone)
            return [];

        return new[] { room.Level + 1, milestone.Level }.Select(level => new Step(
            room.GetUpgradeCost(),
            room.GetUpgradeCostToLevel(level),
            Profit(rateAt(level) - rateAt(room.Level)),
            () => Upgrade(room, name)));
    }

    private IEnumerable<Step> PlotLevels(PlotState plot)
    {
        if (plot.NextLevelMilestone is not { } milestone)
            return [];

        return new[] { plot.Level + 1, milestone.Level }.Select(level => new Step(
            plot.GetNextLevelUpgradePrice(),
            plot.GetUpgradePriceForNextLevels(level - plot.Level),
            Profit(Output(plot, level) - Output(plot, plot.Level)),
            () => Upgrade(plot)));
    }

    /// <summary>A new table is judged by what it yields at its first milestone.</summary>
    private IEnumerable<Step> NewPlot()
    {
        if (!HasFreePlot || BestStrainWithSeeds is not { } strain)
            yield break;

        PlotState plot = location.FindOrCreatePlot(location.AssignedPlotCount + 1);
        plot.StrainKey = strain.Key;
        double output = Output(plot, plot.NextLevelMilestone?.Level ?? 1);
        plot.StrainKey = null;

        double price = plot.PlotSetting?.UnlockCost ?? 0;
        yield return new Step(price, price + plot.GetNextMilestoneUpgradePrice(), Profit(output), () =>
        {
            if (!plot.TryPlant(strain.StrainSetting!))
                return false;
            GrowRoom?.FindPlot(plot.Index)?.Refresh();
            Note($"table {plot.Index}", isLandmark: plot.Index == 2);
            return true;
        });
    }

    private IEnumerable<Step> Hires() =>
        from manager in Design.FindManagersForCountry(location.CountryId)
        where manager.StartLevel > 0 && !location.Managers.Exists(slot => slot.ManagerKey == manager.Key)
        select new Step(manager.CostAtLocation(location.LocationId), () =>
        {
            if (!location.FindOrCreateManager(manager).TryPurchase())
                return false;
            Note($"{manager.Name} hired");
            return true;
        });

    private double Output(PlotState plot, int level) =>
        GameStateQuery.Instance.GetPlotBaseProductionStats(location, plot.Index, level, "") is { Duration: > 0 } stats
            ? stats.Profit / stats.Duration
            : 0;

    private double Profit(double rate) => rate * location.PrestigeProfitMultiplier;

    private Step Paid(double price, Action take) => new(price, () =>
    {
        if (!location.CountryState.DeductCash(price))
            return false;
        take();
        return true;
    });

    private bool Upgrade(PlotState plot) => plot.TryBuyLevels(1, milestone =>
    {
        GrowRoom?.FindPlot(plot.Index)?.AddWorkers();
        Note($"table {plot.Index} level {milestone.Level}");
    });

    private bool Upgrade(StateWithLevelMilestones room, string name)
    {
        if (!room.TryBuyLevels(1))
            return false;
        if (room.CurrentLevelMilestone is not null)
            Note($"{name} level {room.Level}");
        return true;
    }

    private bool Unlock()
    {
        if (!location.TryUnlock())
            return false;
        Note("unlocked", isLandmark: true);
        return true;
    }

    private bool OpenRoom()
    {
        if (location.FinishExpansion() is not { } room)
            return false;
        GrowRoom?.AddPlotGroupFromPurchase(room);
        Note($"room {location.ExpansionsAdded + 1}", isLandmark: true);
        return true;
    }

    private bool Renovate()
    {
        double incomeBefore = location.CountryState.ProfitPerSecond;
        if (!location.TryRenovate())
            return false;
        diary.Note($"location {location.LocationId}: renovation {location.PrestigeCount}", incomeBefore, isLandmark: true);
        StartedOverAt = diary.Now;
        return true;
    }

    private void Note(string what, bool isLandmark = false) =>
        diary.Note($"location {location.LocationId}: {what}", location.CountryState.ProfitPerSecond, isLandmark);
}
