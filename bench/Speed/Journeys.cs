using Greenstack.Game;

namespace Greenstack.Bench;

/// <summary>
/// Several rounds through all towns, each built up and really drawn: how long the frames get, and what piles up.
/// </summary>
internal sealed class Journeys : IBenchmark
{
    private const int Rounds = 7;
    private const int OrdinaryFrames = 40;

    /// <summary>Longer than pictures are kept after their last use.</summary>
    private const int StaySeconds = 25;

    public IEnumerable<Figure> Measure()
    {
        NativeHeap.ReturnLargeBlocks();
        WarmUp.CompileAll();
        using var showing = new Showing();
        using var game = new BootedGame(withPixels: true);
        string[] towns = BootedGame.BuildUpAllTowns();
        double TimeFrame() => showing.Step(game.World);

        // In a real game, the shop has been drawn and saved before anybody travels.
        GameStateManager.Instance.SaveManager.RequestSave();
        Stay(game.World, TimeFrame);

        List<Trip> trips = [];
        List<long> memory = [];
        for (int round = 0; round < Rounds; round++)
        {
            trips.AddRange(towns.Reverse().Select(town => Visit(town, game.World, TimeFrame)));
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            memory.Add(Environment.WorkingSet);
        }

        // What a journey itself costs recurs at the same point of every round; a hiccup of the machine doesn't.
        double longest = trips
            .SelectMany(trip => trip.Frames.Select((length, index) => (Point: (trip.Town, index), Length: length)))
            .GroupBy(frame => frame.Point, frame => frame.Length)
            .Max(Timing.Median);
        double longestOfAll = trips.Max(trip => trip.Frames.Max());
        double ordinary = Timing.Median(trips.Select(trip => trip.Ordinary));
        return
        [
            new("longest frame of a journey, middle of its rounds", longest / ordinary, "times", 3,
                $"{longest:0.0} ms against {ordinary:0.0} ms"),
            new("longest frame of all, hiccups included", longestOfAll / ordinary, "times", Detail: $"{longestOfAll:0.0} ms"),
            new("memory gained since the first round", (memory[^1] - memory[0]) / 1e6, "MB", 30,
                $"{memory[^1] / 1e6:0} MB at the end"),
        ];
    }

    private static Trip Visit(string town, World world, Func<double> timeFrame)
    {
        PopupController popups = PopupController.Required;
        TravelManager.Instance.TravelTo(town);
        List<double> frames = [];
        while (popups.Find<PopupLocationLoading>() is not { CoversScene: true })
            frames.Add(timeFrame());
        int loading = frames.Count;
        frames.Add(0);
        while (popups.Find<PopupLocationLoading>() is not null)
        {
            double length = timeFrame();
            if (LiveState.Required.CurrentLocationId == town)
                frames.Add(length);
            else
                frames[loading] = Math.Max(frames[loading], length);
        }

        if (LiveState.Required.CurrentLocationId != town)
            throw new InvalidOperationException($"The journey to {town} failed.");
        return new Trip(town, frames, Stay(world, timeFrame));
    }

    /// <summary>Returns the length of an ordinary frame.</summary>
    private static double Stay(World world, Func<double> timeFrame)
    {
        for (int second = 0; second < StaySeconds; second++)
        {
            PopupController.Required.RemoveAll();
            world.Step(1);
        }

        return Timing.Median(Enumerable.Range(0, OrdinaryFrames).Select(_ => timeFrame()));
    }

    /// <param name="Frames">
    /// From the click until the loading screen has gone. The number of frames during loading varies, so a single entry holds
    /// the longest of them. Each frame before and after has its own.
    /// </param>
    /// <param name="Ordinary">The usual frame in the shop afterwards.</param>
    private sealed record Trip(string Town, List<double> Frames, double Ordinary);
}
