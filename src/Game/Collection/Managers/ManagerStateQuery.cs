namespace Greenstack.Game;

/// <summary>
/// Answers questions about the player's managers or, at an event, about the event's own. Lists are new on every call.
/// </summary>
public sealed class ManagerStateQuery : BaseGameManager<ManagerStateQuery>
{
    public ManagerSetting[] AllManagerSettings => GameSettingsManager.Settings.Managers;

    public List<ManagerState> UnlockedManagers => Unlocked.ToList();

    public List<ManagerState> LockedManagers => Records.Where(manager => !manager.IsUnlocked).ToList();

    public int TotalManagersUnlocked => Unlocked.Count();

    /// <summary>The first manager whose next level can be paid and brings a better ability.</summary>
    public ManagerState? ManagersAvailableToUpgrade =>
        Records.Where(manager => manager.CanAffordLevelUp && !manager.IsMaxUpgradeLevel).First();

    public bool HasManagerAvailableToUpgrade => ManagersAvailableToUpgrade is not null;

    /// <summary>The first manager who has the cards for a better ability, even if there are too few tokins.</summary>
    public ManagerState? ManagersWithRequiredCards => Improvable.First();

    public bool HasManagerRequiredCards => ManagersWithRequiredCards is not null;

    public int CountManagersWithRequiredCards => Records.Where(manager => manager.HasCardsForLevelUp).Count();

    private CollectionWalk<ManagerState> Records =>
        new(AllManagerSettings, static (key, at) => GameState.FindManagerState(key, at));

    private CollectionWalk<ManagerState> Unlocked => Records.Where(manager => manager.IsUnlocked);

    private CollectionWalk<ManagerState> Improvable =>
        Records.Where(manager => manager.HasCardsForLevelUp && !manager.IsMaxUpgradeLevel);

    /// <summary>
    /// The order in which every screen lists them: those found first, then from common to legendary, then by key.
    /// </summary>
    public static IEnumerable<ManagerSetting> InListOrder(IEnumerable<ManagerSetting> managers) => managers
        .OrderBy(manager => !GameState.FindOrCreateManagerState(manager.Key).IsUnlocked)
        .ThenBy(manager => manager.RaritySortWeight)
        .ThenBy(manager => manager.Key, StringComparer.Ordinal);

    public ManagerSetting[] ManagerSettingsByRarity(RarityLevels rarity) => GameSettingsManager.FindManagersByRarity(rarity);

    public bool CanAffordUpgrade() => HasManagerAvailableToUpgrade;

    public int GetEligibleCardUpgradeCount() => Improvable.Count();

    /// <summary>Without a rarity, all of them; without a location, those who count at the current one.</summary>
    public CollectionWalk<ManagerState> UnlockedManagersByRarity(RarityLevels? rarity, string? locationId = null) =>
        Unlocked.Of(rarity).At(locationId);

    public int ManagerLevelSumByRarity(RarityLevels rarity) => UnlockedManagersByRarity(rarity).Sum(manager => manager.Level);

    public int GetHighestLevelByRarity(RarityLevels rarity) => UnlockedManagersByRarity(rarity).HighestLevel();

    public int ManagersReadyToUpgradeByRarity(RarityLevels rarity) =>
        Records.Of(rarity).Where(manager => manager.CanAffordLevelUp).Count();

    public void InvalidateManagerStateCache() => Records.ToList().ForEach(manager => manager.InvalidateSettingsCache());

    /// <summary>Without this, records that nobody reads would keep the old design data in memory.</summary>
    public override void OnConfigReloaded()
    {
        if (GameStateManager.HasState)
            InvalidateManagerStateCache();
    }
}
