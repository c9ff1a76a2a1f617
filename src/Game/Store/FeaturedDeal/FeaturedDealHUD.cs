namespace Greenstack.Game;

/// <summary>The icon of the featured deal. It stays away for a while after any package has been bought.</summary>
public sealed class FeaturedDealHUD : BaseOfferHUD
{
    public override bool ShouldShow => HasShowDelayPassed && Deals.AdvertisedPackage is not null
        && TimeManager.Time - PurchaseQuery.LastDealPurchaseTimestamp >= DefaultSettings.DealHUDPurchaseCooldown;

    private static FeaturedDealManager Deals => FeaturedDealManager.Instance;

    public void OnClicked(OfferIcon icon) => PopupPackageDeal.Open(Deals.FeaturedStorePackage, "HUD");

    protected override OfferIcon CreateIcon(OfferIconController icons)
    {
        OfferIcon icon = icons.CreateOfferIcon(AssetManager.FindSprite("icons/offer-starter"), OnClicked);
        icon.TimeLeft = static () => Deals.TimeLeft;
        return icon.Named("FeaturedOffer");
    }
}
