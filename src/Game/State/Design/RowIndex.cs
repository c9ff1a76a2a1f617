/*
 * Builds dictionaries over one settings document, so that GameSettingsManager finds rows without
 * scanning tables. Locations, countries, plots and plot groups come from EventVenues, the other
 * tables straight from the settings. Nearly all of it is filled on construction, so rows added
 * later are found only through a new index; ManagersByCountry starts empty and is filled by
 * GameSettingsManager.
 */
namespace Greenstack.Game;

/// <summary>A document's most-used rows by their keys. If a key occurs twice, the first row counts.</summary>
internal sealed class RowIndex(GameSettings settings, EventVenues venues)
{
    /// <summary>
    /// Creates the one EventVenues that all the initializers below read.
    /// </summary>
    public RowIndex(GameSettings settings)
        : this(settings, new EventVenues(settings))
    {
    }

    /// <summary>
    /// GameSettingsManager compares this with the current settings to see whether the index is out
    /// of date.
    /// </summary>
    public GameSettings Settings { get; } = settings;

    public Dictionary<string, LocationGameSettings> Locations { get; } = By(venues.Locations, row => row.LocationId);

    public Dictionary<string, CountrySetting> Countries { get; } = By(venues.Countries, row => row.Id);

    public Dictionary<string, List<LocationPrestigeSetting>> BorrowedRenovations { get; } = venues.BorrowedRenovations;

    /// <summary>
    /// Plots of all locations share one dictionary, so a key used in two locations finds only the
    /// plot of the earlier one.
    /// </summary>
    public Dictionary<string, PlotSetting> Plots { get; } =
        By(venues.Locations.SelectMany(location => location.Plots), row => row.Key);

    public Dictionary<string, PlotGroupSetting> PlotGroups { get; } =
        By(venues.Locations.SelectMany(location => location.PlotGroups), row => row.PlotGroupId);

    public Dictionary<string, StrainSetting> Strains { get; } = By(settings.Strains, row => row.Key);

    public Dictionary<(string, int), StrainPropertySetting> StrainProperties { get; } =
        By(settings.StrainProperties, row => (row.StrainKey, row.Level));

    /// <summary>
    /// The key has no strain in it: strains of the same rarity share their level rows.
    /// </summary>
    public Dictionary<(RarityLevels, int), StrainLevelSettings> StrainLevels { get; } =
        By(settings.StrainLevelSettings, row => (row.Rarity, row.Level));

    public Dictionary<string, ManagerSetting> Managers { get; } = By(settings.Managers, row => row.Key);

    public Dictionary<(string, int), ManagerUpgradeSettings> ManagerUpgrades { get; } =
        By(settings.ManagerUpgrades, row => (row.ManagerId, row.Level));

    public Dictionary<(RarityLevels, int), ManagerLevelSettings> ManagerLevels { get; } =
        By(settings.ManagerLevels, row => (row.Rarity, row.Level));

    /// <summary>Filled when a country is first asked for.</summary>
    public Dictionary<string, ManagerSetting[]> ManagersByCountry { get; } = [];

    private static Dictionary<TKey, T> By<T, TKey>(IEnumerable<T> rows, Func<T, TKey> keyOf)
        where TKey : notnull
    {
        // TryAdd keeps the first row of a key, but throws if the key itself is null.
        Dictionary<TKey, T> byKey = [];
        foreach (T row in rows)
            byKey.TryAdd(keyOf(row), row);
        return byKey;
    }
}
