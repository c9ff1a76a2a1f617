namespace Greenstack.Game;

/// <summary>What the running ability of a plot group's manager does to the production of its plots.</summary>
internal readonly record struct GroupBoosts(float Profit, float SuperBuds, float Duration, int ExtraWorkers)
{
    public static GroupBoosts None => new(1, 1, 1, 0);

    public static GroupBoosts Of(GrowLocationState location, PlotSetting plot, PlotGroupSetting group) =>
        ManagerBoostQuery.ActiveGroupBoosts(location, group.PlotGroupId).Length == 0 ? None : new GroupBoosts(
            ManagerBoostQuery.ActivePlotProfitMultiplier(location, plot.Key),
            ManagerBoostQuery.ActiveSuperBudsMultiplier(location, plot.Key),
            ManagerBoostQuery.ActivePlotDurationMultiplier(location, plot.Key),
            ManagerBoostQuery.ActiveExtraWorkerCount(location, group.PlotGroupId));
}
