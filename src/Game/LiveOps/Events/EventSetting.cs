namespace Greenstack.Game;

/// <summary>The design row of a live event.</summary>
public sealed class EventSetting : BaseNonComponent
{
    /// <summary>Begins with "event"; also the id of the event's location and of its country.</summary>
    [JsonKey("k")] public string Key = "";

    [JsonKey("n")] public string Name = "";
    [JsonKey("etp")] public string EventType = "";
    [JsonKey("egt")] public string GoalType = "";
    [JsonKey("ssd")] public string StrainSortOrderDefault = "";
    [JsonKey("sts")] public long StartTimestamp;
    [JsonKey("ets")] public long EndTimestamp;

    /// <summary>The id that its curves and managers are listed under.</summary>
    [JsonKey("l")] public string LocationBalanceId = "";

    /// <summary>For an event without its own location and country: the id of those that it copies.</summary>
    public string VenueId = "";

    [JsonKey("sg")] public string StrainGroupKey = "";
    [JsonKey("ls")] public string LocationSkinId = "";
    [JsonKey("i")] public string IconName = "";
    [JsonKey("cs")] public string CashSkinName = "";
    [JsonKey("erg")] public string EventRewardGroup = "";
    [JsonKey("eog")] public string EventOfferGroup = "";
    [JsonKey("ms")] public int MaxSeeds;
    [JsonKey("ab")] public int AdBonusMultiplier;
    [JsonKey("tb")] public string TutorialBoostDropId = "";

    private Sprite? mEventIcon;

    /// <summary>The name in the player's language if it is a text key; otherwise the name as it stands.</summary>
    public string Title => LocalizationController.Format(Name);

    public CurrencySkin? CashSkin => CurrencySkin.Find(CashSkinName);

    public string EventId => Key;

    public string CountryId => Key;

    public CountrySetting? CountrySetting => GameSettingsManager.FindCountry(Key);

    public bool IsEventLive => Period.IsLive;

    public bool HasEventEnded => Period.HasEnded;

    public long TimeRemaining => Period.TimeRemaining;

    public EventRewardSetting[] Rewards => GameSettingsManager.FindEventRewards(EventRewardGroup);

    public long TimeUntilStart => Math.Max(0, StartTimestamp - TimeManager.Time);

    /// <summary>The key of the goal that gives the event's strain; empty when none does.</summary>
    public string ItemRewardKey => StrainReward?.Key ?? "";

    public Sprite? IconSprite => IconName.Length > 0 ? AssetManager.FindSprite(IconName) : null;

    public Sprite? DefaultIcon => AssetManager.FindSprite("Trophy-Sillouette");

    public Sprite? EventIcon => mEventIcon ??= IconSprite ?? StrainReward?.Rewards[0].IconSprite ?? DefaultIcon;

    private EventRewardSetting? StrainReward => Array.FindLast(Rewards, reward => reward.AwardsStrain);

    private Period Period => new(StartTimestamp, EndTimestamp);
}
