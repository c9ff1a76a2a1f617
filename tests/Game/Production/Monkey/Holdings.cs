namespace Greenstack.Tests;

/// <summary>What a location owns at one moment, and the price of getting from there to a later one.</summary>
/// <param name="Tables">Their levels as text, so that equal holdings compare as equal.</param>
/// <param name="Hires">The keys of the managers who are paid for, also as text.</param>
public sealed record Holdings(
    string LocationId, int Renovations, int Rooms, int Processing, int Dispensary, string Tables, string Hires)
{
    private LocationGameSettings Design => GameSettingsManager.Instance.FindLocation(LocationId)!;

    public static Holdings Of(GrowLocationState location) => new(
        location.LocationId,
        location.PrestigeCount,
        1 + location.ExpansionsAdded + (location.HasStartedExpansion ? 1 : 0),
        location.ProcessingRoom.Level,
        location.Dispensary.Level,
        string.Join(' ', location.AssignedPlots.OrderBy(plot => plot.Index).Select(plot => plot.Level)),
        string.Join(' ', location.Managers.Where(slot => slot.HasPurchased).Select(slot => slot.ManagerKey)));

    /// <summary>The list price of everything that <paramref name="later"/> has in addition.</summary>
    public IEnumerable<double> PricesUpTo(Holdings later) =>
        Design.PlotGroups[Rooms..later.Rooms].Select(room => room.Cost)
            .Concat(RoomPrices("bottlingLevel_", Processing, later.Processing))
            .Concat(RoomPrices("dispensaryLevel_", Dispensary, later.Dispensary))
            .Concat(GameSettingsManager.Instance.Settings.Managers
                .Where(manager => later.Hires.Contains(manager.Key) && !Hires.Contains(manager.Key))
                .Select(manager => manager.CostAtLocation(LocationId)))
            .Concat(Design.Plots.SelectMany(table => Steps(LevelOf(table.Index), later.LevelOf(table.Index)).Select(
                level => level == 1 ? table.UnlockCost : table.InitialPrice * Math.Pow(table.PriceMultipler, level - 2))));

    public int TableMilestonesUpTo(Holdings later) => Design.Plots
        .SelectMany(table => Steps(LevelOf(table.Index), later.LevelOf(table.Index)))
        .Count(level => Design.PlotMilestones.Any(milestone => milestone.Level == level));

    private static IEnumerable<int> Steps(int from, int to) => Enumerable.Range(from + 1, to - from);

    private IEnumerable<double> RoomPrices(string curve, int from, int to) =>
        Steps(from, to).Select(level => CurveValue.Eval(curve + LocationId, level, double.NaN));

    /// <summary>0 for a table that isn't bought.</summary>
    private int LevelOf(int table) =>
        Tables.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).ElementAtOrDefault(table - 1);
}
