namespace Greenstack.Game;

/// <summary>The design row of a run of plots (a "room" to the player) and of the expansion that adds it.</summary>
public sealed class PlotGroupSetting : BaseNonComponent
{
    public const int PlotsPerRoom = 5;

    public string PlotGroupId = "";

    /// <summary>The index of the group's first plot.</summary>
    public int Index;

    public string LocationId = "";
    public double Cost;

    /// <summary>Seconds that the expansion takes.</summary>
    public int TimeCost;

    public int PlotCount;

    /// <summary>The location that must be unlocked before the expansion is for sale.</summary>
    public string LocationUnlockReq = "";

    /// <summary>The renovation level, counted from 1, which that location must have reached.</summary>
    public int RenoUnlockReq;

    public int RoomNumber => RoomsFor(Index);

    /// <summary>How many rooms that many plots need.</summary>
    public static int RoomsFor(int plotCount) => (plotCount + PlotsPerRoom - 1) / PlotsPerRoom;

    /// <summary>The same room in another location, which needs no other to be built.</summary>
    internal PlotGroupSetting CopyFor(string locationId)
    {
        var copy = (PlotGroupSetting)MemberwiseClone();
        copy.PlotGroupId = $"{locationId}-g{RoomNumber}";
        copy.LocationId = copy.LocationUnlockReq = locationId;
        return copy;
    }

    public bool Holds(int plotIndex) => Index <= plotIndex && plotIndex < Index + PlotCount;
}
