namespace Greenstack.Game;

/// <summary>The featured deal at the top of the store. If there is none, the list moves up.</summary>
public sealed class FeaturedDealCard : OfferBanner
{
    private readonly PackageDealSummaryUI summary = new();

    public FeaturedDealCard()
        : base(188, 346)
    {
        Clicked += MoreInfoClicked;
        var look = new TextButton(Tone.Green, "store-take-a-look") { BlocksRays = false };
        this.ShownWhen(static () => FeaturedDealManager.Instance.FeaturedStorePackage is not null).Holding(
            new UILocSheet("store-special-deal", TitleStyle) { Align = TextAlign.Left }.At(24, 20, 226, 38),
            summary.Timer.At(28, 68),
            look.At(26, 108, 178, 54),
            summary.Goods.CenterAt(328, 94),
            summary.Seal.CenterAt(466, 34));
    }

    public void MoreInfoClicked() => PopupPackageDeal.Open(summary.Package, "Store");
}
