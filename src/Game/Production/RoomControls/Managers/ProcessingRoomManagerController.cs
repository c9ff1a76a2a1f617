/*
 * Supplies RoomManagerController with the processing room's manager slot, under the role
 * StockRoom; the base class does everything else.
 */
namespace Greenstack.Game;

/// <summary>The banner of the processing room.</summary>
public sealed class ProcessingRoomManagerController()
    : RoomManagerController(eLevelToManage.MagicManagerLevel, ManagerRoles.StockRoom)
{
    public override ManagerLocationState? GetAssignedManager() => LocationState.ProcessingRoom.Manager;
}
