/*
 * Opens a permanent offer directly, and the test purchase by starting to buy a product.
 */
namespace Greenstack.Tests;

public sealed partial class EveryScreenTests
{
    private static ScreenNotes StoreScreens => new()
    {
        [nameof(PopupPermanentOffer)] = _ =>
            PopupController.Required.Create<PopupPermanentOffer>()
                .ShowOffer(GameSettingsManager.Instance.Settings.PermanentOffers[0], "HUD"),
        [nameof(PopupTestPurchase)] = _ => IAPManager.Instance.BuyProductID("gems-6", null, null),
    };
}
