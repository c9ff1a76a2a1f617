namespace Greenstack.Game;

/// <summary>
/// The player's record of one live event, which may exist before they have joined it.
/// The event's key is also the id of its location and of the country that holds its cash.
/// </summary>
public sealed partial class EventState(string key) : BaseNonComponent
{
    private const float AdBoostOfUnknownEvent = 2;

    [JsonKey("k")] public string Key = key;

    /// <summary>When the player joined; 0 until then.</summary>
    [JsonKey("sts")] public long StartedTimestamp;

    /// <summary>The design row as it was last listed, for <see cref="EventSetting"/>.</summary>
    [JsonKey("row")] public EventSetting? ListedRow;

    [JsonKey("hcr")] public bool HasCollectedRewards;
    [JsonKey("d")] public Dictionary<string, EventStrainState> EventStrains = [];
    [JsonKey("ems")] public Dictionary<string, ManagerState> EventManagers = [];
    [JsonKey("rs")] public List<EventRewardGoalState> RewardGoalState = [];
    [JsonKey("ab")] public List<ConsumableBoostState> ActiveBoosts = [];
    [JsonKey("hst")] public bool HasSeenTutorial;
    [JsonKey("hsft")] public bool HasSeenFertilizerTutorial;
    [JsonKey("hsrt")] public bool HasSeenReplantTutorial;
    [JsonKey("hseci")] public bool HasSeenEventCountdownInterstitial;
    [JsonKey("hsesi")] public bool HasSeenEventStartedInterstitial;
    [JsonKey("scs")] public int SessionCountAtStart;
    [JsonKey("gtsie")] public float GameTimeSpentInEvent;
    [JsonKey("gsie")] public int GemsSpentInEvent;
    [JsonKey("eos")] public List<EventOfferState> EventOffers = [];
    [JsonKey("le")] public bool LegendaryEligible;
    [JsonKey("cao")] public string? CurrentAdOffer;
    [JsonKey("pao")] public string? PreviousAdOffer;
    [JsonKey("caoc")] public int CurrentAdOfferCount;

    public EventState()
        : this("")
    {
    }

    /// <summary>
    /// Null if the design data no longer lists a running event, whose shop is gone with it. An event that is over keeps its row,
    /// so that players can collect what they won however late they return.
    /// </summary>
    public EventSetting? EventSetting
    {
        get
        {
            if (GameSettingsManager.FindEvent(Key) is { } listed)
                return ListedRow = listed;
            return ListedRow is { HasEventEnded: true } ? ListedRow : null;
        }
    }

    public bool HasJoinedEvent => StartedTimestamp > 0;

    /// <summary>An event that the current design data doesn't list may still be running.</summary>
    public bool HasEventEnded => EventSetting is { HasEventEnded: true };

    public bool HasUncollectedRewards => HasJoinedEvent && !HasCollectedRewards && HasEventEnded;

    public long EndTimestamp => EventSetting?.EndTimestamp ?? TimeManager.MinTimeValue;

    public long TimeRemaining => EventSetting?.TimeRemaining ?? 0;

    /// <summary>
    /// How much of <paramref name="seconds"/> a boost with <paramref name="timeLeft"/> can still use before the event ends.
    /// </summary>
    public double SecondsOfUse(double timeLeft, double seconds)
    {
        // The event counts in whole seconds, but its boosts don't.
        double use = Math.Min(TimeRemaining - Math.Max(0, timeLeft), seconds);
        return use < 1 ? 0 : use;
    }

    public long EventTimeLeftWhenJoined => EndTimestamp - StartedTimestamp;

    public string CountryId => Key;

    public IReadOnlyCollection<string> StrainsInDeck => EventStrains.Keys;

    public Filtered<EventOfferState> PurchasedEventOffers => new(EventOffers, static offer => offer.DidPurchase);

    /// <summary>A new list, in the order in which the offers are shown.</summary>
    public List<EventOfferState> ActiveOffers => EventOfferManager.Instance.GetActiveOffers(this);

    public int ActiveOfferCount => EventOffers.CountWhere(static offer => offer.IsActive);

    /// <summary>The shop is far enough along for the event to advertise its offers.</summary>
    public bool IsReadyForOffers =>
        LocationState.DisplayPrestigeLevel > 1 || LocationState.AssignedPlotCount >= DefaultSettings.EventOfferMinRowCount;

    public string EventOfferInterstitialTimerId => $"EV_Offer_{Key}";

    public int EventSessionNumber => GameState.SessionCount - SessionCountAtStart + 1;

    public CountryState CountryState => GameState.FindOrCreateCountryState(Key);

    public override GrowLocationState LocationState => GameState.FindOrCreateLocationState(Key);

    /// <summary>The factor that a video puts on profit in this event; a bought offer can raise it.</summary>
    public float AdBoostMultiplier
    {
        get
        {
            foreach (EventOfferState offer in PurchasedEventOffers)
            {
                foreach (EventOfferRewardSetting reward in offer.OfferSetting?.Rewards ?? [])
                {
                    if (reward.Type == EventOfferRewardTypes.AdBoost)
                        return reward.ValueFloat;
                }
            }

            return EventSetting?.AdBonusMultiplier ?? AdBoostOfUnknownEvent;
        }
    }

    /// <summary>The factor that the bought offers put on the event's sales.</summary>
    public float ProfitBoostMultiplier
    {
        get
        {
            float sum = 0;
            foreach (EventOfferState offer in PurchasedEventOffers)
            {
                foreach (EventOfferRewardSetting reward in offer.OfferSetting?.Rewards ?? [])
                {
                    if (reward.Type == EventOfferRewardTypes.ProfitMult)
                        sum += reward.ValueFloat * offer.PurchaseCount;
                }
            }

            return Math.Max(1, sum);
        }
    }

    public EventStrainState? FindStrainState(string? strainKey) =>
        strainKey is null ? null : EventStrains.GetValueOrDefault(strainKey);

    public bool HasEventStrain(string strainKey) => FindStrainState(strainKey) is { EventSeedCount: > 0 };

    /// <summary>A strain that is new to the deck gets the player's own level, but no seeds.</summary>
    public EventStrainState FindOrCreateStrainState(string strainKey) =>
        FindStrainState(strainKey) ?? (EventStrains[strainKey] =
            EventStrainState.FromStrainState(Key, GameState.FindOrCreateStrainState(strainKey, GameState.FirstLocationId)));

    /// <summary>Replaces the deck with the strains that an event gives to everybody.</summary>
    public void AssignStrains(string eventKey, IEnumerable<EventAssignedStrain> rows)
    {
        EventStrains = [];
        foreach (EventAssignedStrain row in rows)
        {
            EventStrains[row.StrainId] = new EventStrainState(row.StrainId)
            {
                EventId = eventKey,
                Level = row.StrainLevel,
                EventSeedCount = row.SeedCount,
            };
        }
    }

    /// <summary>Replaces the deck with seeds of the player's own strains, which keep their levels.</summary>
    public void PickStrains(IReadOnlyDictionary<string, int> seedsByStrain)
    {
        EventStrains = [];
        foreach ((string strainKey, int seeds) in seedsByStrain)
            FindOrCreateStrainState(strainKey).EventSeedCount = seeds;
    }

    public EventOfferState? FindOffer(string? offerId)
    {
        foreach (EventOfferState offer in EventOffers)
        {
            if (offer.OfferId == offerId)
                return offer;
        }

        return null;
    }

    public ManagerState? FindManagerState(string? managerKey) =>
        managerKey is null ? null : EventManagers.GetValueOrDefault(managerKey);

    /// <summary>The managers of an event are unlocked from the start.</summary>
    public ManagerState FindOrCreateManagerState(string managerKey) =>
        FindManagerState(managerKey) ?? (EventManagers[managerKey] = new ManagerState(managerKey) { Level = 1 });
}
