namespace Greenstack.Game;

/// <summary>
/// An event's offers in a row of their own, once its shop has got going. The play screen has no room for this row, and shows them
/// among its other offers instead (<see cref="EventActiveHUD"/>).
/// </summary>
public sealed class EventOfferHUDList() : UIListController<EventOfferHUDIcon, EventOfferState>(EventOfferHUDIcon.Create)
{
    private bool animateIcons;
    private bool wasShown;

    public int OfferDisplayLimit { get; init; } = 2;

    public bool ShouldShow => EventManager.CurrentLocationEventState is { IsReadyForOffers: true, ActiveOfferCount: > 0 };

    public override IReadOnlyList<EventOfferState> GetDataItems() =>
        ShouldShow && EventManager.CurrentLocationEventState is { } here ? [.. here.ActiveOffers.Take(OfferDisplayLimit)] : [];

    public override void RefreshDisplayItem(EventOfferHUDIcon displayItem, EventOfferState dataItem)
    {
        displayItem.Offer = dataItem;
        displayItem.Refresh(animateIcons);
    }

    public override void PostRefresh() => animateIcons = false;

    protected override void OnStart()
    {
        Listen(GameEvents.OnLocationChanged, RefreshAnimated);
        Listen(EventOfferManager.OnOfferPurchased, _ => Refresh());
    }

    protected override void OnUpdate()
    {
        if (ShouldShow != wasShown)
            RefreshAnimated();
    }

    private void RefreshAnimated()
    {
        wasShown = ShouldShow;
        animateIcons = true;
        Refresh();
    }
}
