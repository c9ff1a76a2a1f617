namespace Greenstack.Game;

/// <summary>The player's record of one offer in one event.</summary>
public sealed class EventOfferState : BaseNonComponent
{
    public string OfferId = "";

    /// <summary>The offer's countdown runs from here.</summary>
    public long StartedTimestamp;

    public int PurchaseCount;

    /// <summary>The time of the last purchase; 0 before the first.</summary>
    public long PurchasedTimestamp;

    public EventOfferSetting? OfferSetting => GameSettingsManager.FindEventOffer(OfferId);

    public bool DidPurchase => PurchasedTimestamp > 0;

    /// <summary>The offer's rewards once it was bought, and none before.</summary>
    public EventOfferRewardSetting[] PurchasedRewards => DidPurchase && OfferSetting is { } offer ? offer.Rewards : [];
}
