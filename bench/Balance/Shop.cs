namespace Greenstack.Balance;

/// <summary>One location as the headless player sees it: what cash can buy there, and what buying it does.</summary>
internal sealed class Shop(GrowLocationState location, Diary diary)
{
    /// <summary>Each table yields five times the one before, so only the last few are worth an investment.</summary>
    private const int TablesThatMatter = 6;

    /// <summary>
    /// A table that costs no more than this share of the cash will soon be outgrown, and gets the weakest strain.
    /// </summary>
    private const double PassingShare = 0.002;

    public GrowLocationState Location => location;

    /// <summary>Leaves out abilities, which end before an investment pays off.</summary>
    public ManagerRoles Bottleneck => RoomRates.BaseOf(location).Bottleneck;

    /// <summary>The scene that has to follow the records; null unless the game is live.</summary>
    private static GrowRoomController? GrowRoom => GameScene.Instance?.GrowRoom;

    /// <summary>It belongs to an event whose last goal asks for everything at its highest level.</summary>
    private bool MustBeFinished => LiveState.Required.FindEventState(location.LocationId)?.Rewards is { } goals
        && Array.Exists(goals, goal => goal.GoalType == EventObjectiveGoalTypes.AllMax);

    private double Cash => location.CountryState.Cash;

    private PlotState? FreePlot => location.IsUnlocked ? location.FindBuiltPlot((plot, _) => !plot.IsAssigned) : null;

    /// <summary>Something that is bought for its own sake and brings no profit at once.</summary>
    public Step? Wish(bool mayRenovate)
    {
        if (!location.IsUnlocked)
            return new Step(location.LocationSetting?.UnlockCost ?? 0, Unlock) { Seconds = Effort.Screen };
        if (location.HasStartedExpansion)
            return location.IsExpansionReady ? Here(new Step(0, OpenRoom)) : null;
        if (location is { IsExpansionAvailable: true, IsExpansionRenovationBlocked: false, NextPlotGroupSetting: { } room })
            return Here(new Step(room.Cost, location.TryStartExpansion));

        if (MustBeFinished && location.PrestigeCount > 0)
            return CheapestMilestone(double.MaxValue) ?? CheapestRoomMilestone();
        if (!mayRenovate || location.NextPrestige is not { } renovation)
            return null;

        // Players who can pay for a renovation don't put it off for the last tables, which cost next to nothing by then.
        return NewPlot().FirstOrDefault() is { } table
            ? table with { Price = renovation.Cost }
            : Here(new Step(renovation.Cost, Renovate) { Seconds = Effort.Journey });
    }

    /// <summary>The ways to speed up the room that holds the location back.</summary>
    public IEnumerable<Step> Investments() => !location.IsUnlocked ? [] : Bottleneck switch
    {
        ManagerRoles.StockRoom => RoomLevels(
            "processing", location.ProcessingRoom, level => location.ProcessingRoom.AtLevel(level).BaseCartIncomePerSecond),
        ManagerRoles.Dispensary => RoomLevels(
            "dispensary", location.Dispensary, level => location.Dispensary.AtLevel(level).BaseProfitPerSecond),
        _ => location.AssignedPlots.TakeLast(TablesThatMatter).SelectMany(PlotLevels).Concat(NewPlot()),
    };

    /// <summary>
    /// A new table, or else the cheapest milestone, which is worth having for its Elixir and points,
    /// if it is within the budget.
    /// </summary>
    public Step? Bargain(double budget) => NewPlot().FirstOrDefault(table => table.Price <= budget) ?? CheapestMilestone(budget);

    /// <summary>The cash would do for a new table, but there is nothing to plant.</summary>
    public bool LacksSeeds() =>
        FreePlot?.PlotSetting?.UnlockCost <= Cash && StrainStateQuery.Instance.TotalSeedsAvailable == 0;

    /// <summary>
    /// What the buttons offer: one level, as many as the cash pays for, and the milestone, even if it must be saved up for.
    /// </summary>
    private static IEnumerable<int> LevelCounts(int affordable, int toMilestone) =>
        new[] { 1, Math.Clamp(affordable, 1, toMilestone), toMilestone }.Distinct();

    private Step? CheapestMilestone(double budget) =>
        location.AssignedPlots.MinBy(plot => plot.GetNextMilestoneUpgradePrice()) is { NextLevelMilestone: { } next } cheapest
        && cheapest.GetNextMilestoneUpgradePrice() is var price && price <= budget
            ? new Step(price, () => Upgrade(cheapest, next.Level - cheapest.Level))
            : null;

    private Step? CheapestRoomMilestone() => new[]
    {
        RoomMilestone("processing", location.ProcessingRoom),
        RoomMilestone("dispensary", location.Dispensary),
    }.OfType<Step>().MinBy(step => step.Price);

    private Step? RoomMilestone(string name, StateWithLevelMilestones room) => room.MaxLevelReached
        ? null
        : Here(new Step(room.GetNextMilestoneUpgradePrice(), () => Upgrade(room, room.LevelsToNextMilestone, name)));

    private IEnumerable<Step> RoomLevels(string name, StateWithLevelMilestones room, Func<int, double> rateAt)
    {
        if (room.MaxLevelReached)
            return [];

        double rate = rateAt(room.Level);
        return from count in LevelCounts(room.CountAffordableLevels(), room.LevelsToNextMilestone)
               let level = room.Level + count
               let step = Levels(room.GetUpgradeCostToLevel(level), rateAt(level) - rate, () => Upgrade(room, count, name))
               select step with { Seconds = Effort.RoomTap };
    }

    private IEnumerable<Step> PlotLevels(PlotState plot)
    {
        if (plot.NextLevelMilestone is not { } milestone)
            return [];

        double output = Output(plot, plot.Level);
        return LevelCounts(plot.CountUpgradesCanAfford(), milestone.Level - plot.Level).Select(count => Levels(
            plot.GetUpgradePriceForNextLevels(count), Output(plot, plot.Level + count) - output, () => Upgrade(plot, count)));
    }

    private Step Levels(double price, double gain, Func<bool> tryTake) =>
        Here(new Step(price, price, gain * location.PrestigeProfitMultiplier, tryTake));

    /// <summary>A new table is judged by what it yields at its first milestone.</summary>
    private IEnumerable<Step> NewPlot()
    {
        if (FreePlot is not { PlotSetting.UnlockCost: var price } plot
            || StrainStateQuery.Instance.UnlockedStrainsWithSeeds is not [_, ..] strains)
            return [];

        StrainState best = strains.MaxBy(strain => strain.BaseProductionPPS)!;

        // The game can only calculate with planted tables, so this one is given the strain for a moment.
        plot.StrainKey = best.Key;
        double output = Output(plot, plot.NextLevelMilestone?.Level ?? 1);
        plot.StrainKey = null;

        StrainState sown = price < Cash * PassingShare ? strains.MinBy(strain => strain.BaseProductionPPS)! : best;
        Step step = Levels(price + plot.GetNextMilestoneUpgradePrice(), output, () => Plant(plot, sown));
        return [step with { Price = price, Seconds = Effort.Screen }];
    }

    private double Output(PlotState plot, int level) =>
        GameStateQuery.Instance.GetPlotBaseProductionStats(location, plot.Index, level) is { Duration: > 0 } stats
            ? stats.Profit / stats.Duration
            : 0;

    private Step Here(Step step) => step with { LocationId = location.LocationId };

    private bool Plant(PlotState plot, StrainState strain)
    {
        if (!plot.TryPlant(strain.StrainSetting!))
            return false;
        GrowRoom?.FindPlot(plot.Index)?.Refresh();
        if (!location.IsEventLocation)
            diary.Shortages[Supply.Seeds].End();
        Note($"table {plot.Index}", Novelty.Advance);
        return true;
    }

    private bool Upgrade(PlotState plot, int count) => plot.TryBuyLevels(count, milestone =>
    {
        GrowRoom?.FindPlot(plot.Index)?.AddWorkers();
        Note($"table {plot.Index} level {milestone.Level}");
    });

    private bool Upgrade(StateWithLevelMilestones room, int count, string name)
    {
        if (!room.TryBuyLevels(count))
            return false;
        if (room.CurrentLevelMilestone is not null)
            Note($"{name} level {room.Level}");
        return true;
    }

    private bool Unlock()
    {
        if (!location.TryUnlock())
            return false;
        Note("unlocked", Novelty.Landmark);
        return true;
    }

    private bool OpenRoom()
    {
        if (location.FinishExpansion() is not { } room)
            return false;
        GrowRoom?.AddPlotGroupFromPurchase(room);
        Note($"room {location.ExpansionsAdded + 1}", Novelty.Landmark);
        return true;
    }

    private bool Renovate()
    {
        if (!location.TryRenovate())
            return false;
        Note($"renovation {location.PrestigeCount}", Novelty.Landmark | Novelty.Advance);
        return true;
    }

    private void Note(string what, Novelty kind = Novelty.Trifle)
    {
        if (!location.IsEventLocation)
            diary.Note($"location {location.LocationId}: {what}", kind);
    }
}
