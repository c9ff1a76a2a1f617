namespace Greenstack.Tests;

/// <summary>What must be true of a player's record, whatever has happened.</summary>
public static class RecordChecks
{
    public static void AssertBalancesAreSound(this GameState state)
    {
        foreach ((string name, double balance) in Balances(state))
        {
            if (!double.IsFinite(balance) || balance < 0)
                Assert.Fail($"The balance '{name}' is {balance}.");
        }
    }

    /// <summary>Everything that a player would miss after a restart, in a form that can be compared.</summary>
    public static string Belongings(this GameState state) => string.Join(' ', (IEnumerable<object?>)
    [
        state.SaveID, state.Gems, state.Tokins, state.GoalPointBalance,
        .. state.AllStrains.Values.Where(strain => strain.IsUnlocked).Select(strain => $"{strain.Key}:{strain.Level}"),
        .. state.InventoryState.Where(item => item.Value > 0).Select(item => $"{item.Key}:{item.Value}"),
        .. state.AllGrowLocationsState.Values.Where(IsWorthKeeping)
            .Select(town => $"{town.LocationId}:{town.PrestigeCount}:{town.Plots.Sum(plot => plot.Level)}"),
    ]);

    /// <summary>Events end by themselves, and everybody gets the empty first shop, which a new save has no record of.</summary>
    private static bool IsWorthKeeping(GrowLocationState town) => town.IsUnlocked && !EventManager.IsEventId(town.LocationId)
        && (town.LocationId != GameState.FirstLocationId || town.PrestigeCount > 0 || town.AssignedPlots.Count > 0);

    private static IEnumerable<(string Name, double Balance)> Balances(GameState state) =>
    [
        ("gems", state.Gems), ("Elixir", state.Tokins), ("goal points", state.GoalPointBalance),
        .. state.InventoryState.Select(item => (item.Key, (double)item.Value)),
        .. state.AllCountriesState.Select(country => ($"cash of {country.Key}", country.Value.Cash)),
        .. state.AllGrowLocationsState.SelectMany(town => ((string, double)[])
        [
            ($"uncollected cash of {town.Key}", town.Value.UncollectedCash),
            ($"dispensary of {town.Key}", town.Value.Dispensary.Balance),
            ($"processing room of {town.Key}", town.Value.ProcessingRoom.Balance),
            .. town.Value.Plots.Select(plot => ($"table {plot.Index} of {town.Key}", plot.ProductionAmount)),
        ]),
    ];
}
