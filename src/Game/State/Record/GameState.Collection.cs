namespace Greenstack.Game;

// The strains and managers that the player has collected.
public sealed partial class GameState
{
    private const string DefaultAvatar = "Vodudazi_Avatar";

    /// <summary>The strains of the ordinary locations; an event keeps its own.</summary>
    [Essential] public Dictionary<string, StrainState> AllStrains = [];

    /// <summary>The managers of the ordinary locations; an event keeps its own.</summary>
    [Essential] public Dictionary<string, ManagerState> AllManagers = [];

    public string StrainSortOrder = StrainSortOptions.HighToLow;
    [JsonAlias("esso")] public string EventStrainSortOrder = StrainSortOptions.HighToLow;

    public bool HasCheckedToShowManagerUpgrades;
    public int TotalCommonCardsCollected;
    public int TotalRareCardsCollected;
    public int TotalEpicCardsCollected;
    public int TotalLegendaryCardsCollected;
    public int TotalCommonManagerCardsCollected;
    public int TotalRareManagerCardsCollected;
    public int TotalEpicManagerCardsCollected;
    public int TotalLegendaryManagerCardsCollected;

    /// <summary>The portrait of a random manager whom the player has unlocked in the current country.</summary>
    public string GetRandomOwnedAvatar
    {
        get
        {
            ManagerSetting[] owned =
            [
                .. GameSettingsManager.FindManagersForCountry(CurrentCountryId)
                    .Where(manager => CurrentLocationState.FindOrCreateManager(manager).IsUnlocked),
            ];
            return owned.Length == 0 ? DefaultAvatar : owned[Dice.Range(0, owned.Length)].AvatarName;
        }
    }

    /// <summary>The strain as it is at a location, by default the current one.</summary>
    public StrainState? FindStrainState(string? key, string? locationId = null) =>
        FindEventState(OrCurrent(locationId)) is { } eventState ? eventState.FindStrainState(key) : Find(AllStrains, key);

    public StrainState FindOrCreateStrainState(string key, string? locationId = null) =>
        EventAt(locationId)?.FindOrCreateStrainState(key) ?? FindOrAdd(AllStrains, key, static key => new StrainState(key));

    /// <summary>The manager as they are at a location, by default the current one.</summary>
    public ManagerState? FindManagerState(string? key, string? locationId = null) =>
        FindEventState(OrCurrent(locationId)) is { } eventState ? eventState.FindManagerState(key) : Find(AllManagers, key);

    public ManagerState FindOrCreateManagerState(string key, string? locationId = null) =>
        EventAt(locationId)?.FindOrCreateManagerState(key) ?? FindOrAdd(AllManagers, key, static key => new ManagerState(key));

    /// <summary>How many strain cards of a rarity the player has ever received.</summary>
    public ref int StrainCardsCollected(RarityLevels rarity) => ref OfRarity(
        rarity, ref TotalCommonCardsCollected, ref TotalRareCardsCollected,
        ref TotalEpicCardsCollected, ref TotalLegendaryCardsCollected);

    /// <summary>The same for manager cards.</summary>
    public ref int ManagerCardsCollected(RarityLevels rarity) => ref OfRarity(
        rarity, ref TotalCommonManagerCardsCollected, ref TotalRareManagerCardsCollected,
        ref TotalEpicManagerCardsCollected, ref TotalLegendaryManagerCardsCollected);

    private static ref int OfRarity(RarityLevels rarity, ref int common, ref int rare, ref int epic, ref int legendary)
    {
        switch (rarity)
        {
            case RarityLevels.Rare:
                return ref rare;
            case RarityLevels.Epic:
                return ref epic;
            case RarityLevels.Legendary:
                return ref legendary;
            default:
                return ref common;
        }
    }

    private string OrCurrent(string? locationId) => string.IsNullOrEmpty(locationId) ? CurrentLocationId : locationId;

    private EventState? EventAt(string? locationId) =>
        EventManager.IsEventId(OrCurrent(locationId)) ? FindOrCreateEventState(OrCurrent(locationId)) : null;
}
