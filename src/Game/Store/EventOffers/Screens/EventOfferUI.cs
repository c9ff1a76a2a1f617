/*
 * Shows one offer record as a card with a picture, a countdown and a price. The list sets
 * OfferState and then calls Refresh, which fills in the picture, price and ribbon. A click on the
 * card or on its price opens the offer's popup, and the purchase is made there.
 */
namespace Greenstack.Game;

/// <summary>An offer's card in the event store. It opens the offer's own screen.</summary>
public sealed class EventOfferUI : GameButton
{
    private readonly EventOfferSummaryUI summary = new(size: 128, spread: new Vector2(76, 30));
    private readonly EventOfferPrice price;
    private readonly Ribbon DealBannerLabel = Ribbon.Sale(null);

    public EventOfferUI()
        : base("ui/offer")
    {
        PressedZoom = 0.98f;
        Clicked += ShowOfferDetails;
        // The offer is passed as a function because OfferState is set only after construction, and
        // may change later.
        price = new EventOfferPrice(() => OfferSetting, ShowOfferDetails);
        var clock = new Pill(new CountdownLabel(() => OfferState?.OfferTimeRemaining ?? 0), look: Pill.Timer) { MinWidth = 112 };
        this.Sized(250, 232).Holding(
            new Widget { Clips = true }.Stretch(new Edges(10, 9, 10, 14))
                .Holding(new Rays(380) { Alpha = 0.3f }.CenterAt(115, 70)),
            summary.CenterAt(125, 74),
            clock.CenterAt(125, 145),
            price.At(24, 165, 202, 48),
            DealBannerLabel);
    }

    public EventOfferState? OfferState { get; set; }

    public EventOfferSetting? OfferSetting => OfferState?.OfferSetting;

    public void Refresh()
    {
        if (OfferSetting is not { } offer)
            return;
        Name = offer.Key;
        summary.Show(offer);
        price.Refresh();
        // The ribbon is for bundles: an offer with a single reward hides it even if it has a
        // callout.
        DealBannerLabel.Active = !offer.IsSingleItemOffer && offer.CalloutText.Length > 0;
        DealBannerLabel.Caption.text = offer.Callout;
    }

    public void ShowOfferDetails() => PopupEventOffer.ShowFor(OfferState, EventOfferSources.Store);
}
