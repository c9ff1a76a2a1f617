namespace Greenstack.Game;

/// <summary>The orange button with the price of an event's offer, in gems or in real money.</summary>
public sealed class EventOfferPrice : TextButton
{
    public EventOfferPrice(Action onClick)
        : base(Tone.Orange, null, onClick, "icons/gem")
    {
        Name = "Buy";
        Pays = true;
        Icon.Sized(30);
        AddChild(new ButtonShine(static () => true));
    }

    public void Show(EventOfferSetting offer)
    {
        Icon.Active = !offer.IsIAPOffer;
        Caption.text = offer.IsIAPOffer ? offer.IAPPriceFormatted : $"{offer.GemCost}";
    }
}
