namespace Greenstack.Game;

/// <summary>
/// Answers questions about the player's strains or, at an event, about the event's deck. Lists are new on every call.
/// </summary>
public sealed class StrainStateQuery : BaseGameManager<StrainStateQuery>
{
    public static StrainSetting[] LocationEligibleStrainSettings => GameSettingsManager.Settings.Strains;

    public StrainSetting[] AllStrainSettings => GameSettingsManager.Settings.Strains;

    public StrainSetting[] CommonStrainSettings => StrainSettingsByRarity(RarityLevels.Common);

    public StrainSetting[] RareStrainSettings => StrainSettingsByRarity(RarityLevels.Rare);

    public StrainSetting[] EpicStrainSettings => StrainSettingsByRarity(RarityLevels.Epic);

    public StrainSetting[] LegendaryStrainSettings => StrainSettingsByRarity(RarityLevels.Legendary);

    public List<StrainState> UnlockedStrains => Unlocked.ToList();

    public List<StrainState> LockedStrains => Records.Where(strain => !strain.IsUnlocked).ToList();

    public List<StrainState> UnlockedStrainsWithSeeds => Records.Where(strain => strain.CurrentSeedsAvailable > 0).ToList();

    public List<StrainState> UnlockedEventStrains =>
        Records.Where(strain => strain is { IsUnlocked: true, StrainSetting.IsEventStrain: true }).ToList();

    public int TotalSeedsAvailable => Unlocked.Sum(strain => strain.CurrentSeedsAvailable);

    /// <summary>There is a seed for the towns, even if the player is at an event, which has seeds of its own.</summary>
    public bool HasSeedsAtHome =>
        Records.At(GameState.FirstLocationId).Where(static strain => strain.CurrentSeedsAvailable > 0).First() is not null;

    public int MaxSeedsAvailable => Unlocked.Sum(strain => strain.MaxSeedsAvailable);

    public int TotalStrainsUnlocked => Unlocked.Count();

    public int UnplantedStrainsCount =>
        Records.Where(strain => strain is { IsUnlocked: true, CurrentPlacementCount: <= 0 }).Count();

    public int GetEligibleCardUpgradeCount => Improvable.Count();

    public int CountStrainsWithRequiredCards => Improvable.Count();

    /// <summary>The first strain whose next level can be paid and brings more profit.</summary>
    public StrainState? StrainAvailableToUpgrade => Payable.First();

    public int PayableStrainsCount => Payable.Count();

    public bool HasStrainAvailableToUpgrade => StrainAvailableToUpgrade is not null;

    public bool CanAffordUpgrade => HasStrainAvailableToUpgrade;

    /// <summary>The first strain that has the cards for its next level, even if there are too few tokins.</summary>
    public StrainState? StrainsWithRequiredCards => Improvable.First();

    public bool HasStrainRequiredCards => StrainsWithRequiredCards is not null;

    public double HighestStrainPPS => UnlockedStrains.Select(strain => strain.BaseProductionPPS).DefaultIfEmpty().Max();

    public double LowestStrainPPS => UnlockedStrains.Select(strain => strain.BaseProductionPPS).DefaultIfEmpty().Min();

    public double HighestStrainToLowestPPSRatio => HighestStrainPPS / Math.Max(1, LowestStrainPPS);

    /// <summary>The first empty plot here that the player has both the cash and a seed for.</summary>
    public PlotState? FirstPlotPlayerCanAfford => TotalSeedsAvailable > 0
        ? LocationState.FindBuiltPlot((plot, cash) => !plot.IsAssigned && plot.PlotSetting?.UnlockCost <= cash)
        : null;

    /// <summary>The first planted plot here whose next level the player can pay.</summary>
    public PlotState? FirstPlotPlayerCanAffordUpgrade =>
        LocationState.FindBuiltPlot((plot, cash) => plot.IsAssigned && plot.GetNextLevelUpgradePrice() <= cash);

    private CollectionWalk<StrainState> Records => new(AllStrainSettings, static (key, at) => GameState.FindStrainState(key, at));

    private CollectionWalk<StrainState> Unlocked => Records.Where(strain => strain.IsUnlocked);

    private CollectionWalk<StrainState> Improvable =>
        Records.Where(strain => strain.HasCardsForLevelUp && !strain.isMaxPropertyLevel);

    private CollectionWalk<StrainState> Payable => Records.Where(strain => strain.CanAffordLevelUp && !strain.isMaxPropertyLevel);

    public StrainSetting[] StrainSettingsByRarity(RarityLevels rarity) => GameSettingsManager.FindStrainsByRarity(rarity);

    /// <summary>Without a rarity, all of them; without a location, those that count at the current one.</summary>
    public CollectionWalk<StrainState> UnlockedStrainsByRarity(RarityLevels? rarity, string? locationId = null) =>
        Unlocked.Of(rarity).At(locationId);

    public int StrainsUnlockedByRarity(RarityLevels rarity) => UnlockedStrainsByRarity(rarity).Count();

    public int StrainsReadyToUpgradeByRarity(RarityLevels rarity) =>
        Records.Of(rarity).Where(strain => strain.CanAffordLevelUp).Count();

    public int GetHighestLevelByRarity(RarityLevels rarity) => UnlockedStrainsByRarity(rarity).HighestLevel();

    public int StrainLevelSumByRarity(RarityLevels? rarity, string? locationId = null) =>
        UnlockedStrainsByRarity(rarity, locationId).Sum(strain => strain.Level);

    /// <summary>What a strain would earn on a plot of the current location; on an empty one, at the plot's first level.</summary>
    public double StrainProfitPerSecondAtPlot(string strainKey, PlotSetting plotSetting) =>
        Math.Ceiling(ExactProfitPerSecondAtPlot(strainKey, plotSetting));

    /// <summary>The same, before rounding up.</summary>
    public double ExactProfitPerSecondAtPlot(string strainKey, PlotSetting plotSetting)
    {
        PlotState plot = LocationState.FindOrCreatePlot(plotSetting.Index);
        if (plot.IsAssigned)
            return GameStateQuery.GetPlotProductionStats(LocationState, plot.Index, plot.Level, strainKey).ExactProfitPerSecond;
        if (GameState.FindStrainState(strainKey, plotSetting.LocationId) is not { StrainSetting: { } row } strain)
            return 0;
        float seconds = row.Duration + DefaultSettings.WalkTimeBetweenPlants;
        return strain.ProfitMultiplier * plotSetting.InitialProfit / seconds;
    }

    /// <summary>Without this, records that nobody reads would keep the old design data in memory.</summary>
    public override void OnConfigReloaded()
    {
        if (GameStateManager.HasState)
            Records.ToList().ForEach(strain => strain.InvalidateSettingsCache());
    }
}
