/*
 * Measures the game's total of renovations and limits new goals to the renovations still possible
 * outside events. The total is rebuilt from the locations while it is zero or less, and is stored
 * so that later reads needn't walk them.
 */
namespace Greenstack.Game;

/// <summary>Renovate any locations.</summary>
public sealed class RenovateLocationProcessor : BaseGoalProcessor
{
    public override double CurrentValue
    {
        get
        {
            // Saves from before the total was kept have it only in their locations.
            if (GameState.TotalRenovationCount <= 0)
                GameState.TotalRenovationCount = CountRenovations();
            return GameState.TotalRenovationCount;
        }
    }

    /// <summary>
    /// DrawCount uses this as a cap, so that a goal can't ask for more renovations than remain.
    /// </summary>
    public override double LeftToDo(GoalSetting row)
    {
        int sum = 0;
        foreach (LocationGameSettings place in GameSettingsManager.Settings.LocationSettings)
        {
            if (!EventManager.IsEventId(place.LocationId))
                sum += GameSettingsManager.GetMaxPrestigeCount(place.LocationId) - LevelOf(place);
        }

        return sum;
    }

    /// <summary>
    /// A location without a state counts as level 1, so with a maximum of 4 it leaves 4 - 1 = 3 to
    /// do.
    /// </summary>
    private static int LevelOf(LocationGameSettings place) =>
        GameState.FindLocationState(place.LocationId)?.DisplayPrestigeLevel ?? 1;

    /// <summary>
    /// Includes event countries, unlike LeftToDo.
    /// </summary>
    private static int CountRenovations()
    {
        int count = 0;
        foreach (CountryState country in GameStateQuery.AllUnlockedCountriesWithEvents)
        {
            foreach (string locationId in country.Setting?.Locations ?? [])
                count += GameState.FindLocationState(locationId)?.PrestigeCount ?? 0;
        }

        return count;
    }
}
