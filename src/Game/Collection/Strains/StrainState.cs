namespace Greenstack.Game;

/// <summary>
/// The player's record of a strain. Its level decides its profit and its seeds, which are the plots on which it may grow.
/// </summary>
public class StrainState(string key) : CollectibleState(key)
{
    private string? cardKey;
    private DesignRows rows;

    public StrainSetting? StrainSetting => Rows.Strain;

    public StrainLevelSettings? CurrentLevelSettings => Rows.Level;

    public StrainLevelSettings? NextLevelSettings => Rows.NextLevel;

    public StrainPropertySetting? CurrentPropertyLevelSettings => Rows.Properties;

    public StrainPropertySetting? NextPropertyLevelSettings => Rows.NextProperties;

    public bool isMaxLevel => NextLevelSettings is null;

    public bool isMaxPropertyLevel => NextPropertyLevelSettings is null;

    public string StrainCardItemKey => CardKey;

    public int StrainCardCount => CardCount;

    public double ProfitMultiplier => YieldIn(GameSettingsManager.Settings).ProfitMultiplier;

    /// <summary>The figure that strains are ranked by.</summary>
    public double BaseProductionPPS => CurrentPropertyLevelSettings?.BaseBudValuePerSecond ?? 0;

    /// <summary>The plots that grow the strain, over all ordinary locations.</summary>
    public virtual int CurrentPlacementCount
    {
        get
        {
            int count = 0;
            foreach (PlotState plot in GameStateQuery.AssignedPlotsNonEventLocations)
                count += plot.StrainKey == Key ? 1 : 0;
            return count;
        }
    }

    public virtual int MaxSeedsAvailable => IsUnlocked ? Math.Max(0, CurrentLevelSettings?.PlacementLimit ?? 0) : 0;

    public int CurrentSeedsAvailable => IsUnlocked ? Math.Max(0, MaxSeedsAvailable - CurrentPlacementCount) : 0;

    public bool IsUnderPlacementLimit => CurrentPlacementCount < MaxSeedsAvailable;

    protected override string CardKey => cardKey ??= "sc" + Key;

    protected override LevelCostSetting? LevelRow => CurrentLevelSettings;

    protected override LevelCostSetting? NextLevelRow => NextLevelSettings;

    private DesignRows Rows
    {
        get
        {
            if (NeedsRows(GameSettingsManager.Settings))
                LookUpRows();
            return rows;
        }
    }

    public void LoadDefaults() => Level = 0;

    public int CurrentPlacementCountByCountry(string countryId) => PlotsIn(countryId).Count();

    /// <summary>What its plots there earn as long as no other room holds them back.</summary>
    public double CurrentProductionByCountry(string countryId) =>
        PlotsIn(countryId).Sum(static plot => GameStateQuery.Multiplied(plot.ProfitPerSecond, plot.LocationState));

    /// <summary>
    /// Whether it grows in a shop where another room is slower than the tables, or would be after the strain's next level.
    /// That shop earns less than its tables produce.
    /// </summary>
    public bool IsHeldBackSomewhere() => GameStateQuery.AssignedPlotsNonEventLocations
        .Where(plot => plot.StrainKey == Key)
        .Select(static plot => plot.LocationState)
        .Distinct()
        .Any(shop => RoomRates.WithoutAbilities(shop).With(ManagerRoles.GrowRoom, NextLevelGain(shop)).Slowest
            != ManagerRoles.GrowRoom);

    /// <summary>The factor by which its next level speeds up a shop's tables. It is 1 where there is nothing to gain.</summary>
    public double NextLevelGain(GrowLocationState shop)
    {
        double gain = (NextPropertyLevelSettings?.ProfitMultiplier / ProfitMultiplier ?? 1) - 1;
        double share = GameStateQuery.AssignedPlotsNonEventLocations
            .Where(plot => plot.StrainKey == Key && plot.LocationState == shop)
            .Sum(static plot => plot.BaseProfitPerSecond) / shop.GrowRoom.BaseProductionPerSecond;
        return 1 + (gain * share);
    }

    /// <summary>All of a strain's cards are granted through here.</summary>
    public void AwardCards(int cardCount, string source)
    {
        bool wasLocked = !IsUnlocked;
        TakeCards(cardCount);
        RarityLevels? rarity = StrainSetting?.Rarity;
        if (rarity is not null)
            GameState.StrainCardsCollected(rarity.Value) += cardCount;
        ReportCards("earn_strain_cards", "strain_id", cardCount, rarity, source);
        GameEvents.Trigger_StrainCardsAwarded(this, wasLocked);
    }

    public bool LevelUp()
    {
        if (!BuyLevel("Strain-LevelUp-"))
            return false;
        SoundManager.Play("UpgradeItemMilestone");
        AnalyticsManager.StrainLevelUp(Key, Level);
        GameEvents.Trigger_StrainUpgraded(this);
        return true;
    }

    protected override LevelCostSetting? FindLevelRow(int level) => GameSettingsManager.FindStrainLevel(level, Key);

    /// <summary>What the production formula needs to know about the strain.</summary>
    internal (StrainSetting? Setting, double ProfitMultiplier) YieldIn(GameSettings design)
    {
        if (NeedsRows(design))
            LookUpRows();
        return (rows.Strain, rows.Properties?.ProfitMultiplier ?? 1);
    }

    private void LookUpRows()
    {
        rows = new DesignRows(
            GameSettingsManager.FindStrain(Key),
            GameSettingsManager.FindStrainLevel(Level, Key),
            GameSettingsManager.FindStrainLevel(Level + 1, Key),
            GameSettingsManager.FindStrainPropertyLevel(Level, Key),
            GameSettingsManager.FindStrainPropertyLevel(Level + 1, Key));
        if (IsUnlocked && rows.Properties is null)
            Log.Warning("CurrentPropertyLevelSettings is null and shouldn't be.");
    }

    private IEnumerable<PlotState> PlotsIn(string countryId) => GameStateQuery.AssignedPlotsNonEventLocations
        .Where(plot => plot.StrainKey == Key && plot.LocationState.CountryId == countryId);

    private readonly record struct DesignRows(
        StrainSetting? Strain,
        StrainLevelSettings? Level,
        StrainLevelSettings? NextLevel,
        StrainPropertySetting? Properties,
        StrainPropertySetting? NextProperties);
}
