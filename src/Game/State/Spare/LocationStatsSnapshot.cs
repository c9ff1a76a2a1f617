/*
 * Copies one location's levels, rates and waiting times into plain fields, which
 * PlayerStatsSnapshot turns into columns by reflection. Renaming a field therefore renames its
 * column, and moving one moves the column for each location in the export.
 */
namespace Greenstack.Game;

/// <summary>One location's part of a <see cref="PlayerStatsSnapshot"/>. The fields stand in the order of the export.</summary>
public sealed class LocationStatsSnapshot
{
    /// <summary>
    /// Serves as the prefix of this location's column names, so ToDictionary leaves it out as a
    /// column of its own.
    /// </summary>
    public string LocationId = "";
    public int IsUnlocked;
    public int PrestigeLevel;
    public int DispensaryLevel;
    public int BottlingLevel;
    public int GrowRooms;
    public int RowsPlanted;
    public string Bottleneck = "";
    public string? PreviousBottleneck;
    public double DispensaryPPS;
    public double BottlingPPS;
    public double GrowRoomPPS;
    public double TimeToNextRow;
    public double TimeToNextDispensaryMilestone;
    public double TimeUntilNextBottlingMilestone;
    public double TimeSinceBottleneckSwitch;

    /// <summary>
    /// Takes the values as they stand at the call and keeps no link to the location. GrowRooms
    /// counts the first room too: no expansions give 1, two give 3.
    /// </summary>
    public static LocationStatsSnapshot FromLocationState(GrowLocationState location) => new()
    {
        LocationId = location.LocationId,
        IsUnlocked = location.IsUnlocked ? 1 : 0,
        PrestigeLevel = location.PrestigeCount,
        DispensaryLevel = location.Dispensary.Level,
        BottlingLevel = location.ProcessingRoom.Level,
        GrowRooms = location.ExpansionsAdded + 1,
        RowsPlanted = GameStateQuery.Instance.LocationAssignedPlotCount(location),
        Bottleneck = location.RoleCausingBottleneck.ToString(),
        DispensaryPPS = location.Dispensary.ProfitPerSecond,
        BottlingPPS = location.ProcessingRoom.CartIncomePerSecond,
        GrowRoomPPS = location.GrowRoom.ProductionPerSecond,
        TimeToNextRow = TimeToEarnQuery.TimeToNextRow(location),
        TimeToNextDispensaryMilestone = TimeToEarnQuery.TimeToNextMilestone(location.Dispensary),
        TimeUntilNextBottlingMilestone = TimeToEarnQuery.TimeToNextMilestone(location.ProcessingRoom),
    };
}
