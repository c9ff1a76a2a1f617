namespace Greenstack.Game;

/// <summary>
/// The global constants of the design data. Times are seconds, speeds are units a second, and a "row" is a plot.
/// </summary>
public sealed class DefaultSettings
{
    // A new player and the tutorial
    public int StartingGems;
    public double TutorialCollectRequirement;
    public string TutorialBoostKey = "";
    public int IdleIncomeHUDMinimumTutorialStepToShow = 9;

    // Clock, time away and saving
    /// <summary>The longest frame that the game clock counts.</summary>
    public float MaxTimeDeltaFromUpdate;

    /// <summary>The most seconds that one economy step pays.</summary>
    public float MaxSecondsIdleIncome;

    public double IdleProfitPopupMinTimeAway;
    public float LocalSaveInterval;
    public float CloudSaveCarrierInterval = 600;
    public float CloudSaveWiFiInterval = 600;
    public int IdleIncomeGemMultiplier = 3;
    public int IdleIncomeGemCost = 10;
    public int MinLocationsForCollectAll;

    // Grow room
    public float TopConveyorSpeed = 100;
    public float GrowTableConveyorSpeed = 100;
    public float WalkTimeBetweenPlants;
    public float GrowRoomMaxTouchesPerSecond;
    public float TapWorkerTimeChunk;
    public float StrainBaseProfit;
    public int ReplantTokinFeeCommon;
    public int ReplantTokinFeeRare;
    public int ReplantTokinFeeEpic;
    public int ReplantTokinFeeLegendary;
    public int ReplantAdCooldown = 86400;

    /// <summary>Re-sorting is offered when it would raise the output by this factor.</summary>
    public double AutoSortRatio;

    // Processing room and cart
    public float CartSpeedBase;
    public float CartSpeedBack;
    public float CartMaxSpeed;
    public float CartMinSpeed;
    public float CartDistancePerPlot;
    public float CartDistancePerRoom;
    public bool UnloadAfterLastTable;
    public float LoadTime;
    public float UnloadTime;
    public float ProcessingDurationBase;

    // Dispensary and the balance of the rooms
    public float DispensaryTransactionTime;
    public float DispensaryBaseCustomerSpeed;
    public float DispensaryCustomerRate;
    public float RoomFillIndicatorMax;

    /// <summary>The rooms are out of balance when the fastest exceeds the slowest by this factor.</summary>
    public float BalancedIdleRatio;

    // Camera and map
    public float ScrollingMomentumDampner;
    public float ScrollingSpringStrength;
    public bool IsCanadaUnlockable;

    // Gem prices
    /// <summary>Tokins for one gem, despite the name.</summary>
    public float GemCostPerLazyTokin;

    public float LazyPurchaseMaxSeconds;

    /// <summary>The least profit per second that instant income is based on.</summary>
    public float MinCashPurchaseValue;

    public int MinGemsLazyAd;
    public double CommonCardGemCost;
    public double RareCardGemCost;
    public double EpicCardGemCost;
    public bool CanPurchaseStrainCard;
    public bool CanPurchaseManagerCard;

    // Ad boost and host offers
    public double AdViewMultiplierBoostMaxTime;
    public double AdViewMultiplierBoostTimePerAd;
    public float AdViewMultiplierBoost;
    public int GemCostProfitBoost;
    public int HostOfferDuration;
    public int HostOfferCooldown;
    public int HostOfferMaxPerCycle;
    public int HostOffersCycleLength;
    public int HostOfferMinRowCount;
    public int EventHostOfferDuration;
    public int EventHostOfferCooldown;
    public int EventHostOfferMaxPerCycle;
    public int EventHostOffersCycleLength;
    public int EventHostOfferMinRowCount;

    // Crates, deliveries and goals
    public int GoalSlotCooldown;
    public int DeliverySlotCooldown;
    [JsonAlias("freeDeliveryCooldown")] public int FreeDeliveryCooldownTime;
    public int GoalsEligibleAfterRow;
    public int GoalReplaceAdCooldown;
    [JsonAlias("maxFreeCrates")] public int MaxFreeCratesStacking = 2;

    // Events and tournaments
    public int EventOfferInterstitialCooldown;
    public int EventOfferMinRowCount;
    public int EventComingSoonLimit;
    public int EventOfferHideTime;
    [JsonAlias("tournamentRowUnlock")] public int TournamentRowUnlockRequirement;
    public int TableCountShowEventIcon = 3;

    /// <summary>A tournament can only be joined while more than this is left of it.</summary>
    public int TournamentJoinWindow;

    // Store
    public string FirstPurchaseIAPId = "";
    public float FirstPurchaseBonusGems;
    public int PackageDealInterstitialCooldown;
    public int PackageDealInterstitialPurchaseCooldown;
    public int DailyDealRefreshInterval = 86400;
    public int DealHUDShowDelay = 20;
    public int DealHUDPurchaseCooldown = 86400;
    public bool ShowProfitBoostIAP;
    public bool IsOfferwallEnabled;

    // Friends and social pages
    public string FacebookPageUrl = "";
    public string TwitterPageUrl = "";
    public string InstagramPageUrl = "";
    public string RedditPageUrl = "";
    public int FbConnectGemReward;
    public int SocialClickReward;
    public bool ShowFBSocial;
    public bool ShowTwSocial;
    public bool ShowRedditSocial;
    public bool ShowIgSocial;
    public bool ShowFBSocialReward;
    public bool ShowTwSocialReward;
    public bool ShowRedditSocialReward;
    public bool ShowIgSocialReward;
    public int FriendProfitBoost;
    public int NameResetCost;
    public int MaxFriends;

    // Reviews, news, privacy and support
    public string RateGameAndroidUrl = "";
    public string PrivacyPolicyUrl = "";
    public string TermsOfServiceUrl = "";
    public string SupportEmail = "";
    public string NewsUrl = "";
    public int NewsCheckInterval = 600;
    public int HideNews;
    public int ShowReviewRow;
    public int MaxReviewPromptInterval;
    public int MaxReviewPromptCount;
    public int RequirePrivacyAgreement;
    public string PrivacyPolicyVersion = "";

    // Versions, content and reporting
    public float EconomyTrackEventInterval;
    public string AndroidAppStoreUrl = "";
    public string AndroidRequiredVersion = "";
    public float SessionStartPollInterval;
    public string RemoteAssetsUrl = "";
    public string RemoteAssetsVersion = "";
    public string TextVersion = "";

    // Accepted in design data, read by nothing
    public float CrateTutorialShowDelay;
    public float TutorialAdBoostShowDelay;
    public float MinTableMapUnlock;
    public int Upgrade1xMaxShowAfterRows = 3;
    public float IncomeAlertCooldown;
    public float IncomeAlertThreshold;
    public bool ShowIdleIncomeGemPurchase;
    public double GrowRoomManagerCostBase;
    public double GrowRoomManagerCostMultiplier;
    public long AutoSortTime;
    public bool EnableAutomaticReplantShowing;
    public int BoxImprovedCost;
    public int BoxLegendaryCost;
    public float GemCostPerMinute;
    public bool CanBuyProfitBoost;
    public string CreditsUrl = "";
    public string RateGameiOSUrl = "";
    public string RateGameBugsUrl = "";
    public int RateGamePromptsLimit;
    public int RateGamePromptInterval;
    public int RateGamePromptIdleTime;
    public string iOSAppStoreUrl = "";
    public string iOSRequiredVersion = "";

    public string AppStoreUrl => AndroidAppStoreUrl;

    public DefaultSettings Copy() => (DefaultSettings)MemberwiseClone();
}
