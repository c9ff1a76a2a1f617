using System.Runtime.InteropServices;

namespace Greenstack.Game;

/// <summary>
/// Gives access to the design data. Rows are shared, so callers must never change them. A missing row is null, and looking for
/// a single row leaves no garbage.
/// </summary>
public sealed partial class GameSettingsManager : BaseGameManager<GameSettingsManager>
{
    private RowIndex? index;

    public GameSettings Settings => GameConfigData.CurrentData.Settings;

    public DefaultSettings Defaults => Settings.Defaults;

    public LocationGameSettings? CurrentLocationSettings => FindLocation(GameState.CurrentLocationId);

    /// <summary>The plot group that the next expansion of the current location builds.</summary>
    public PlotGroupSetting? NextPlotGroupSetting => LocationState.NextPlotGroupSetting;

    public int GetMaxLocationPlotGroups => CurrentLocationSettings?.PlotGroups.Length ?? 0;

    // This depends on the document and not on the reload event, whose other listeners may be called first and look rows up.
    private RowIndex Index
    {
        get
        {
            GameSettings settings = Settings;
            return index?.Settings == settings ? index : index = new RowIndex(settings);
        }
    }

    /// <summary>Makes lookups find rows that were added to the current document.</summary>
    public void ClearCache() => index = null;

    public LocationGameSettings? FindLocation(string? locationId) => Lookup(Index.Locations, locationId);

    public CountrySetting? FindCountry(string? countryId) => Lookup(Index.Countries, countryId);

    public PlotSetting? FindPlot(string? plotKey) => Lookup(Index.Plots, plotKey);

    public PlotGroupSetting? FindPlotGroup(string? plotGroupId) => Lookup(Index.PlotGroups, plotGroupId);

    public PlotGroupSetting? FindPlotGroupForPlot(string? plotKey) => FindPlot(plotKey) is { } plot
        ? First(FindLocation(plot.LocationId)?.PlotGroups ?? [], plot.Index, static (group, index) => group.Holds(index))
        : null;

    public LocationPrestigeSetting? FindLocationPrestige(string? locationId, int number) =>
        First(CollectionsMarshal.AsSpan(FindRenovations(locationId)), number,
            static (row, n) => row.Number == n);

    public int GetMaxPrestigeCount(string? locationId) => FindRenovations(locationId)?.Count ?? 0;

    public List<CurveSetting>? FindCurve(string? curveId) => Lookup(Settings.Curves, curveId);

    public StrainSetting? FindStrain(string? strainKey) => Lookup(Index.Strains, strainKey);

    public StrainPropertySetting? FindStrainPropertyLevel(int level, string? strainKey) =>
        strainKey is null ? null : Index.StrainProperties.GetValueOrDefault((strainKey, level));

    public StrainLevelSettings? FindStrainLevel(int level, RarityLevels rarity) =>
        Index.StrainLevels.GetValueOrDefault((rarity, level));

    public StrainLevelSettings? FindStrainLevel(int level, string? strainKey) =>
        FindStrain(strainKey) is { } strain ? FindStrainLevel(level, strain.Rarity) : null;

    public StrainSetting[] FindStrainsByRarity(RarityLevels rarity) =>
        Array.FindAll(Settings.Strains, row => row.Rarity == rarity);

    /// <summary>
    /// The strains that belong to a location. For an event, they are the event strains that the player has won.
    /// </summary>
    public StrainSetting[] FindStrainsByLocation(string locationId) => EventManager.IsEventId(locationId)
        ? [.. StrainStateQuery.Instance.UnlockedEventStrains.Select(strain => FindStrain(strain.Key)).OfType<StrainSetting>()]
        : Array.FindAll(Settings.Strains, row => row.LocationId == locationId);

    public ManagerSetting? FindManager(string? managerKey) => Lookup(Index.Managers, managerKey);

    public ManagerUpgradeSettings? FindManagerUpgradeLevel(int level, string? managerKey) =>
        managerKey is null ? null : Index.ManagerUpgrades.GetValueOrDefault((managerKey, level));

    public ManagerLevelSettings? FindManagerLevel(int level, RarityLevels rarity) =>
        Index.ManagerLevels.GetValueOrDefault((rarity, level));

    public ManagerLevelSettings? FindManagerLevel(int level, string? managerKey) =>
        FindManager(managerKey) is { } manager ? FindManagerLevel(level, manager.Rarity) : null;

    public ManagerSetting[] FindManagersByRarity(RarityLevels rarity) =>
        Array.FindAll(Settings.Managers, row => row.Rarity == rarity);

    /// <summary>
    /// The managers who can be hired in a country, by default the current one. An event adds those of its balance id.
    /// </summary>
    public ManagerSetting[] FindManagersForCountry(string? countryId = "")
    {
        string id = string.IsNullOrEmpty(countryId) ? GameState.CurrentCountryId : countryId;
        Dictionary<string, ManagerSetting[]> known = Index.ManagersByCountry;
        return known.GetValueOrDefault(id) ?? (known[id] = CollectManagers(id));
    }

    public ItemSetting? FindItem(string? key) => First(Settings.ItemSettings, key, static (row, k) => row.Key == k);

    public ItemSetting[] ItemsByDifficulty(int difficulty) =>
        Array.FindAll(Settings.ItemSettings, row => row.ItemOrderDifficulty == difficulty);

    public LabelSetting? FindLabel(string? key) => First(Settings.Labels, key, static (row, k) => row.Key == k);

    public LabelSetting[] FindLabels(string? key) => Array.FindAll(Settings.Labels, row => row.Key == key);

    public TestGroupSetting? FindTestGroup(string? testId) =>
        string.IsNullOrEmpty(testId) ? null : First(Settings.TestGroups, testId, static (row, id) => row.TestId == id);

    private static T? Lookup<T>(Dictionary<string, T> rows, string? key)
        where T : class => string.IsNullOrEmpty(key) ? null : rows.GetValueOrDefault(key);

    // The key is passed to the test, so that the test needs no closure.
    private static T? First<T, TKey>(ReadOnlySpan<T> rows, TKey key, Func<T, TKey, bool> matches)
        where T : class
    {
        foreach (T row in rows)
        {
            if (matches(row, key))
                return row;
        }

        return null;
    }

    private List<LocationPrestigeSetting>? FindRenovations(string? locationId) =>
        Lookup(Settings.LocationPrestige, locationId) ?? Lookup(Index.BorrowedRenovations, locationId);

    private ManagerSetting[] CollectManagers(string countryId)
    {
        string? balanceId = EventManager.IsEventId(countryId) ? FindEvent(countryId)?.LocationBalanceId : null;
        return Array.FindAll(Settings.Managers,
            row => row.CountryId == countryId || (!string.IsNullOrEmpty(balanceId) && row.CountryId == balanceId));
    }

    /// <summary>How many rooms a location can have until it is renovated again.</summary>
    public int GetMaxAvailableRooms(GrowLocationState location) => CountRooms(location.LocationId, location.PrestigeCount + 1);

    /// <summary>How many rooms it can have after one more renovation.</summary>
    public int GetNextMaxAvailableRooms(GrowLocationState location) =>
        CountRooms(location.LocationId, location.PrestigeCount + 2);

    private int CountRooms(string locationId, int renovationLevel)
    {
        int count = 0;
        foreach (PlotGroupSetting group in FindLocation(locationId)?.PlotGroups ?? [])
        {
            if (group.RenoUnlockReq <= renovationLevel)
                count++;
        }

        return count;
    }
}
