/*
 * Fills a booted game with copied locations and running timers, then measures quiet updates, a
 * saving frame, a long absence and loading. The order matters: the locations must be in the
 * settings before they are built up, and built up before StartTimers can collect their boosts and
 * managers. The measurements share one live state, so each starts from what the one before left
 * behind.
 */
using Greenstack.Game;

namespace Greenstack.Bench;

/// <summary>Time away, saving, loading and a quiet frame for a player with 12 full locations and 60 running timers.</summary>
internal sealed class LateGame : IBenchmark
{
    private const int LocationCount = 12;
    private const int TimerCount = 60;
    private const double Absence = 30 * 24 * 3600;
    private const double Frame = 1.0 / 60;

    private static GameState State => LiveState.Required;

    public IEnumerable<Figure> Measure()
    {
        using var game = new BootedGame();
        AddLocations();
        foreach (LocationGameSettings row in BootedGame.Towns)
            BootedGame.BuildUp(row);
        BusyDay.Settle();
        // MeasureIn is lazy. Collecting its figures here runs it before the game is disposed.
        return [.. MeasureIn(game.World)];
    }

    private static IEnumerable<Figure> MeasureIn(World world)
    {
        GameStateSaveManager saves = GameStateSaveManager.Instance;
        StartTimers();
        string record = $"{GameStateQuery.Instance.AssignedPlotsNonEventLocationCount} tables";

        // A frame that saves isn't a quiet one. It is measured separately below.
        saves.Enabled = false;
        long bytes = Timing.BytesAllocated(600, () => world.Step(Frame));
        saves.Enabled = true;
        yield return new Figure("allocated in 600 quiet updates", bytes, "bytes", 0, record);

        static void ComeBack() => GameStateManager.Instance.AddSeconds(Absence, TimestepReason.Sync);

        void SavingFrame()
        {
            saves.RequestSave();
            world.Step(Frame);
        }

        yield return Time("a frame that saves", 10, SavingFrame);
        // The absence of 2,592,000 seconds far exceeds the longest timer of 71,400, so the timers
        // are set again before each run. That preparation isn't timed.
        yield return Time("a 30-day absence", 5, ComeBack, prepare: StartTimers);
        // The name is built first, so SaveLocal has written the present state before LoadLocal is
        // timed.
        yield return Time($"loading {saves.SaveLocal(State)?.Length / 1024} KB", 100, saves.LoadLocal);
    }

    private static Figure Time(string name, double aim, Action action, Action? prepare = null)
    {
        (double first, double median) = Timing.FirstAndMedian(action, prepare);
        return new Figure(name, median, "ms", aim, $"the first took {first:0.0} ms");
    }

    /// <summary>The game has fewer locations so far: the rest are copies of the last.</summary>
    private static void AddLocations()
    {
        GameSettings design = GameSettingsManager.Instance.Settings;
        design.LocationSettings = Array.FindAll(design.LocationSettings, row => !EventManager.IsEventId(row.LocationId));
        LocationGameSettings last = BootedGame.Towns[^1];
        string from = last.LocationId;
        string[] curves = [.. design.Curves.Keys.Where(key => key.EndsWith($"_{from}", StringComparison.Ordinal))];
        // Numbering goes on after the existing towns: with 5 of them, the copies get the ids 6 to
        // 12. This expects the towns' own ids to be numbers from 1 without gaps.
        for (int id = BootedGame.Towns.Length + 1; id <= LocationCount; id++)
        {
            // Renames by replacing text in the JSON: from 5 to 6, a string that begins with "l5"
            // then begins with "l6", and the LocationId changes too. The second pattern matches
            // only if the JSON has no space after the colon.
            string copy = GameJson.Write(last).Replace($"\"l{from}", $"\"l{id}")
                .Replace($"\"LocationId\":\"{from}\"", $"\"LocationId\":\"{id}\"");
            design.LocationSettings = [.. design.LocationSettings, GameJson.Read<LocationGameSettings>(copy)!];
            // Cuts the old id off the key and appends the new one, so a key ending in _5 gets a
            // twin ending in _6.
            foreach (string curve in curves)
                design.Curves[$"{curve[..^from.Length]}{id}"] = design.Curves[curve];
        }

        GameSettingsManager.Instance.ClearCache();
    }

    /// <summary>A hard case: ad boosts and manager abilities, which change rates and all end at different times.</summary>
    private static void StartTimers()
    {
        IEnumerable<GrowLocationState> locations = State.AllGrowLocationsState.Values;
        // One boost for each of 12 locations and up to four managers in each make 12 + 48 = 60
        // timers. A location with fewer managers, or a repeated key, fails the check below.
        IEnumerable<string> keys = locations
            .Select(location => GlobalAdBoostManager.Instance.LocationBoostTimerId(location.LocationId))
            .Concat(locations.SelectMany(location => location.Managers.Take(4)).Select(manager => manager.ActiveTimerId));
        State.CountdownTimers.Clear();
        // The timers last from 36,000 to 71,400 seconds in steps of ten minutes. None can run out
        // during the 1200 quiet updates, which cover 20 seconds.
        foreach ((int number, string key) in keys.Index())
            TimerManager.Instance.SetTimeLeft(key, 36_000 + (number * 600));
        if (State.CountdownTimers.Count != TimerCount)
            throw new InvalidOperationException($"{State.CountdownTimers.Count} timers are running.");
        GameStateQuery.Instance.ClearAllCaches();
    }
}
