/*
 * Runs the life of the daily deals. OnUpdate rotates them when the timer has finished: each slot
 * is cleared, each unlocked one gets a weighted random deal, and the timer is restarted. Claim
 * charges for a slot's deal, marks it as purchased and grants it. The state lives in the saved
 * slots, so picking a deal for one slot looks at what the others hold.
 */
namespace Greenstack.Game;

/// <summary>Fills the slots of the daily deals, rotates them when their countdown ends, and sells them.</summary>
public sealed class DailyDealManager : BaseGameManager<DailyDealManager>
{
    public const int RefreshCost = 20;

    private const string SpendCategory = "DailyDeal";

    /// <summary>
    /// Holds back the rotation in OnUpdate until OnBootupCompleted has run.
    /// </summary>
    private bool isBooted;

    public bool HasFreeDailyDeal => FreeDailyDeal is { HasPurchased: false };

    /// <summary>Today's free deal, claimed or not.</summary>
    public DailyDealSlotState? FreeDailyDeal => GameSettingsManager.Settings.DailyDealSlots is [{ } first, ..]
        && GameState.FindDailyDealSlot(first.Slot) is { AssignedOfferSetting.IsFree: true } slot ? slot : null;

    /// <summary>A new list, in the order of the table.</summary>
    public List<DailyDealSlotState> GetSlotStateList() => GameStateOrNull is { } state
        ? [.. GameSettingsManager.Settings.DailyDealSlots.Select(row => state.FindDailyDealSlot(row.Slot))]
        : [];

    public int CountSlotsWithOffer(string offerId) => GetSlotStateList().Count(slot => slot.AssignedOffer == offerId);

    public void RotateDailyDeals()
    {
        // All slots are cleared before any is filled. Otherwise last rotation's deals would still
        // count towards MaxSlots, and their cards would be kept out of the draw.
        GetSlotStateList().ForEach(slot => slot.Clear());
        AssignUnassignedSlots();
        // Without a restart the timer would stay finished, and OnUpdate would rotate again on each
        // update.
        TimerManager.SetTimeLeft(TimerIds.DAILY_DEALS, DefaultSettings.DailyDealRefreshInterval);
    }

    /// <summary>Buys a new rotation for gems; false if there are too few.</summary>
    public bool TryBuyRotation()
    {
        // The gems are taken first, so a failed payment leaves the present deals alone.
        if (!GameState.DeductGems(RefreshCost, "DailyDeal-Refresh", SpendCategory))
            return false;
        RotateDailyDeals();
        return true;
    }

    public void AssignUnassignedSlots()
    {
        foreach (DailyDealSlotState slot in GetSlotStateList())
        {
            // Assigned slots are skipped, purchased ones too, so this can be called at any time
            // without changing a running deal.
            if (slot is { IsUnlocked: true, IsAssigned: false })
                PickOfferForSlot(slot);
        }
    }

    /// <summary>Replaces the deals that the design data no longer lists.</summary>
    public void ReAssignInvalidDailyDeals()
    {
        foreach (DailyDealSlotState slot in GetSlotStateList())
        {
            if (slot is not { IsAssigned: true, AssignedOfferSetting: null })
                continue;
            // Clearing also resets HasPurchased, so the replacement can be claimed. If no deal
            // qualifies, the slot stays empty.
            slot.Clear();
            PickOfferForSlot(slot);
        }
    }

    /// <summary>
    /// Null, with the slot unchanged, if no deal qualifies. Cards that nobody could use are replaced by another deal.
    /// </summary>
    public StoreDailyDealSetting? PickOfferForSlot(DailyDealSlotState slot)
    {
        List<StoreDailyDealSetting> candidates =
            [.. GameSettingsManager.Settings.DailyDeals.Where(deal => Qualifies(deal, slot))];
        // Each pass either returns or removes a candidate, so the loop ends. Draw looks at the
        // shrunken list afresh: once today's last special deal drops out for lack of a card, the
        // other candidates get their turn.
        while (Draw(candidates, slot) is { } deal)
        {
            // Null means that a card deal found no card. Other deals must therefore yield a
            // non-null string here, though they make no use of it.
            string? cardKey = deal.IsCardDeal ? DailyDealCards.Pick(deal, GetSlotStateList()) : slot.AssignedOfferValue ?? "";
            if (cardKey is null)
            {
                candidates.Remove(deal);
                continue;
            }

            slot.AssignedOffer = deal.Key;
            slot.AssignedOfferValue = cardKey;
            slot.AssignedOfferDropCount = DrawQuantity(deal);
            return deal;
        }

        return null;
    }

    /// <summary>Charges for a slot's deal and grants it. Unless it returns success, nothing has changed.</summary>
    public DailyDealClaim Claim(DailyDealSlotState slot)
    {
        if (!slot.IsUnlocked)
            return DailyDealClaim.Locked;
        if (slot.HasPurchased)
            return DailyDealClaim.AlreadyClaimed;
        if (slot.AssignedOfferSetting is not { } deal)
            return DailyDealClaim.NoDeal;

        // A deal with both prices costs only Elixir.
        if (deal.CostBudsPerDrop > 0)
        {
            // The price is computed from the slot's drawn amount, so it must be charged while the
            // slot still holds this deal.
            if (!GameState.DeductTokins(slot.AssignedOfferBudCost, "DailyDeal-Buy-" + deal.Key))
                return DailyDealClaim.ShortOfElixir;
        }
        else if (!deal.IsFree && !GameState.DeductGems(slot.AssignedOfferGemCost, "DailyDeal-" + deal.Key, SpendCategory))
        {
            return DailyDealClaim.ShortOfGems;
        }

        // The slot keeps its deal after the purchase and is only flagged, which is what makes a
        // second claim return AlreadyClaimed and lets the tile still show the goods.
        slot.HasPurchased = true;
        GameState.TotalDailyDealsClaimed++;
        Grant(deal, slot);
        GameStateSaveManager.Instance.RequestSave();
        GameEvents.Trigger_DailyDealClaimed(deal);
        return DailyDealClaim.Claimed;
    }

    /// <summary>The choice of deals depends on the weekday, so none is drawn before the server has set the clock.</summary>
    public override void OnBootupCompleted()
    {
        isBooted = true;
        ReAssignInvalidDailyDeals();
    }

    /// <summary>
    /// Waits one frame before it looks for deals that the reloaded data has dropped.
    /// </summary>
    public override void OnConfigReloaded() => CoroutineManager.DoNextFrame(ReAssignInvalidDailyDeals);

    protected override void OnUpdate()
    {
        // With no timer stored yet, the default counts it as finished, so a new game gets its
        // first deals here.
        if (isBooted && GameStateOrNull is not null && TimerManager.HasFinished(TimerIds.DAILY_DEALS, defaultValue: true))
            RotateDailyDeals();
    }

    private static bool IsUnlocked(string locationId) => GameState.FindLocationState(locationId) is { IsUnlocked: true };

    private static StoreDailyDealSetting? Draw(List<StoreDailyDealSetting> candidates, DailyDealSlotState slot)
    {
        // If any candidate belongs to today, the draw is limited to those. The weight then depends
        // on the slot's Index, not on its place in the list.
        List<StoreDailyDealSetting> ofToday = candidates.FindAll(deal => deal.IsDealOfToday);
        return (ofToday.Count > 0 ? ofToday : candidates).WeightedRandom(deal => slot.Index == 1 ? deal.Weight1 : deal.Weight2);
    }

    private static int DrawQuantity(StoreDailyDealSetting deal)
    {
        if (deal.MinQuantity == deal.MaxQuantity)
            return deal.MinQuantity;
        int drawn = Dice.Range(deal.MinQuantity, deal.MaxQuantity + 1);
        int step = Math.Max(1, deal.RoundToNearest);
        // Rounds up to a multiple of the step by integer division: with a step of 5, a draw of 12
        // gives 16 / 5 * 5 = 15, while 10 stays 10. A step of 0 in the table is treated as 1.
        // Fixed quantities have returned above and are not rounded.
        return (drawn + step - 1) / step * step;
    }

    private static void Grant(StoreDailyDealSetting deal, DailyDealSlotState slot)
    {
        int count = slot.AssignedOfferDropInt;
        string source = "DailyDeal-" + deal.Key;
        // Cards are looked up by the key drawn into the slot, chests and boosts by the deal's
        // RewardValue. A chest is given once, whatever the count.
        switch (deal.RewardType)
        {
            case DailyDealRewardType.Card when GameSettingsManager.FindStrain(slot.AssignedOfferValue) is { } strain:
                CrateDelivery.Give(strain, count, source);
                break;
            case DailyDealRewardType.ManagerCard when GameSettingsManager.FindManager(slot.AssignedOfferValue) is { } manager:
                CrateDelivery.Give(manager, count, source);
                break;
            case DailyDealRewardType.Gems:
                GameState.AddGems(count, arePaid: false, deal.Key);
                break;
            case DailyDealRewardType.Buds:
                GameState.AddTokins(count, deal.Key);
                break;
            case DailyDealRewardType.Boost:
                InventoryManager.AddItem(deal.RewardValue, count);
                break;
            case DailyDealRewardType.Chest when GameSettingsManager.FindStoreChest(deal.RewardValue) is { } chest:
                CrateDelivery.Give(chest.CrateType);
                break;
            default:
                Log.Error($"Daily deal {deal.Key} gives nothing");
                break;
        }
    }

    /// <summary>
    /// A ForcedSlot of 0 or less allows any slot. The minimum location must be unlocked, and a
    /// known maximum location must still be locked. MaxSlots limits how many slots may hold the
    /// deal at once: with 1, a single slot that has it rules it out, and with 0 it is never
    /// offered.
    /// </summary>
    private bool Qualifies(StoreDailyDealSetting deal, DailyDealSlotState slot) =>
        (deal.ForcedSlot <= 0 || deal.ForcedSlot == slot.Index)
        && (deal.MinimumLocation.Length == 0 || IsUnlocked(deal.MinimumLocation))
        && (GameSettingsManager.FindLocation(deal.MaximumLocation) is null || !IsUnlocked(deal.MaximumLocation))
        && CountSlotsWithOffer(deal.Key) < deal.MaxSlots;
}
