/*
 * Prepares the screens about managers and strains, mostly by passing them a setting found by its
 * key. PopupManagers also needs state: two managers are hired and put into different conditions
 * before the list is created.
 */
namespace Greenstack.Tests;

public sealed partial class EveryScreenTests
{
    private static ScreenNotes CollectionScreens => new()
    {
        [nameof(PopupManagerDetails)] = _ => PopupManagerDetails.ShowIfUnlocked(Manager("manager-09")),
        [nameof(PopupManagers)] = game =>
        {
            GrowLocationState home = game.State.CurrentLocationState;
            // One manager is resting and the other has its boost running, so the list has both
            // conditions to lay out.
            home.Hire("manager-04").StartCooldown();
            home.Hire("manager-02").ActivateBoost();
            PopupController.Required.Create<PopupManagers>()
                .ShowForRole(ManagerRoles.GrowRoom, home.BuiltPlotGroups[0].PlotGroupId);
        },
        [nameof(PopupManagerUpgrade)] = game => PopupController.Required.Get<PopupManagerUpgrade>().ShowForManager(
            Manager("manager-09"),
            AbilityChange.OfNextLevel(Manager("manager-09"), game.State.FindOrCreateManagerState("manager-09"))),
        [nameof(PopupStrainDetails)] = _ => PopupController.Required.Create<PopupStrainDetails>().SetItem(Strain("cottontuft")),
        [nameof(PopupStrainInfo)] = _ => PopupStrainInfo.ShowFor(Strain("phoenixplume")),
        [nameof(PopupStrainUnlocked)] = _ => PopupStrainUnlocked.ShowFor(Strain("cottontuft")),
        [nameof(PopupStrainUpgraded)] = _ => PopupController.Required.Get<PopupStrainUpgraded>().ShowForStrain(Strain("rose")),
    };

    /// <summary>
    /// The key must exist in the settings: the null check is waived here, so a wrong key shows up
    /// later, where the manager is used.
    /// </summary>
    private static ManagerSetting Manager(string key) => GameSettingsManager.Instance.FindManager(key)!;
}
