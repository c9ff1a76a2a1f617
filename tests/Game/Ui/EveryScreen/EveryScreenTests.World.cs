/*
 * Prepares the map, country, shop and trophy screens. PopupLocationLoading gets no opener, so it
 * is created by name, and Escape must leave it open.
 */
namespace Greenstack.Tests;

public sealed partial class EveryScreenTests
{
    private static ScreenNotes WorldScreens => new()
    {
        [nameof(PopupCountryDetails)] = game =>
        {
            // Planting everything comes first, so the popup is created over a location in full
            // use.
            game.State.CurrentLocationState.PlantAllSeeds();
            PopupController.Required.Create<PopupCountryDetails>()
                .ShowCountryUnlockPopup(GameSettingsManager.Instance.FindCountry("4")!);
        },
        [nameof(PopupEventTrophyRoom)] = TrophyRoomTests.FillAndOpen,
        [nameof(PopupMapDetails)] = game =>
        {
            game.State.CurrentLocationState.PlantAllSeeds();
            PopupController.Required.Create<PopupMapDetails>().Show("7");
        },
        [nameof(PopupPrestige)] = game => PopupPrestige.ShowFor(game.State.Unlocked("7").LocationId),
        [nameof(PopupRenovatedShop)] = _ => PopupController.Required.Create<PopupRenovatedShop>().SetPopup("7"),
        Unclosable = [nameof(PopupLocationLoading)],
    };
}
