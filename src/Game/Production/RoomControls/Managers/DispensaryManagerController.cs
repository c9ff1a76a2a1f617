/*
 * Supplies RoomManagerController with the dispensary's role and manager slot; the base class does
 * everything else.
 */
namespace Greenstack.Game;

/// <summary>The banner of the dispensary.</summary>
public sealed class DispensaryManagerController()
    : RoomManagerController(eLevelToManage.DispensaryManagerLevel, ManagerRoles.Dispensary)
{
    public override ManagerLocationState? GetAssignedManager() => LocationState.Dispensary.Manager;
}
