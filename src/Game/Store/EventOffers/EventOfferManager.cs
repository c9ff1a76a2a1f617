namespace Greenstack.Game;

/// <summary>Decides which of an event's offers the player gets, and grants those that were paid for.</summary>
public sealed class EventOfferManager : BaseGameManager<EventOfferManager>
{
    private const string EventIncreaseID = "event-profits-increased";
    private const string ItemsAddedID = "items-added-inventory";

    /// <summary>Raised during <see cref="PurchaseOffer"/>, once the records are up to date.</summary>
    public static GameEvent<EventOfferSetting> OnOfferPurchased => World.Shared<GameEvent<EventOfferSetting>>();

    public EventOfferSetting[] GetOffersUnderPurchaseLimit(EventState? eventState)
    {
        if (eventState?.EventSetting is not { } row)
            return [];
        return Array.FindAll(GameSettingsManager.Settings.EventOffers, offer =>
            (offer.OfferGroupId == eventState.Key || offer.OfferGroupId == row.EventOfferGroup)
            && (offer.PurchaseLimit <= 0 || GetPurchaseCount(eventState, offer.Key) < offer.PurchaseLimit));
    }

    /// <summary>Starts the countdown of every offer whose conditions the player now meets.</summary>
    public void RefreshOffers(EventState eventState)
    {
        foreach (EventOfferSetting offer in GetOffersUnderPurchaseLimit(eventState))
        {
            if ((offer.RequiredPurchase.Length == 0 || HasPurchasedOffer(eventState, offer.RequiredPurchase))
                && offer.RequiredRenovation <= eventState.LocationState.DisplayPrestigeLevel)
                FindOrStartOffer(eventState, offer.Key);
        }
    }

    /// <summary>A new list, in the order in which the offers are shown.</summary>
    public List<EventOfferState> GetActiveOffers(EventState eventState) =>
        [.. eventState.EventOffers.Where(offer => offer.IsActive).OrderBy(offer => offer.OfferSetting?.Order)];

    public int GetPurchaseCount(EventState? eventState, string offerId) => eventState?.FindOffer(offerId)?.PurchaseCount ?? 0;

    public bool HasPurchasedOffer(EventState? eventState, string offerId) => GetPurchaseCount(eventState, offerId) > 0;

    /// <summary>Changes nothing if there are too few gems.</summary>
    public bool TryBuyWithGems(EventState eventState, EventOfferSetting offer, string source)
    {
        if (!GameState.DeductGems(offer.GemCost, offer.Key, "EventOffer", true))
            return false;
        PurchaseOffer(eventState, offer.Key, source);
        return true;
    }

    /// <summary>Grants one purchase. The caller has already taken the payment.</summary>
    public void PurchaseOffer(EventState eventState, string offerId, string source)
    {
        if (GameSettingsManager.FindEventOffer(offerId) is not { } offer)
            return;
        GrantRewards(offer);
        EventOfferState record = FindOrStartOffer(eventState, offerId);
        record.PurchasedTimestamp = TimeManager.Time;
        record.PurchaseCount++;
        GameStateQuery.ClearPPSCache();
        RefreshOffers(eventState);

        AnalyticsManager.Send("event_offer_purchased", new()
        {
            ["offer_id"] = offerId,
            ["source"] = source,
            ["event_time_remain"] = eventState.TimeRemaining,
        });
        if (offer.RaisesProfit)
            OverlayMessageManager.Say(EventIncreaseID, offer.Rewards[0].Value, eventState.ProfitBoostMultiplier);
        else
            OverlayMessageManager.Say(ItemsAddedID);
        OnOfferPurchased.Raise(offer);
    }

    /// <summary>Grants what needs no event. If the flight of one reward fails, the next is granted all the same.</summary>
    public static void GrantRewards(EventOfferSetting offer) =>
        Array.ForEach(offer.Rewards, reward => World.Current.Try(() => Grant(reward, offer.Key)));

    /// <summary>Offers are stamped with the time, so none is given before the server has set the clock.</summary>
    public override void OnBootupCompleted()
    {
        Listen(GameEvents.OnLocationChanged, RefreshCurrentEvent);
        RefreshCurrentEvent();
    }

    private static EventOfferState FindOrStartOffer(EventState eventState, string offerId)
    {
        if (eventState.FindOffer(offerId) is { } known)
            return known;
        var record = new EventOfferState { OfferId = offerId, StartedTimestamp = TimeManager.Time };
        eventState.EventOffers.Add(record);
        return record;
    }

    private static void Grant(EventOfferRewardSetting reward, string offerId)
    {
        switch (reward.Type)
        {
            case EventOfferRewardTypes.Tokins:
                GameState.AddTokins(reward.Quantity, offerId);
                DooberController?.DropTokins(reward.Quantity, DooberOrigin.ScreenCenter);
                break;
            case EventOfferRewardTypes.Gems:
                GameState.AddGems(reward.Quantity, arePaid: true, offerId);
                DooberController?.DropGems(reward.Quantity, DooberOrigin.ScreenCenter);
                break;
            case EventOfferRewardTypes.Boost:
                InventoryManager.AddItem(reward.Value, reward.Quantity);
                if (GameSettingsManager.FindConsumableBoost(reward.Value) is { } boost)
                    DooberController?.DropBoost(boost, 1, DooberOrigin.ScreenCenter);
                break;
            case EventOfferRewardTypes.AdBoost or EventOfferRewardTypes.ProfitMult:
                // Nothing to grant: the event reads the multipliers from the offer's record.
                break;
            default:
                Log.Error($"Event offer {offerId} gives nothing for {reward.Type}");
                break;
        }
    }

    private void RefreshCurrentEvent()
    {
        if (EventManager.CurrentLocationEventState is { } eventState)
            RefreshOffers(eventState);
    }
}
