/*
 * Ties RoomUpgradeButton to the dispensary: its role and icon, the state whose milestones are
 * shown, and the screen a tap opens.
 */
namespace Greenstack.Game;

/// <summary>The dispensary's level button.</summary>
public sealed class DispensaryUpgradeButton()
    : RoomUpgradeButton(eLevelToManage.DispensaryLevel, ManagerRoles.Dispensary, "icons/register")
{
    protected override StateWithLevelMilestones Room => LocationState.Dispensary;

    protected override void OpenScreen(PopupController popups) => popups.Create<PopupDispensaryDetails>();
}
