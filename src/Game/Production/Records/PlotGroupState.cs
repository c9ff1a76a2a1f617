/*
 * Adds only a group id and a manager slot to its base; the rest is derived on each read from the
 * group's design row and the location's plots. An id without a row gives null, 0 or an empty list.
 */
namespace Greenstack.Game;

/// <summary>The player's record of a run of plots that share one manager.</summary>
public sealed class PlotGroupState : BaseNonComponent
{
    public string PlotGroupId = "";

    /// <summary>The slot of the group's manager; 0 or less means nobody.</summary>
    public int ManagerId;

    public PlotGroupSetting? Setting => GameSettingsManager.FindPlotGroup(PlotGroupId);

    public override GrowLocationState? LocationState =>
        Setting is { } row ? GameState.FindOrCreateLocationState(row.LocationId) : null;

    public bool HasAssignedManager => ManagerId > 0;

    public ManagerLocationState? Manager => HasAssignedManager ? LocationState?.FindManager(ManagerId) : null;

    public bool IsAutomated => true;

    public int RoomNumber => Setting?.RoomNumber ?? 0;

    /// <summary>A new list of the group's plots, by index.</summary>
    public List<PlotState> Plots => Setting is { } row && LocationState is { } location
        ? [.. Enumerable.Range(row.Index, row.PlotCount).Select(location.FindOrCreatePlot)]
        : [];

    /// <summary>The group's planted plots.</summary>
    public Filtered<PlotState> ActivePlots => new((IReadOnlyList<PlotState>?)LocationState?.Plots ?? [], IsPlantedHere);

    public double ProductionPerSecond => SumOverPlots(static plot => plot.ProfitPerSecond);

    public double BaseProductionPerSecond => SumOverPlots(static plot => plot.BaseProfitPerSecond);

    /// <summary>
    /// Needed because the location's list can hold plots of other groups. The delegate is made once
    /// but reads Setting on each call, so it follows a changed PlotGroupId.
    /// </summary>
    private Func<PlotState, bool> IsPlantedHere => field ??= plot => plot.IsAssigned && Setting?.Holds(plot.Index) == true;

    /// <summary>
    /// Keeps PlotGroupId, without which the record could not find its row.
    /// </summary>
    public void LoadDefaults() => ManagerId = 0;

    /// <summary>
    /// With Index 5 and PlotCount 3 this adds the rates of plots 5, 6 and 7; an unplanted plot adds
    /// 0.
    /// </summary>
    private double SumOverPlots(Func<PlotState, double> rate)
    {
        if (Setting is not { } row || LocationState is not { } location)
            return 0;
        double sum = 0;
        for (int i = 0; i < row.PlotCount; i++)
            sum += rate(location.FindOrCreatePlot(row.Index + i));
        return sum;
    }
}
