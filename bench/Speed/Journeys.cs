using System.Diagnostics;
using Greenstack.Game;
using Microsoft.Xna.Framework.Graphics;

namespace Greenstack.Bench;

/// <summary>Three rounds through all towns, each built up and really drawn: how long the frames get, and what piles up.</summary>
internal sealed class Journeys : IBenchmark
{
    private const double Frame = 1.0 / 60;
    private const int Rounds = 3;
    private const int OrdinaryFrames = 40;

    /// <summary>Longer than unused pictures are kept.</summary>
    private const int StaySeconds = 25;

    private readonly DrawList picture = new();

    public IEnumerable<Figure> Measure()
    {
        NativeHeap.ReturnLargeBlocks();
        WarmUp.CompileAll();
        using var window = EmptyWindow.Open();
        using var game = new BootedGame(withPixels: true);
        using var renderer = new QuadRenderer(window.GraphicsDevice);
        string[] towns = BootedGame.BuildUpAllTowns();
        double TimeFrame() => TimeOneFrame(game.World, window.GraphicsDevice, renderer);

        // Nobody sets off from a shop that was never drawn or saved.
        GameStateManager.Instance.SaveManager.RequestSave();
        Stay(game.World, TimeFrame);

        List<(string Town, double Longest, double Ordinary)> trips = [];
        List<long> memory = [];
        for (int round = 0; round < Rounds; round++)
        {
            trips.AddRange(towns.Reverse().Select(town => Visit(town, game.World, TimeFrame)));
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            memory.Add(Environment.WorkingSet);
        }

        // What a journey itself costs comes back in every round; what other programs cost doesn't.
        double longest = trips.GroupBy(trip => trip.Town).Max(town => town.Min(trip => trip.Longest));
        double longestOfAll = trips.Max(trip => trip.Longest);
        double ordinary = Timing.Median(trips.Select(trip => trip.Ordinary));
        return
        [
            new("longest frame of a journey, best of its rounds", longest / ordinary, "times", 3,
                $"{longest:0.0} ms against {ordinary:0.0} ms"),
            new("longest frame of all journeys", longestOfAll / ordinary, "times", Detail: $"{longestOfAll:0.0} ms"),
            new("memory gained since the first round", (memory[^1] - memory[0]) / 1e6, "MB", 30,
                $"{memory[^1] / 1e6:0} MB at the end"),
        ];
    }

    /// <summary>
    /// The longest frame from when the loading screen is up until it has gone, and the usual one in the shop after it.
    /// </summary>
    private static (string Town, double Longest, double Ordinary) Visit(string town, World world, Func<double> timeFrame)
    {
        PopupController popups = PopupController.Required;
        TravelManager.Instance.TravelTo(town);
        while (popups.Find<PopupLocationLoading>() is not { CoversScene: true })
            timeFrame();
        double longest = 0;
        while (popups.Find<PopupLocationLoading>() is not null)
            longest = Math.Max(longest, timeFrame());
        if (LiveState.Required.CurrentLocationId != town)
            throw new InvalidOperationException($"The journey to {town} failed.");
        return (town, longest, Stay(world, timeFrame));
    }

    /// <summary>Answers the length of an ordinary frame.</summary>
    private static double Stay(World world, Func<double> timeFrame)
    {
        for (int second = 0; second < StaySeconds; second++)
        {
            PopupController.Required.RemoveAll();
            world.Step(1);
        }

        return Timing.Median(Enumerable.Range(0, OrdinaryFrames).Select(_ => timeFrame()));
    }

    private double TimeOneFrame(World world, GraphicsDevice device, QuadRenderer renderer)
    {
        long start = Stopwatch.GetTimestamp();
        world.Step(Frame, picture);
        device.Clear(Microsoft.Xna.Framework.Color.Indigo);
        renderer.Draw(picture, device.Viewport.Bounds);
        device.Present();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
