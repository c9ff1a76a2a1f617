namespace Greenstack.Tests;

public sealed partial class EveryScreenTests
{
    private static ScreenNotes CollectionScreens => new()
    {
        [nameof(PopupStrainDetails)] = _ => PopupController.Required.Create<PopupStrainDetails>().SetItem(Strain("cottontuft")),
        [nameof(PopupStrainInfo)] = _ => PopupStrainInfo.ShowFor(Strain("phoenixplume")),
        [nameof(PopupStrainUnlocked)] = _ => PopupStrainUnlocked.ShowFor(Strain("cottontuft")),
        [nameof(PopupStrainUpgraded)] = _ => PopupController.Required.Get<PopupStrainUpgraded>().ShowForStrain(Strain("rose")),
    };
}
