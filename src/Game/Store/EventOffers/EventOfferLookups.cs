/*
 * Extends EventState with its remaining time, which never falls below 0, and a search for an
 * offer's record.
 */
namespace Greenstack.Game;

internal static class EventOfferLookups
{
    extension(EventState eventState)
    {
        public long TimeRemaining => Math.Max(0, (eventState.EventSetting?.EndTimestamp ?? 0) - TimeManager.Time);

        public EventOfferState? FindOffer(string offerId) => eventState.EventOffers.Find(offer => offer.OfferId == offerId);
    }
}
