namespace Greenstack.Game;

/// <summary>The button with the price of an event's offer, in gems or in real money.</summary>
public sealed class EventOfferPrice : GemButton
{
    public EventOfferPrice(Func<EventOfferSetting?> offer, Action onClick)
        : base(() => offer() is { IsIAPOffer: false } forGems ? forGems.GemCost : 0, onClick)
    {
        Name = "Buy";
        Format = gems => offer() is { IsIAPOffer: true } sold ? sold.IAPPriceFormatted : $"{gems}";
        Icon.VisibleWhen = () => offer() is { IsIAPOffer: false };
        AddChild(new ButtonShine(static () => true));
    }

    /// <summary>Needed when one offer has replaced another, since both may cost real money.</summary>
    public void Refresh() => Price.Reformat();
}
