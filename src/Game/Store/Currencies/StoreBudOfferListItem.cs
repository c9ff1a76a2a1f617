/*
 * Sells a pack of Elixir for gems from one store tile. The list calls Show to bind an offer, and
 * from then on the price button reads Offer each time it asks for the cost. A tap opens a
 * confirmation popup, and only its callback reaches Buy, which either announces the goods or leads
 * to the offer of gems.
 */
namespace Greenstack.Game;

/// <summary>Elixir for gems, which asks before it charges.</summary>
public sealed class StoreBudOfferListItem : StoreTile
{
    private const string TitleID = "popup-title-confirm-purchase-currency";
    private const string CurrencyID = "label-elixir";
    private const string AmountID = "label-elixirCount-wData";

    private readonly Icon picture = new Icon(null, 106).CenterAt(Middle, 58);
    private readonly UILabel amount = new(TextStyles.Outlined(23, Palette.Hex(0x5a2a9e), 4.6f));
    private readonly Ribbon held = Ribbon.Free(null);

    public StoreBudOfferListItem()
    {
        Clicked += ConfirmBudOfferClicked;
        this.Holding(picture, amount.Sized(150, 28).CenterAt(Middle, 116), held);
        Foot(new GemButton(() => Offer?.GemCost ?? 0) { TextSize = 19, Format = static gems => $"{gems}" });
    }

    public StoreBudOfferSetting? Offer { get; private set; }

    public void Show(StoreBudOfferSetting offer)
    {
        Offer = offer;
        Name = offer.Key;
        picture.Sprite = AssetManager.Required.FindSprite(offer.Icon);
        amount.text = $"{offer.Buds}";
        // Counts the items stored under the offer's own key; the ribbon shows only while that
        // count is above zero.
        int count = InventoryManager.Required.CountItem(offer.Key);
        held.Active = count > 0;
        held.Caption.SetText("store-count-left", count);
    }

    public void ConfirmBudOfferClicked()
    {
        // The pattern keeps this offer in a local, so the popup's callback buys what was confirmed
        // even if Show has since bound another.
        if (Offer is not { } offer)
            return;
        string title = LocalizationController.Format(TitleID, offer.Buds, LocalizationController.Format(CurrencyID));
        PopupController.Required.Create<PopupConfirmPurchase>().Confirm(
            offer.GemCost, title, LocalizationController.Format(AmountID, offer.Buds), picture.Sprite, () => Buy(offer));
    }

    private void Buy(StoreBudOfferSetting offer)
    {
        if (!offer.TryBuy())
        {
            LazyPurchase.OfferGems(offer.GemCost);
            return;
        }

        OverlayMessageManager.Say("store-goods-added", LocalizationController.Format(AmountID, offer.Buds));
        // The tile may be gone by the time the popup is answered; the flight then starts from the
        // screen's centre.
        DooberController.Instance?.DropTokins(offer.Buds, IsAlive ? picture : DooberOrigin.ScreenCenter);
        SoundManager.Play("Purchase-Store-Item");
    }
}
