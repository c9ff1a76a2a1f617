namespace Greenstack.Game;

/// <summary>The player's record of one offer in one event.</summary>
public sealed class EventOfferState : BaseNonComponent
{
    public string OfferId = "";

    /// <summary>When the offer's countdown started.</summary>
    public long StartedTimestamp;

    public int PurchaseCount;

    /// <summary>The time of the last purchase; 0 before the first.</summary>
    public long PurchasedTimestamp;

    public EventOfferSetting? OfferSetting => GameSettingsManager.FindEventOffer(OfferId);

    public bool DidPurchase => PurchasedTimestamp > 0;

    /// <summary>An offer ends a while before its event does. Anywhere but at the event's location, this is 0.</summary>
    public long OfferTimeRemaining
    {
        get
        {
            if (OfferSetting is not { } offer || EventManager.CurrentLocationEventState is not { } eventState)
                return 0;
            long ownTime = StartedTimestamp + offer.Duration - TimeManager.Time;
            return Math.Max(0, Math.Min(ownTime, eventState.TimeRemaining - DefaultSettings.EventOfferHideTime));
        }
    }

    public bool IsOverPurchaseLimit => OfferSetting is { PurchaseLimit: > 0 } offer && PurchaseCount >= offer.PurchaseLimit;

    public bool IsActive => StartedTimestamp > 0 && OfferTimeRemaining > 0 && !IsOverPurchaseLimit;
}
