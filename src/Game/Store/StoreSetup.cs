namespace Greenstack.Game;

/// <summary>Purchases, deals and offers.</summary>
public sealed class StoreSetup : FeatureSetup
{
    public override Component[] Managers() =>
    [
        new IAPVerifyController(),
        new AdjustController(),
        new IAPManager(),
        new DailyDealManager(),
        new EventOfferManager(),
    ];

    public override void AddToHud(HUDController hud)
    {
        hud.StoreButton.With(new ButtonShowStore());
        hud.AddCoins.With(new ButtonShowStore(PopupStoreGoToSelection.Coins));
        hud.AddElixir.With(new ButtonShowStore(PopupStoreGoToSelection.Elixir));
        hud.AddGems.With(new ButtonShowStore(PopupStoreGoToSelection.Gems));
        hud.Owner.AddChildWith(new StoreButtonController(hud.StoreButton));
        hud.Offers.With(new OfferIconController(hud.Offers)).With(new Gem2xSaleHUD());
    }

    public override void AddToPlayScene(SceneObject scene)
    {
        scene.AddChildWith(new PurchaseSummaryManager());
        World.Provide<IPurchaseSheet>(new PopupTestPurchase.Opener());
    }
}
