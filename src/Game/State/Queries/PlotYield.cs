namespace Greenstack.Game;

/// <summary>
/// The formula for a plot's production at one location. What all plots there share is only read once, because every sale
/// recalculates the plots of all locations.
/// </summary>
/// <param name="boosted">False leaves out managers' abilities and consumable boosts.</param>
internal struct PlotYield(GrowLocationState location, bool boosted)
{
    private readonly GameState player = LiveState.Required;
    private readonly GameSettings design = GameSettingsManager.Instance.Settings;
    private readonly double growth = boosted ? ConsumableBoostManager.Instance.ActiveGrowthMultiplier(location.LocationId) : 1;

    // Neighbouring plots share a group, so the last group's boosts can usually be reused.
    private PlotGroupSetting? lastGroup;
    private GroupBoosts lastBoosts = GroupBoosts.None;

    /// <summary>What all plots of a location produce per second.</summary>
    public static double SumPerSecond(GrowLocationState location, bool boosted)
    {
        var formula = new PlotYield(location, boosted);
        double sum = 0;
        foreach (PlotState plot in location.Plots)
            sum += formula.Of(plot).ProfitPerSecond;
        return sum;
    }

    /// <summary>The production of a planted plot, with its own strain or with another.</summary>
    public PlotProductionInfo Of(PlotState plot, string? strainKeyOverride = null)
    {
        if (!plot.IsAssigned)
            return default;

        string strainKey = string.IsNullOrEmpty(strainKeyOverride) ? plot.StrainKey : strainKeyOverride;
        StrainState? strain = player.FindStrainState(strainKey, location.LocationId);
        if (strain is null && !boosted)
            return default;

        (StrainSetting? strainRow, double strainMultiplier) =
            strain?.YieldIn(design) ?? (GameSettingsManager.Instance.FindStrain(strainKey), 1);
        return strainRow is null ? default : With(plot, strainMultiplier, strainRow.Duration);
    }

    /// <summary>The production of a plot if it grew a strain with these figures.</summary>
    public PlotProductionInfo With(PlotState plot, double strainMultiplier, double strainDuration)
    {
        if (plot.RowsIn(design) is not ({ } row, { } group))
            return default;
        if (boosted && group != lastGroup)
        {
            lastBoosts = GroupBoosts.Of(location, row, group);
            lastGroup = group;
        }

        double durationMultiplier = location.DurationMultiplier * plot.DurationMultiplier * lastBoosts.Duration;
        double profitMultiplier = plot.ProfitMultiplier * strainMultiplier * lastBoosts.Profit * lastBoosts.SuperBuds;
        int workers = plot.ExtraWorkers + lastBoosts.ExtraWorkers + 1;
        return new PlotProductionInfo(
            Profit: row.InitialProfit * profitMultiplier * plot.Level * workers * growth,
            ProfitMultiplier: profitMultiplier,
            Duration: design.Defaults.WalkTimeBetweenPlants + durationMultiplier * strainDuration,
            DurationMultiplier: durationMultiplier,
            ConveyorSpeed: design.Defaults.GrowTableConveyorSpeed * plot.ConveyorSpeedMultiplier,
            Budtenders: workers);
    }
}
