/*
 * Fills the event store with cards for the first active offers, two unless OfferCountLimit says
 * otherwise. It refreshes when enabled, after a purchase, and when the number of active offers
 * differs from the one noted in PostRefresh.
 */
namespace Greenstack.Game;

/// <summary>The cards of the event's first active offers.</summary>
public sealed class EventStoreOfferList() : UIListController<EventOfferUI, EventOfferState>(static () => new EventOfferUI())
{
    private int activeOffersSeen;

    public int OfferCountLimit { get; init; } = 2;

    public override IReadOnlyList<EventOfferState> GetDataItems() =>
        [.. (EventManager.CurrentLocationEventState?.ActiveOffers ?? []).Take(OfferCountLimit)];

    public override void RefreshDisplayItem(EventOfferUI displayItem, EventOfferState dataItem)
    {
        displayItem.OfferState = dataItem;
        displayItem.Refresh();
    }

    public override void PostRefresh() => activeOffersSeen = EventManager.CurrentLocationEventState?.ActiveOfferCount ?? 0;

    protected override void OnEnable() => Refresh();

    protected override void OnStart() => Listen(EventOfferManager.OnOfferPurchased, _ => Refresh());

    protected override void OnUpdate()
    {
        // Compares the count of active offers, not of cards: with three active and two shown, the
        // end of one still causes a refresh.
        if (EventManager.CurrentLocationEventState is { } here && here.ActiveOfferCount != activeOffersSeen)
            Refresh();
    }
}
