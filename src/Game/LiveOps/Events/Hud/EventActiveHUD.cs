/*
 * Keeps a short list of offer icons in step with the event the player is at. Refresh clears icons
 * whose offers are no longer due and adds the missing ones; away from events nothing is due, so
 * the list empties. Changes of location and purchases trigger it, and OnFixedUpdate catches the
 * rest.
 */
namespace Greenstack.Game;

/// <summary>Keeps the first active offers of the current event among the HUD's offer icons.</summary>
public sealed class EventActiveHUD : BaseComponent
{
    private readonly List<OfferAndAlert> _OfferAndAlert = [];
    private int activeOffersSeen;

    public int MaxNumberOfOffers { get; init; } = 2;

    public IReadOnlyList<OfferAndAlert> Offers => _OfferAndAlert;

    /// <summary>Icons that are still due stay as they are, so that none of them bounces in again for no reason.</summary>
    public void Refresh()
    {
        EventState? here = EventManager.CurrentLocationEventState;
        List<EventOfferState> due = [.. (here?.ActiveOffers ?? []).Take(MaxNumberOfOffers)];
        // Counts the active offers before the cut to MaxNumberOfOffers. With three active and two
        // shown, storing 2 would never match the 3 in OnFixedUpdate, which would then refresh at
        // every step.
        activeOffersSeen = here?.ActiveOfferCount ?? 0;
        // FindAll returns a separate list, so the loop can remove from _OfferAndAlert.
        foreach (OfferAndAlert spent in _OfferAndAlert.FindAll(shown => !due.Contains(shown.State)))
        {
            spent.Clear();
            _OfferAndAlert.Remove(spent);
        }

        foreach (EventOfferState offer in due.Except(_OfferAndAlert.ConvertAll(shown => shown.State)))
            _OfferAndAlert.Add(new OfferAndAlert(offer, OnClickEventOffer));
    }

    public void OnClickEventOffer(OfferIcon icon)
    {
        if (_OfferAndAlert.Find(shown => shown.OfferIcon == icon) is { } tapped)
            PopupEventOffer.ShowFor(tapped.State, EventOfferSources.Hud);
    }

    public void OnClickGoToEvent(EventIcon icon) => EventManager.OpenEventFlow();

    public void OnClickReturnFromEvent(EventIcon icon) => EventManager.returnToMainland(static () => { });

    protected override void OnStart()
    {
        Listen(GameEvents.OnLocationChanged, Refresh);
        Listen(EventOfferManager.OnOfferPurchased, _ => Refresh());
    }

    protected override void OnFixedUpdate()
    {
        if ((EventManager.CurrentLocationEventState?.ActiveOfferCount ?? 0) != activeOffersSeen
            || _OfferAndAlert.Exists(static shown => !shown.isOfferStillShowable))
            Refresh();
    }
}
