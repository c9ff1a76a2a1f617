/*
 * Holds the design data as plain public fields, which DesignCheck walks by reflection. Problems
 * are reported under the field's name, so a table added as a public field gets the checks for
 * nulls, finite numbers and valid enumerations without further code. The more specific checks run
 * only if that walk finds nothing. Rows refer to each other by string keys, and in some tables
 * their order matters.
 */
namespace Greenstack.Game;

/// <summary>The root of the design data: every table of the game. A table that a document leaves out is empty.</summary>
public sealed class GameSettings
{
    /// <summary>Identifies this version of the design data. When it changes, everything built from the data is rebuilt.</summary>
    public string SettingID = "";

    public DefaultSettings Defaults = new();
    public LocationGameSettings[] LocationSettings = [];
    public ItemSetting[] ItemSettings = [];
    public LootTableEntrySetting[] LootTables = [];
    public LootBoxEntrySetting[] LootBoxes = [];
    public StrainLevelSettings[] StrainLevelSettings = [];
    public StrainSetting[] Strains = [];
    public ManagerSetting[] Managers = [];
    public CountrySetting[] Countries = [];
    /// <summary>
    /// CurveValue takes the first segment that covers x, so order matters: with segments 1 to 10
    /// and 10 to 20, x = 10 uses the first.
    /// </summary>
    public Dictionary<string, List<CurveSetting>> Curves = [];
    public ConsumableBoostSetting[] ConsumableBoosts = [];
    public CrateScheduleSetting[] FreeChestSchedule = [];
    [JsonAlias("prestige")] public Dictionary<string, List<LocationPrestigeSetting>> LocationPrestige = [];
    public StoreChestSetting[] StoreChests = [];
    public StoreGemOfferSetting[] StoreGemOffers = [];
    public StoreBudOfferSetting[] StoreBudOffers = [];
    public StorePackageSetting[] StorePackages = [];
    /// <summary>
    /// Bands must start at 0 and join up in ascending order. With bands ending at 60 and 300, a
    /// wait of 60 gets the first, 61 the second, and 1000 the last.
    /// </summary>
    public TimeSkipCostSetting[] TimeSkipCosts = [];
    public StoreDailyDealSetting[] DailyDeals = [];
    public StoreDailyDealSlotSetting[] DailyDealSlots = [];
    public StrainPropertySetting[] StrainProperties = [];
    public LabelSetting[] Labels = [];
    public GoalSetting[] Goals = [];
    [JsonAlias("goalRewards")] public GoalRewardScheduleSetting[] GoalRewardSchedule = [];
    [JsonAlias("freeDelivery")] public FreeDeliverySetting[] FreeDeliveries = [];
    public EventSetting[] Events = [];
    public EventRewardSetting[] EventRewards = [];
    public EventOfferSetting[] EventOffers = [];
    public EventAssignedStrain[] EventAssignedStrains = [];
    [JsonAlias("referral")] public ReferralRewardSetting[] ReferralRewards = [];
    public SaleSetting[] Sales = [];
    public AdOfferSetting[] AdOffers = [];
    public TestGroupSetting[] TestGroups = [];
    public PermanentOfferSetting[] PermanentOffers = [];
    public DailyRewardSetting[] DailyRewards = [];
    public TournamentEventSetting[] Tournaments = [];
    public TournamentEventRewardSetting[] TournamentRewards = [];
    public TournamentGoalSetting[] TournamentGoals = [];
    public ManagerLevelSettings[] ManagerLevels = [];
    public ManagerUpgradeSettings[] ManagerUpgrades = [];
}
