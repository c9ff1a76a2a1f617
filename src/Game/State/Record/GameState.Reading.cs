using System.Text.Json;

namespace Greenstack.Game;

// Turns a saved text into a record that can be played.
public sealed partial class GameState
{
    /// <summary>Far more than milestones can bring, and few enough to be displayed.</summary>
    private const int MostExtraWorkers = 100;

    private bool IsPlayable =>
        CurrentLocationId.Length > 0
        && TutorialStepNumber >= 0
        && (Purchases.Count > 0 || TotalPurchaseCount == 0)
        && AllCountriesState.Count > 0
        && AllGrowLocationsState.Count > 0
        && AllGrowLocationsState.All(entry => entry.Key.Length > 0 && IsSound(entry.Value));

    /// <summary>Reads a saved text without touching the running game.</summary>
    /// <exception cref="JsonException">The text isn't JSON, or is JSON but not a player record.</exception>
    public static GameState Parse(string text)
    {
        if (GameJson.Read<GameState>(text) is not { IsPlayable: true } record)
            throw new JsonException("Failed to parse GameState json");
        record.RestoreIds();
        record.DropBrokenAmounts();
        return record;
    }

    private static bool IsSound(GrowLocationState location) =>
        location is { ExpansionsAdded: >= 0, ProcessingRoom.Level: > 0, Dispensary.Level: > 0 }
        && location.Plots.TrueForAll(plot => plot is { Level: > 0, ExtraWorkers: >= 0 and <= MostExtraWorkers })
        && location.Managers.TrueForAll(slot => slot.ManagerKey.Length > 0);

    private static double FiniteOrZero(double amount) => double.IsFinite(amount) ? amount : 0;

    /// <summary>
    /// The reader creates records without their ids, so parts that are missing from the text don't know where they belong.
    /// </summary>
    private void RestoreIds()
    {
        foreach ((string key, StrainState strain) in AllStrains)
            strain.Key = key;
        foreach ((string key, ManagerState manager) in AllManagers)
            manager.Key = key;
        foreach ((string id, GrowLocationState location) in AllGrowLocationsState)
        {
            location.LocationId = location.GrowRoom.LocationId = id;
            location.ProcessingRoom.LocationId = location.Dispensary.LocationId = id;
            location.IsUnlocked |= id == FirstLocationId;
            foreach (PlotState plot in location.Plots)
            {
                plot.LocationId = id;
                plot.PlotKey = PlotSetting.KeyOf(id, plot.Index);
            }

            foreach (ManagerLocationState slot in location.Managers)
                slot.LocationId = id;
        }
    }

    /// <summary>
    /// A stock that is "not a number" stays so whatever is added to it, and such a timer never ends. A plot without a place
    /// was only created by asking for it.
    /// </summary>
    private void DropBrokenAmounts()
    {
        foreach (string timer in CountdownTimers.Keys)
            CountdownTimers[timer] = FiniteOrZero(CountdownTimers[timer]);
        foreach (GrowLocationState location in AllGrowLocationsState.Values)
        {
            location.Plots.RemoveAll(plot => plot.Index < 1);
            location.UncollectedCash = FiniteOrZero(location.UncollectedCash);
            location.ProcessingRoom.Balance = FiniteOrZero(location.ProcessingRoom.Balance);
            location.Dispensary.Balance = FiniteOrZero(location.Dispensary.Balance);
            foreach (PlotState plot in location.Plots)
                plot.ProductionAmount = FiniteOrZero(plot.ProductionAmount);
        }
    }
}
