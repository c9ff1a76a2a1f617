namespace Greenstack.Game;

/// <summary>The banner on the header of a grow room.</summary>
public sealed class GrowRoomManagerController(PlotGroupComponent plotGroup)
    : RoomManagerController(eLevelToManage.ProductionManagerLevel, ManagerRoles.GrowRoom)
{
    public override bool ShowHireManager => base.ShowHireManager && !plotGroup.State.ActivePlots.IsEmpty;

    public override ManagerLocationState? GetAssignedManager() => plotGroup.State.Manager;
}
