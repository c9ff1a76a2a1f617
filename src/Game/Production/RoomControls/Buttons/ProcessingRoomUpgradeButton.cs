/*
 * Ties RoomUpgradeButton to the processing room, which goes by MagicLevel and StockRoom in the
 * enums, and to its details screen.
 */
namespace Greenstack.Game;

/// <summary>The processing room's level button.</summary>
public sealed class ProcessingRoomUpgradeButton()
    : RoomUpgradeButton(eLevelToManage.MagicLevel, ManagerRoles.StockRoom, "icons/bottle")
{
    protected override StateWithLevelMilestones Room => LocationState.ProcessingRoom;

    protected override void OpenScreen(PopupController popups) => popups.Create<PopupProcessingRoomDetails>();
}
