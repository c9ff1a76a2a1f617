namespace Greenstack.Game;

/// <summary>Credits what a product of the app store contains.</summary>
public static class PurchaseGrant
{
    private static GameState State => LiveState.Required;

    /// <summary>Must be called before the purchase is recorded. False for a product that no table lists.</summary>
    public static bool TryGrant(string productId)
    {
        GameSettingsManager design = GameSettingsManager.Instance;
        if (design.FindGemOffer(productId) is { } pack)
            GrantGems(pack);
        else if (design.FindEventOffer(productId) is { } eventOffer)
            GrantEventOffer(eventOffer);
        else if (design.FindPermanentOffer(productId) is { } permanentOffer)
            GrantPermanentOffer(permanentOffer);
        else if (design.FindStorePackage(productId) is { } package)
            GrantPackage(package);
        else
            return false;
        return true;
    }

    private static void GrantGems(StoreGemOfferSetting pack)
    {
        if (pack.Gems <= 0)
            return;

        // Counting the purchase may end the sale, so the amount is worked out first.
        int gems = pack.GemsNow;
        if (PurchaseQuery.DoublingSale is { } sale)
            PurchaseQuery.TrackSalePurchase(sale.SaleId);
        State.AddGems(gems, arePaid: true, pack.Key);
    }

    private static void GrantEventOffer(EventOfferSetting offer)
    {
        string source = PopupEventOffer.Source.Length > 0 ? PopupEventOffer.Source : EventOfferSources.Store;
        if (EventManager.Instance.ActivePlayerEvent is { } eventState)
            EventOfferManager.Instance.PurchaseOffer(eventState, offer.Key, source);
        else
            EventOfferManager.GrantRewards(offer); // The store has delivered it only after the event.
    }

    private static void GrantPermanentOffer(PermanentOfferSetting offer)
    {
        if (!offer.IsProfitMult)
        {
            Log.Error($"The purchase {offer.Key} gives nothing: \"{offer.RewardType}\" is no reward that lasts.");
            return;
        }

        State.HasPurchasedPermanentProfitMult = true;
        GameStateQuery.Instance.ClearPPSCache();
    }

    private static void GrantPackage(StorePackageSetting package)
    {
        if (package.Gems > 0)
            State.AddGems(package.Gems, arePaid: true, package.Key);
        if (package.StoreChest is { } chest)
            InventoryManager.Required.AddItem(chest.Key, 1);
        if (package.BoostKey.Length > 0)
            InventoryManager.Required.AddItem(package.BoostKey, 1);
        if (package.Tokins > 0)
            State.AddTokins(package.Tokins, package.Key);

        // The store may deliver while the player is at an event, whose copies of the cards disappear with it.
        if (package.ManagerSetting is { } manager)
            State.FindOrCreateManagerState(manager.Key, GameState.FirstLocationId).AwardCards(1, package.Key);
        if (package.StrainSetting is { } strain)
            State.FindOrCreateStrainState(strain.Key, GameState.FirstLocationId).AwardCards(1, package.Key);
    }
}
