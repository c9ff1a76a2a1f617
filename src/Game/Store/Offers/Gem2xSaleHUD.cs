namespace Greenstack.Game;

/// <summary>The icon of a running sale, which leads to the gem packs.</summary>
public sealed class Gem2xSaleHUD : BaseOfferHUD
{
    /// <summary>New players first learn what gems are for.</summary>
    public override bool ShouldShow => GameState.HasCompletedIntroTutorial && PurchaseQuery.ActiveSale is not null;

    public void OnClicked(OfferIcon preset) => StoreDoor.Open(PopupStoreGoToSelection.Gems);

    protected override OfferIcon CreateIcon(OfferIconController icons)
    {
        OfferIcon icon = icons.CreateOfferIcon(AssetManager.FindSprite("icons/offer-gems"), OnClicked, OfferRank.Sale);
        icon.TimeLeft = static () => PurchaseQuery.ActiveSale?.TimeRemaining ?? 0;
        return icon.Named("SaleOffer");
    }
}
