namespace Greenstack.Game;

/// <summary>
/// The game-wide event bus. A component listens with <c>Listen(GameEvents.OnCashChanged, Refresh)</c> until it is destroyed.
/// Anything else, or anything that listens for a shorter time, uses the event's <c>Add</c> and <c>Remove</c>.
/// </summary>
public static class GameEvents
{
    public static GameEvent OnCashChanged => Bus.CashChanged;

    /// <summary>The country's id and the amount.</summary>
    public static GameEvent<string, double> OnCashAdded => Bus.CashAdded;

    /// <summary>
    /// A country's balance should be shown again. Unlike <see cref="OnCashChanged"/>, silent credits don't raise it.
    /// </summary>
    public static GameEvent<CountryState> OnCashBalanceUpdated => Bus.CashBalanceUpdated;

    public static GameEvent<int> OnGemsAdded => Bus.GemsAdded;

    /// <summary>A new table of texts is in use.</summary>
    public static GameEvent OnLanguageChanged => Bus.LanguageChanged;

    /// <summary>A plot, by its index, got a strain.</summary>
    public static GameEvent<int> OnPlotAssigned => Bus.PlotAssigned;

    public static GameEvent OnGrowRoomUpgradeOptionChanged => Bus.GrowRoomUpgradeOptionChanged;

    /// <summary>A popup was shown or hidden.</summary>
    public static GameEvent OnPopupStateChanged => Bus.PopupStateChanged;

    /// <summary>The item's key and the change, negative when it was taken.</summary>
    public static GameEvent<string, int> OnInventoryChanged => Bus.InventoryChanged;

    /// <summary>Design data with a different id or content is now in use.</summary>
    public static GameEvent OnGameConfigReloaded => Bus.GameConfigReloaded;

    /// <summary>Before travel, and before the renovation of any shop.</summary>
    public static GameEvent OnBeforeLocationChange => Bus.BeforeLocationChange;

    /// <summary>After travel, and after the renovation of any shop.</summary>
    public static GameEvent OnLocationChanged => Bus.LocationChanged;

    public static GameEvent OnGrowRoomExpanded => Bus.GrowRoomExpanded;

    /// <summary>
    /// Raised once for each use of an ability, whereas <see cref="OnManagerActivated"/> is repeated on arrival.
    /// </summary>
    public static GameEvent<ManagerLocationState> OnManagerAbilityStarted => Bus.ManagerAbilityStarted;

    public static GameEvent<ManagerLocationState> OnManagerActivated => Bus.ManagerActivated;

    /// <summary>A manager was given a room. Their ability may already be running.</summary>
    public static GameEvent<ManagerLocationState> OnManagerAssigned => Bus.ManagerAssigned;

    public static GameEvent<ManagerLocationState> OnManagerDeactivated => Bus.ManagerDeactivated;

    public static GameEvent<bool> OnReplantingModeChanged => Bus.ReplantingModeChanged;

    /// <summary>The crate screen was closed. Without a box, it showed a single drop or a purchase.</summary>
    public static GameEvent<LootBoxSetting?> OnCrateOpened => Bus.CrateOpened;

    /// <summary>The argument is the source that asked for the ad. It is also raised if the ad failed.</summary>
    public static GameEvent<string> OnAdViewed => Bus.AdViewed;

    /// <summary>The argument is the plot whose plant was tapped.</summary>
    public static GameEvent<PlotComponent> OnTapBudCreated => Bus.TapBudCreated;

    public static GameEvent<FreeDeliverySlotState> OnFreeDeliveryClaimed => Bus.FreeDeliveryClaimed;

    public static GameEvent<StoreDailyDealSetting> OnDailyDealClaimed => Bus.DailyDealClaimed;

    public static GameEvent OnFreeCrateClaimed => Bus.FreeCrateClaimed;

    public static GameEvent<StrainState> OnStrainUpgraded => Bus.StrainUpgraded;

    /// <summary>A strain got cards; true when they unlocked it.</summary>
    public static GameEvent<StrainState, bool> OnStrainCardsAwarded => Bus.StrainCardsAwarded;

    public static GameEvent<ManagerState> OnManagerUpgraded => Bus.ManagerUpgraded;

    /// <summary>A location was renovated.</summary>
    public static GameEvent<GrowLocationState> OnPrestige => Bus.Prestige;

    public static GameEvent<string> OnPlotMilestoneReached => Bus.PlotMilestoneReached;

    public static GameEvent OnDispensaryMilestoneReached => Bus.DispensaryMilestoneReached;

    public static GameEvent OnProcessingMilestoneReached => Bus.ProcessingMilestoneReached;

    /// <summary>A boost was used, extended or has ended.</summary>
    public static GameEvent<string> OnConsumableBoostStateChanged => Bus.ConsumableBoostStateChanged;

    private static Events Bus => World.Shared<Events>();

    public static void Trigger_CashChanged() => OnCashChanged.Raise();

    public static void Trigger_CashAdded(string countryId, double amt) => OnCashAdded.Raise(countryId, amt);

    public static void Trigger_CashBalanceUpdated(CountryState country) => OnCashBalanceUpdated.Raise(country);

    public static void Trigger_GemsAdded(int amt) => OnGemsAdded.Raise(amt);

    public static void Trigger_LanguageChanged() => OnLanguageChanged.Raise();

    public static void Trigger_PlotAssigned(int index) => OnPlotAssigned.Raise(index);

    public static void Trigger_GrowRoomUpgradeOptionChanged() => OnGrowRoomUpgradeOptionChanged.Raise();

    public static void Trigger_PopupStateChanged() => OnPopupStateChanged.Raise();

    public static void Trigger_InventoryChanged(string itemKey, int delta) => OnInventoryChanged.Raise(itemKey, delta);

    public static void Trigger_GameConfigReloaded() => OnGameConfigReloaded.Raise();

    public static void Trigger_BeforeLocationChange() => OnBeforeLocationChange.Raise();

    public static void Trigger_LocationChanged() => OnLocationChanged.Raise();

    public static void Trigger_GrowRoomExpanded() => OnGrowRoomExpanded.Raise();

    public static void Trigger_ManagerAbilityStarted(ManagerLocationState slot) => OnManagerAbilityStarted.Raise(slot);

    public static void Trigger_ManagerActivated(ManagerLocationState managerState) => OnManagerActivated.Raise(managerState);

    public static void Trigger_ManagerAssigned(ManagerLocationState managerState) => OnManagerAssigned.Raise(managerState);

    public static void Trigger_ManagerDeactivated(ManagerLocationState managerState) =>
        OnManagerDeactivated.Raise(managerState);

    public static void Trigger_ReplantingModeChanged(bool isReplanting) => OnReplantingModeChanged.Raise(isReplanting);

    public static void Trigger_OnCrateOpened(LootBoxSetting? crate) => OnCrateOpened.Raise(crate);

    public static void Trigger_AdViewed(string adViewSource) => OnAdViewed.Raise(adViewSource);

    public static void Trigger_TapBudCreated(PlotComponent plot) => OnTapBudCreated.Raise(plot);

    public static void Trigger_FreeDeliveryClaimed(FreeDeliverySlotState slotState) => OnFreeDeliveryClaimed.Raise(slotState);

    public static void Trigger_DailyDealClaimed(StoreDailyDealSetting deal) => OnDailyDealClaimed.Raise(deal);

    public static void Trigger_FreeCrateClaimed() => OnFreeCrateClaimed.Raise();

    public static void Trigger_StrainUpgraded(StrainState strain) => OnStrainUpgraded.Raise(strain);

    public static void Trigger_StrainCardsAwarded(StrainState strain, bool hasUnlocked) =>
        OnStrainCardsAwarded.Raise(strain, hasUnlocked);

    public static void Trigger_ManagerUpgraded(ManagerState manager) => OnManagerUpgraded.Raise(manager);

    public static void Trigger_Prestige(GrowLocationState location) => OnPrestige.Raise(location);

    public static void Trigger_PlotMilestoneReached(string plotKey) => OnPlotMilestoneReached.Raise(plotKey);

    public static void Trigger_DispensaryMilestoneReached() => OnDispensaryMilestoneReached.Raise();

    public static void Trigger_ProcessingMilestoneReached() => OnProcessingMilestoneReached.Raise();

    public static void Trigger_ConsumableBoostStateChange(string boostId) => OnConsumableBoostStateChanged.Raise(boostId);

    private sealed class Events
    {
        public readonly GameEvent CashChanged = new();
        public readonly GameEvent<string, double> CashAdded = new();
        public readonly GameEvent<CountryState> CashBalanceUpdated = new();
        public readonly GameEvent<int> GemsAdded = new();
        public readonly GameEvent LanguageChanged = new();
        public readonly GameEvent<int> PlotAssigned = new();
        public readonly GameEvent GrowRoomUpgradeOptionChanged = new();
        public readonly GameEvent PopupStateChanged = new();
        public readonly GameEvent<string, int> InventoryChanged = new();
        public readonly GameEvent GameConfigReloaded = new();
        public readonly GameEvent BeforeLocationChange = new();
        public readonly GameEvent LocationChanged = new();
        public readonly GameEvent GrowRoomExpanded = new();
        public readonly GameEvent<ManagerLocationState> ManagerAbilityStarted = new();
        public readonly GameEvent<ManagerLocationState> ManagerActivated = new();
        public readonly GameEvent<ManagerLocationState> ManagerAssigned = new();
        public readonly GameEvent<ManagerLocationState> ManagerDeactivated = new();
        public readonly GameEvent<bool> ReplantingModeChanged = new();
        public readonly GameEvent<LootBoxSetting?> CrateOpened = new();
        public readonly GameEvent<string> AdViewed = new();
        public readonly GameEvent<PlotComponent> TapBudCreated = new();
        public readonly GameEvent<FreeDeliverySlotState> FreeDeliveryClaimed = new();
        public readonly GameEvent<StoreDailyDealSetting> DailyDealClaimed = new();
        public readonly GameEvent FreeCrateClaimed = new();
        public readonly GameEvent<StrainState> StrainUpgraded = new();
        public readonly GameEvent<StrainState, bool> StrainCardsAwarded = new();
        public readonly GameEvent<ManagerState> ManagerUpgraded = new();
        public readonly GameEvent<GrowLocationState> Prestige = new();
        public readonly GameEvent<string> PlotMilestoneReached = new();
        public readonly GameEvent DispensaryMilestoneReached = new();
        public readonly GameEvent ProcessingMilestoneReached = new();
        public readonly GameEvent<string> ConsumableBoostStateChanged = new();
    }
}
