namespace Greenstack.Game;

/// <summary>The banner of a gem sale, with its countdown. It shows while a sale doubles the packs.</summary>
public sealed class StoreGem2xOfferListItem : OfferBanner
{
    public StoreGem2xOfferListItem()
        : base(138, 96)
    {
        CatchesPointer = false;
        var timer = new CountdownLabel(static () => PurchaseQuery.DoublingSale?.TimeRemaining ?? 0) { ReadableParts = 3 };
        var seal = new ValueSeal();
        seal.Caption.text = "<size=32>2x</size>";
        this.ShownWhen(static () => PurchaseQuery.DoublingSale is not null).Holding(
            new Icon("goods/gems-5", 128).CenterAt(96, 64),
            new UILocSheet("store-gem-sale", TitleStyle) { Align = TextAlign.Left }.At(186, 26, 212, 40),
            new Pill(timer, look: Pill.Timer).Wide(136).At(190, 76),
            seal.CenterAt(450, 67));
    }
}
