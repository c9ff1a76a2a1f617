/*
 * Answers questions about the design tables by searching Settings on each call. Lookups of a
 * single row hand First the table, the wanted value and a static test, which can't capture the
 * value and so receives it as an argument. They give null when no row matches, while lookups of a
 * group give an empty array. FindIAPSetting chains four of them, and their order decides which
 * table wins if a product id stands in several.
 */
namespace Greenstack.Game;

// Rewards, goals, events and the store, and what things cost in gems.
public sealed partial class GameSettingsManager
{
    /// <summary>
    /// A blank key is answered before the search, so not even a row whose own key is empty is
    /// returned for it.
    /// </summary>
    public ConsumableBoostSetting? FindConsumableBoost(string? key) =>
        string.IsNullOrEmpty(key) ? null : First(Settings.ConsumableBoosts, key, static (row, k) => row.Key == k);

    public LootTableEntrySetting? FindLootEntry(string? entryId) =>
        First(Settings.LootTables, entryId, static (row, id) => row.EntryId == id);

    public FreeDeliverySetting? FindFreeDelivery(string? key) =>
        First(Settings.FreeDeliveries, key, static (row, k) => row.Key == k);

    /// <summary>A new box with all lines of this id. If the id is unknown, it has no lines.</summary>
    public LootBoxSetting FindLootBox(string boxId) =>
        new() { Id = boxId, BoxEntries = Array.FindAll(Settings.LootBoxes, line => line.BoxId == boxId) };

    public DailyRewardSetting? FindDailyReward(string? key) => First(Settings.DailyRewards, key, static (row, k) => row.Key == k);

    /// <summary>
    /// Hands out the table's own array, not a copy, so a caller that writes to it changes the
    /// design data.
    /// </summary>
    public ReferralRewardSetting[] FindFriendReferralCrates() => Settings.ReferralRewards;

    public GoalSetting? FindGoal(string? goalId) => First(Settings.Goals, goalId, static (row, id) => row.GoalId == id);

    /// <summary>
    /// Searches the tournament table alone, so an id that stands only in Goals gives null here.
    /// </summary>
    public GoalSetting? FindTournamentGoal(string? goalId) =>
        First(Settings.TournamentGoals, goalId, static (row, id) => row.GoalId == id);

    public TournamentEventSetting? FindTournament(string? key) =>
        First(Settings.Tournaments, key, static (row, k) => row.Key == k);

    public TournamentEventRewardSetting[] FindTournamentRewardsByTier(string? rewardGroup, string? tier) =>
        Array.FindAll(Settings.TournamentRewards, row => row.RewardGroup == rewardGroup && row.RewardTier == tier);

    public EventSetting? FindEvent(string? key) => First(Settings.Events, key, static (row, k) => row.Key == k);

    public EventRewardSetting? FindEventReward(string? key) => First(Settings.EventRewards, key, static (row, k) => row.Key == k);

    public EventRewardSetting[] FindEventRewards(string? rewardGroup) =>
        Array.FindAll(Settings.EventRewards, row => row.RewardGroup == rewardGroup);

    public EventAssignedStrain[] FindEventAssignedStrains(string? eventKey) =>
        Array.FindAll(Settings.EventAssignedStrains, row => row.EventKey == eventKey);

    /// <summary>By key or by product id. Where events share a product, the running event's offer group decides.</summary>
    public EventOfferSetting? FindEventOffer(string? offerId)
    {
        // Without this, an empty id would match an offer whose IAPProductId is empty.
        if (string.IsNullOrEmpty(offerId))
            return null;

        // Null without an event manager, an active event or its setting, and then a product id
        // matches in whatever group it stands. If the group is "B", an offer of group "A" with the
        // same product is passed over. A match on Key ignores the group.
        string? group = EventManager.InstanceOrNull?.ActivePlayerEvent?.EventSetting?.EventOfferGroup;
        return First(Settings.EventOffers, (Id: offerId, Group: group), static (row, wanted) =>
            row.Key == wanted.Id
            || (row.IAPProductId == wanted.Id && (wanted.Group is null || row.OfferGroupId == wanted.Group)));
    }

    public StoreChestSetting? FindStoreChest(string? key) => First(Settings.StoreChests, key, static (row, k) => row.Key == k);

    public StorePackageSetting? FindStorePackage(string? keyOrProductId) =>
        First(Settings.StorePackages, keyOrProductId, static (row, id) => row.Key == id || row.StoreProductId == id);

    public StoreDailyDealSlotSetting? FindDailyDealSlot(int slot) =>
        First(Settings.DailyDealSlots, slot, static (row, number) => row.Slot == number);

    public StoreDailyDealSetting? FindDailyDeal(string? key) => First(Settings.DailyDeals, key, static (row, k) => row.Key == k);

    /// <summary>
    /// FindIAPSetting passes a product id as the key, so a gem offer is found there only if its Key
    /// is that product id.
    /// </summary>
    public StoreGemOfferSetting? FindGemOffer(string? key) =>
        First(Settings.StoreGemOffers, key, static (row, k) => row.Key == k);

    public PermanentOfferSetting? FindPermanentOffer(string? productId) =>
        First(Settings.PermanentOffers, productId, static (row, id) => row.IAPProductId == id);

    /// <summary>
    /// A negative RequiredRenovation keeps an offer off this list, though FindPermanentOffer still
    /// finds it by product id.
    /// </summary>
    public PermanentOfferSetting[] GetAllPermanentOffers() =>
        Array.FindAll(Settings.PermanentOffers, row => row.RequiredRenovation >= 0);

    public AdOfferSetting? FindAdOffer(string? key) => First(Settings.AdOffers, key, static (row, k) => row.Key == k);

    /// <summary>What is sold for real money under this product id.</summary>
    public IAPInfoSetting? FindIAPSetting(string? productId) =>
        FindStorePackage(productId) ?? FindGemOffer(productId) ?? FindEventOffer(productId)
        ?? (IAPInfoSetting?)FindPermanentOffer(productId);

    public TimeSkipCostSetting? FindTimeSkipCostByKey(string? key) =>
        First(Settings.TimeSkipCosts, key, static (row, k) => row.Key == k);

    /// <summary>
    /// The band that prices a wait. A band includes its upper end, and the last one is used for all longer waits.
    /// </summary>
    public TimeSkipCostSetting? FindTimeSkipCostBySeconds(double seconds) =>
        First(Settings.TimeSkipCosts, seconds, static (band, wait) => wait <= band.MaxSeconds)
        ?? Settings.TimeSkipCosts.LastOrDefault();

    /// <summary>The seconds that a country needs to earn this much without boosts.</summary>
    public double FindTimeFromCash(double cash, CountryState country) =>
        country.BaseProfitPerSecond is > 0 and var perSecond ? Math.Max(1, cash / perSecond) : Defaults.LazyPurchaseMaxSeconds;

    /// <summary>
    /// The setting counts tokins per gem, hence the division: 50 tokins at 20 per gem cost 2.5
    /// gems, unrounded. DesignCheck reports a setting that isn't above 0.
    /// </summary>
    public double FindGemCostFromTokins(double tokins) => tokins / Defaults.GemCostPerLazyTokin;

    public double FindGemCostForStrainCard(StrainSetting strain) => GemCostOfCard(strain.Rarity);

    public double FindGemCostForManagerCard(ManagerSetting manager) => GemCostOfCard(manager.Rarity);

    /// <summary>
    /// A rarity other than Common and Rare gets the epic price, including one that is added to the
    /// enumeration without a case here.
    /// </summary>
    private double GemCostOfCard(RarityLevels rarity) => rarity switch
    {
        RarityLevels.Common => Defaults.CommonCardGemCost,
        RarityLevels.Rare => Defaults.RareCardGemCost,
        _ => Defaults.EpicCardGemCost,
    };
}
