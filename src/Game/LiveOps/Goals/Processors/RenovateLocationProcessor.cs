namespace Greenstack.Game;

/// <summary>Renovate any locations.</summary>
public sealed class RenovateLocationProcessor : BaseGoalProcessor
{
    public override double CurrentValue
    {
        get
        {
            // A save from before the total was kept has it only in its locations.
            if (GameState.TotalRenovationCount <= 0)
                GameState.TotalRenovationCount = CountRenovations();
            return GameState.TotalRenovationCount;
        }
    }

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
