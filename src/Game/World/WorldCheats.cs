/*
 * Supplies the rows of test buttons that hand out cash, unlock towns, clear the bundle cache and
 * change the weather. WorldSetup passes them on as its cheat rows. The weather buttons do nothing
 * while there is no game scene.
 */
namespace Greenstack.Game;

/// <summary>A tester's shortcuts across the map.</summary>
public sealed class WorldCheats : BaseNonComponent
{
    public static Cheat[][] Rows =>
    [
        [
            new("Cash for the map", GiveCashForMap),
            new("Open all towns", OpenAllTowns),
            new("Forget looks", AssetBundleManager.ClearCache),
        ],
        [
            new("Rain", () => GameScene?.Outdoors.Weather.Change(WeatherTypes.Rain)),
            new("Snow", () => GameScene?.Outdoors.Weather.Change(WeatherTypes.Snow)),
            new("Clear sky", () => GameScene?.Outdoors.Weather.Change(WeatherTypes.None)),
        ],
    ];

    /// <summary>Enough for this country's next town, for the next country and for renovating here.</summary>
    private static void GiveCashForMap()
    {
        CountryState country = GameState.CurrentCountryState;
        GameSettings design = GameSettingsManager.Settings;
        // Adds up the cost of all this country's towns, opened or not, and of all countries priced
        // in its currency, so the sum covers whichever comes next. The next renovation here counts
        // twice, or as zero if none is left.
        country.AddCash(
            design.LocationSettings.Where(row => row.CountryId == country.CountryId).Sum(row => row.UnlockCost)
            + design.Countries.Where(row => row.UnlockCostCountryCurrency == country.CountryId).Sum(row => row.UnlockCost)
            + (2 * (GameState.CurrentLocationState.NextPrestige?.Cost ?? 0)));
    }

    private static void OpenAllTowns()
    {
        foreach (GrowLocationState town in GameState.AllNonEventLocationState)
            town.Unlock();
    }
}
