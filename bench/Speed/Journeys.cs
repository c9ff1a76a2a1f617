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
        using var window = EmptyWindow.Open();
        using var game = new BootedGame(withPixels: true);
        using var renderer = new QuadRenderer(window.GraphicsDevice);
        string[] towns = BootedGame.BuildUpAllTowns();
        double TimeFrame() => TimeOneFrame(game.World, window.GraphicsDevice, renderer);

        var rounds = new List<(double Longest, double Ordinary, long Bytes)>();
        for (int round = 0; round < Rounds; round++)
        {
            (double Longest, double Ordinary)[] trips = [.. towns.Reverse().Select(town => Visit(town, game.World, TimeFrame))];
            GC.Collect();
            rounds.Add((trips.Max(trip => trip.Longest), Timing.Median(trips.Select(trip => trip.Ordinary)), Environment.WorkingSet));
        }

        return
        [
            .. rounds.Select((round, index) => new Figure(
                $"longest frame behind the loading screen, round {index + 1}",
                round.Longest / round.Ordinary,
                "times",
                3,
                $"{round.Longest:0.0} ms against {round.Ordinary:0.0} ms")),
            new("memory gained since the first round", (rounds[^1].Bytes - rounds[0].Bytes) / 1e6, "MB", 30),
        ];
    }

    /// <summary>The longest frame from when the loading screen is up until it has gone, and the usual one in the shop after it.</summary>
    private static (double Longest, double Ordinary) Visit(string town, World world, Func<double> timeFrame)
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

        for (int second = 0; second < StaySeconds; second++)
        {
            popups.RemoveAll();
            world.Step(1);
        }

        return (longest, Timing.Median(Enumerable.Range(0, OrdinaryFrames).Select(_ => timeFrame())));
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
