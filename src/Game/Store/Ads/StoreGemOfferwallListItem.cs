/*
 * Builds a fixed row of an icon, two texts and a button, and shows it only while its condition
 * holds; the button goes through a static handler, so other code can open the offerwall under the
 * same placement.
 */
namespace Greenstack.Game;

/// <summary>The row below the gem packs that opens the offerwall. It gives way to a sale.</summary>
public sealed class StoreGemOfferwallListItem : Panel
{
    public StoreGemOfferwallListItem()
    {
        Height = 84;
        Padding = new Edges(14, 0, 12, 5);
        // A condition, not a value fixed at construction, so the row can return once the sale is
        // over.
        VisibleWhen = () => AdManager.Instance.HasOfferwallAvailable && PurchaseQuery.ActiveSale is null;
        AddChild(new Row { Gap = 12 }.Holding(
            new Icon("icons/offerwall", 62),
            new Column { Gap = 3, Align = Alignment.Start, Justify = Alignment.Center }.Flexible().Holding(
                new UILocSheet("store-offerwall-title", TextStyles.Figure),
                new UILocSheet("store-offerwall-text", TextStyles.Small)),
            new TextButton(Tone.Blue, "store-offerwall-earn", Clicked).Sized(142, 54)));
    }

    public static void Clicked() => AdManager.Instance.ShowOfferwall(AdPlacements.StoreGemCard);
}
