/*
 * Plugs the store into the game: it supplies the managers for purchases and deals, ties the HUD's
 * buttons and offer icons to their controllers, and adds the purchase summary and purchase sheet
 * to the play scene. The cheat rows drive the same deal managers by hand.
 */
namespace Greenstack.Game;

/// <summary>Purchases, deals and offers.</summary>
public sealed class StoreSetup : FeatureSetup
{
    public override Component[] Managers() =>
    [
        new AdjustController(),
        new IAPManager(),
        new DailyDealManager(),
        new FeaturedDealManager(),
        new EventOfferManager(),
    ];

    public override void AddToHud(HUDController hud)
    {
        hud.StoreButton.With(new ButtonShowStore());
        // The add buttons each name the section to open, unlike the store button above.
        hud.AddCoins.With(new ButtonShowStore(PopupStoreGoToSelection.Coins));
        hud.AddElixir.With(new ButtonShowStore(PopupStoreGoToSelection.Elixir));
        hud.AddGems.With(new ButtonShowStore(PopupStoreGoToSelection.Gems));
        hud.Owner.AddChildWith(new StoreButtonController(hud.StoreButton));
        hud.Offers.Add(new OfferIconController(hud.Offers));
        hud.Offers.With(new FeaturedDealHUD()).With(new Gem2xSaleHUD()).With(new IAPProfitBoostHUD());
    }

    public override void AddToPlayScene(SceneObject scene)
    {
        scene.AddChildWith(new PurchaseSummaryManager());
        // Registered under the interface, so code that asks for an IPurchaseSheet needn't know
        // this popup.
        World.Provide<IPurchaseSheet>(new PopupTestPurchase.Opener());
    }

    public override Cheat[][] CheatRows() =>
    [
        [
            new("New daily deals", static () => DailyDealManager.Instance.RotateDailyDeals()),
            new("Next package", static () => FeaturedDealManager.Instance.PickNextFeaturedDeal()),
            new("Offer as banner", ShowPermanentOfferAsBanner),
        ],
    ];

    private static void ShowPermanentOfferAsBanner()
    {
        // Cleared even if no banner is active; pressing again flips the alert back.
        LiveState.Required.HasSeenPermanentProfitMult = false;
        if (World.FindActive<IAPProfitBoostHUD>() is { } offer)
            offer.IsAlert = !offer.IsAlert;
    }
}
