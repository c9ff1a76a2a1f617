using System.Globalization;

namespace Greenstack.Game;

/// <summary>
/// Decides when the host comes and what she brings, and grants it when it is claimed. The ordinary game and each event
/// have their own offer, count and timers.
/// </summary>
public sealed class AdOfferManager : BaseGameManager<AdOfferManager>
{
    public const string ClaimedByAd = "Ad";
    public const string ClaimedByGems = "Gems";

    public event Action? OnAdOfferClaimed;

    /// <summary>Also null for an offer that the design data no longer has.</summary>
    public AdOfferSetting? ActiveOffer => string.IsNullOrEmpty(CurrentKey) ? null : GameSettingsManager.FindAdOffer(CurrentKey);

    public bool IsAdOfferActive => ActiveOffer is not null;

    public ref int CurrentCycleAdOfferCount =>
        ref EventRecord is { } record ? ref record.CurrentAdOfferCount : ref GameState.CurrentAdOfferCount;

    public bool IsEligibleForAdOffers => (!EventManager.IsCurrentLocationEvent && GameStateQuery.LocationUnlockedCount > 1)
        || GameStateQuery.HighestAssignedPlotIndex >= Rules.MinRowCount;

    private static EventState? EventRecord => EventManager.CurrentLocationEventState;

    private static ref string? CurrentKey =>
        ref EventRecord is { } record ? ref record.CurrentAdOffer : ref GameState.CurrentAdOffer;

    private static ref string? PreviousKey =>
        ref EventRecord is { } record ? ref record.PreviousAdOffer : ref GameState.PreviousAdOffer;

    private static HostOfferRules Rules =>
        EventManager.IsCurrentLocationEvent ? HostOfferRules.AtEvents(DefaultSettings) : HostOfferRules.Ordinary(DefaultSettings);

    /// <summary>
    /// Starts an offer, if possible a different one from the last. Null if the table has none for this kind of place.
    /// </summary>
    public AdOfferSetting? PickNextAdOffer()
    {
        AdOfferSetting[] pool = Array.FindAll(GameSettingsManager.Settings.AdOffers, IsForThisKindOfPlace);
        if ((pool.Where(IsPreferred).WeightedRandom(static row => row.Weight) ?? pool.Random()) is not { } offer)
            return null;
        CurrentKey = offer.Key;
        CurrentCycleAdOfferCount++;
        StartOfferTimer();
        return offer;
    }

    public void StartOfferTimer()
    {
        TimerManager.RemoveTimer(Rules.CooldownTimer);
        TimerManager.SetTimeLeft(Rules.OfferTimer, Rules.Duration);
    }

    /// <summary>Ends the active offer and starts the pause before the next.</summary>
    public void StartCooldown()
    {
        PreviousKey = CurrentKey;
        CurrentKey = "";
        TimerManager.RemoveTimer(Rules.OfferTimer);
        TimerManager.SetTimeLeft(Rules.CooldownTimer, Rules.Cooldown);
    }

    public void SkipOffer() => StartCooldown();

    /// <summary>Pays the offer's gem price and claims it. Returns false and changes nothing if there are too few gems.</summary>
    public bool TryBuyOffer(AdOfferSetting offer)
    {
        if (!GameState.DeductGems(offer.GemPrice, offer.Key, "AdOffer"))
            return false;
        ClaimOffer(offer, ClaimedByGems);
        return true;
    }

    /// <param name="offer">Needn't be the active one any more, since a video may have outlasted it.</param>
    /// <param name="source"><see cref="ClaimedByAd"/> or <see cref="ClaimedByGems"/>.</param>
    public void ClaimOffer(AdOfferSetting offer, string source)
    {
        StartCooldown();
        AnalyticsManager.Send("ad_offer_claim", new() { ["offer"] = offer.Key, ["source"] = source });
        Grant(offer);
        GameStateSaveManager.Instance.RequestSave();
        OnAdOfferClaimed?.Invoke();
    }

    protected override void OnUpdate()
    {
        if (!GameStateManager.HasState)
            return;

        HostOfferRules rules = Rules;
        if (!TimerManager.IsTimerRunning(rules.CycleTimer))
        {
            TimerManager.SetTimeLeft(rules.CycleTimer, rules.CycleLength);
            CurrentCycleAdOfferCount = 0;
        }

        if (IsAdOfferActive)
        {
            if (!TimerManager.IsTimerRunning(rules.OfferTimer))
                StartCooldown();
        }
        else if (CurrentCycleAdOfferCount < rules.MaxPerCycle && !TimerManager.IsTimerRunning(rules.CooldownTimer)
            && IsEligibleForAdOffers && Array.Exists(GameSettingsManager.Settings.AdOffers, IsForThisKindOfPlace))
        {
            PickNextAdOffer();
        }
    }

    private static bool IsForThisKindOfPlace(AdOfferSetting offer) =>
        EventManager.IsEventId(offer.MinLocation) == EventManager.IsCurrentLocationEvent;

    private static bool IsPreferred(AdOfferSetting offer)
    {
        if (offer.Key == CurrentKey || offer.Key == PreviousKey
            || (offer.BoostSetting is { } boost && ConsumableBoostManager.Instance.SecondsOfUse(boost) <= 0))
            return false;
        if (EventManager.IsCurrentLocationEvent)
            return true;

        // A location that the player has never looked at has no record yet, but it is locked all the same.
        bool isReached = GameState.FindLocationState(offer.MinLocation)?.IsUnlocked
            ?? GameSettingsManager.FindLocation(offer.MinLocation) is null;
        bool isOutgrown = LocationNumber(offer.MaxLocation) < LocationNumber(GameStateQuery.HighestUnlockedLocation);
        return isReached && !isOutgrown;
    }

    /// <summary>Null for an id that isn't a number, which sets no limit.</summary>
    private static int? LocationNumber(string id) =>
        int.TryParse(id, CultureInfo.InvariantCulture, out int number) ? number : null;

    private static void Grant(AdOfferSetting offer)
    {
        int amount = offer.RewardValueInt;
        switch (offer.RewardType)
        {
            case RewardDropTypes.Boost when offer.BoostSetting is { } boost:
                OverlayMessage?.Show(
                    TryStartBoost(boost) ? offer.Label : LocalizationController.Format("om-onDealBuy"));
                break;
            case RewardDropTypes.Gems:
                GameState.AddGems(amount, arePaid: false, offer.Key);
                DooberController?.DropGems(amount, default);
                OverlayMessage?.Show($"+{offer.Label}");
                break;
            case RewardDropTypes.Buds:
                GameState.AddTokins(amount, offer.Key);
                DooberController?.DropTokins(amount, default);
                OverlayMessage?.Show($"+{offer.Label}");
                break;
            case RewardDropTypes.Cards or RewardDropTypes.ManagerCards:
                GrantCards(offer);
                break;
            case RewardDropTypes.Crate:
                CrateDelivery.Give(CrateSettingsQuery.ParseCrateSkin(offer.RewardValue));
                break;
            default:
                Log.Error($"Host offer {offer.Key} gives nothing");
                break;
        }
    }

    /// <summary>False if the boost would do nothing now. The player then keeps it.</summary>
    private static bool TryStartBoost(ConsumableBoostSetting boost)
    {
        InventoryManager.AddItem(boost.Key, 1);
        bool hasStarted = ConsumableBoostManager.Instance.BuyBoost(boost);
        if (boost.BoostType == ConsumableBoostType.ProfitMultiplier)
            DooberController?.DropBoost(boost, 1, default, HUDController.Required.ProfitBoostDooberTarget);
        return hasStarted;
    }

    private static void GrantCards(AdOfferSetting offer)
    {
        var drop = new LootDropData(offer.Key);
        drop.AssignFromLootTable(offer.CardLootTable, assignRandomDropValue: true);
        drop.DroppedValue = offer.CardCount;
        CrateDelivery.Give(drop);
    }
}
