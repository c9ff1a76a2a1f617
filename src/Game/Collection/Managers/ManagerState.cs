/*
 * Turns a manager's saved level and cards into the ability that the level gives and the price of
 * the next one. Both come from design rows, which are looked up by key and level and kept together
 * in one cached set, so most properties here are only views of it. Cards come in through
 * AwardCards, and LevelUp buys the next level and announces it.
 */
namespace Greenstack.Game;

/// <summary>The player's record of a manager: the level, and with it the strength of the ability.</summary>
public sealed class ManagerState : CollectibleState
{
    /// <summary>How many times the ability was used.</summary>
    public int ActivatedCount;

    private string? cardKey;
    private DesignRows rows;

    public ManagerState(string key)
        : base(key) => LoadDefaults();

    public ManagerSetting? ManagerSetting => GameSettingsManager.FindManager(Key);

    public ManagerLevelSettings? CurrentLevelSettings => Rows.Cost;

    public ManagerLevelSettings? NextLevelSettings => Rows.NextCost;

    /// <summary>The ability at the manager's level; a locked manager shows that of level 1.</summary>
    public ManagerUpgradeSettings? CurrentUpgradeLevelSettings => Rows.Ability;

    public ManagerUpgradeSettings? NextUpgradeLevelSettings => Rows.NextAbility;

    /// <summary>Found, but never put to work.</summary>
    public bool IsUntried => IsUnlocked && ActivatedCount <= 0;

    /// <summary>
    /// There is no flag for the top level: it is reached when the design data has no cost row for
    /// Level + 1. Ability rows are looked up separately, so IsMaxUpgradeLevel can differ.
    /// </summary>
    public bool IsMaxLevel => NextLevelSettings is null;

    public bool IsMaxUpgradeLevel => NextUpgradeLevelSettings is null;

    /// <summary>
    /// True only if the current event location holds this record under the key. With no event
    /// manager the left side is null, so the answer is false.
    /// </summary>
    public override bool IsOnLoan => EventManager.InstanceOrNull?.CurrentLocationEventState?.FindManagerState(Key) == this;

    public string ManagerCardInventoryKey => CardKey;

    public int ManagerCardCount => CardCount;

    public Booster? Boost => CurrentUpgradeLevelSettings?.Boost;

    public Booster? Boost2 => CurrentUpgradeLevelSettings?.Boost2;

    public Booster? NextBoost => NextUpgradeLevelSettings?.Boost;

    public Booster? NextBoost2 => NextUpgradeLevelSettings?.Boost2;

    public Booster[] AllBoosts => CurrentUpgradeLevelSettings?.AllBoosts ?? [];

    public int Duration => CurrentUpgradeLevelSettings?.Duration ?? 1;

    public int Cooldown => CurrentUpgradeLevelSettings?.Cooldown ?? 0;

    public int NextDuration => NextUpgradeLevelSettings?.Duration ?? 1;

    public int NextCooldown => NextUpgradeLevelSettings?.Cooldown ?? 0;

    protected override string CardKey => cardKey ??= "mc_" + Key;

    protected override LevelCostSetting? LevelRow => CurrentLevelSettings;

    protected override LevelCostSetting? NextLevelRow => NextLevelSettings;

    private DesignRows Rows
    {
        get
        {
            if (NeedsRows(GameSettingsManager.Settings))
            {
                // At level 0, a locked manager, the current rows are those of level 1, and so are
                // the next ones. At level 3 the pairs are 3 and 4.
                int shownLevel = Math.Max(Level, 1);
                rows = new DesignRows(
                    GameSettingsManager.FindManagerLevel(shownLevel, Key),
                    GameSettingsManager.FindManagerLevel(Level + 1, Key),
                    GameSettingsManager.FindManagerUpgradeLevel(shownLevel, Key),
                    GameSettingsManager.FindManagerUpgradeLevel(Level + 1, Key));
            }

            return rows;
        }
    }

    /// <summary>
    /// A key without a design row starts at level 0. The constructor can call this because the base
    /// constructor has already received the key that the lookup needs.
    /// </summary>
    public void LoadDefaults() => Level = ManagerSetting?.StartLevel ?? 0;

    public bool HasBoostType(BoosterTypes type) => Boost?.BoosterType == type || Boost2?.BoosterType == type;

    /// <summary>All of a manager's cards are granted through here.</summary>
    public void AwardCards(int cardCount, string source)
    {
        TakeCards(cardCount);
        RarityLevels? rarity = ManagerSetting?.Rarity;
        // Without a design row there is no rarity to count under, but the cards are still taken
        // and reported.
        if (rarity is not null)
            GameState.ManagerCardsCollected(rarity.Value) += cardCount;
        ReportCards("earn_manager_cards", "manager_id", cardCount, rarity, source);
    }

    public bool LevelUp()
    {
        // Sound, analytics and event follow only a successful purchase, so listeners don't react
        // to a refused one.
        if (!BuyLevel("Manager-LevelUp-"))
            return false;
        SoundManager.Play("UpgradeChampion");
        AnalyticsManager.ManagerLevelUp(Key, Level);
        GameEvents.Trigger_ManagerUpgraded(this);
        return true;
    }

    protected override LevelCostSetting? FindLevelRow(int level) => GameSettingsManager.FindManagerLevel(level, Key);

    private readonly record struct DesignRows(
        ManagerLevelSettings? Cost,
        ManagerLevelSettings? NextCost,
        ManagerUpgradeSettings? Ability,
        ManagerUpgradeSettings? NextAbility);
}
