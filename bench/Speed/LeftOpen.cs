/*
 * Runs the game's window on the calling thread while a task steers it with xdotool and reads the
 * processor time of this whole process. The two threads meet in the FrameCounter, which the
 * world's updates raise and the task reads, and in IsCloseRequested, which the task sets to end
 * the window's loop. Costs without focus and minimised are given relative to the cost in front.
 */
using System.Diagnostics;

namespace Greenstack.Bench;

/// <summary>What the real window costs while it is left open: in front, next to other work, and minimised. Needs X11.</summary>
internal sealed class LeftOpen : IBenchmark
{
    /// <summary>
    /// Also serves as a search pattern for xdotool, so a character with a special meaning there
    /// would need escaping.
    /// </summary>
    private const string Title = "Greenstack";
    private const int Rounds = 3;

    private static readonly TimeSpan SettlingTime = TimeSpan.FromSeconds(3);
    private static readonly TimeSpan MeasuringTime = TimeSpan.FromSeconds(6);

    public IEnumerable<Figure> Measure()
    {
        if (!OperatingSystem.IsLinux())
            return [];

        DirectoryInfo folder = Directory.CreateTempSubdirectory("greenstack-bench-");
        LaunchOptions options = LaunchOptions.Parse(["--data", folder.FullName, "--skip-tutorial"]);
        var frames = new FrameCounter();
        using var world = new World();
        World.Provide<ILogSink>(new BootedGame.ErrorsOnly());
        World.Provide(options.Data);
        using var window = new WorldWindow(world, Title, () =>
        {
            GameSetup.Launch(options);
            world.Root.AddChildWith(frames);
        });
        // Must start before Run, which holds this thread until the window is asked to close.
        Task<Figure[]> measuring = Task.Run(() => Watch(window, frames));
        window.Run();
        world.Quit();
        world.Dispose();
        folder.Delete(recursive: true);
        // If Watch failed, its exception surfaces here, after the world has quit and the folder is
        // gone.
        return measuring.Result;
    }

    private static Figure[] Watch(WorldWindow window, FrameCounter frames)
    {
        try
        {
            Thread.Sleep(TimeSpan.FromSeconds(12));
            // The handle is kept because --onlyvisible would no longer find the window once it is
            // unmapped.
            string handle = Command($"search --onlyvisible --name ^{Title}$");
            // At depth 0 the search finds only the root window. Focusing that takes the focus from
            // the game without opening another window.
            string root = Command("search --maxdepth 0 --name .*");

            // On a busy machine the window in front shows fewer frames than it should. That isn't a saving, so
            // each counts as one of 60.
            (double focused, double aside) = Timing.TakeTurns(
                Rounds,
                () =>
                {
                    (double cores, double rate) = Follow(
                        frames, $"windowmove {handle} 8 0 windowfocus {handle} mousemove 200 200");
                    // Cores divided by rate is the processor time of one frame, and dividing by
                    // the intended frame length scales it to the full rate. With 1/60 s, 0.3 cores
                    // at 30 frames per second count as 0.6.
                    return cores / rate / AttentionWatch.FrameSeconds(Attention.Full);
                },
                () => Follow(frames, $"windowfocus {root} mousemove 2 200").Cores);
            // Comes last because nothing maps the window again, and the rounds above need it
            // visible.
            double minimised = Timing.Median(
                Enumerable.Range(0, Rounds).Select(_ => Follow(frames, $"windowunmap {handle}").Cores));
            return
            [
                new("processor time without focus", aside / focused, "x", 0.4, Against(aside, focused)),
                new("processor time minimised", minimised / focused, "x", 0.02, Against(minimised, focused)),
            ];
        }
        finally
        {
            // Runs after a failure too; otherwise Run would never return and the benchmark would
            // hang.
            window.IsCloseRequested = true;
        }
    }

    private static string Against(double cores, double focused) => $"{cores:P1} of a core against {focused:P1}";

    /// <summary>The processor time and the frames per second, once a command has taken effect.</summary>
    private static (double Cores, double Rate) Follow(FrameCounter frames, string command)
    {
        Command(command);
        Thread.Sleep(SettlingTime);
        var clock = Stopwatch.StartNew();
        (TimeSpan time, int count) = (Environment.CpuUsage.TotalTime, frames.Count);
        Thread.Sleep(MeasuringTime);
        // Divides by the time really elapsed, as a sleep may overrun. 1.5 s of processor time in 6
        // s is a quarter of a core.
        return ((Environment.CpuUsage.TotalTime - time) / clock.Elapsed, (frames.Count - count) / clock.Elapsed.TotalSeconds);
    }

    private static string Command(string arguments)
    {
        using Process tool = Process.Start(new ProcessStartInfo("xdotool", arguments) { RedirectStandardOutput = true })
            ?? throw new InvalidOperationException("xdotool didn't start.");
        // Reads before waiting: a tool blocked on a full pipe would never exit.
        string answer = tool.StandardOutput.ReadToEnd().Trim();
        tool.WaitForExit();
        return tool.ExitCode == 0 ? answer : throw new InvalidOperationException($"xdotool {arguments} failed.");
    }

    private sealed class FrameCounter : Component
    {
        /// <summary>
        /// Only OnUpdate writes this, so a plain increment will do. The volatile read lets the
        /// measuring thread see fresh values.
        /// </summary>
        private int count;

        public int Count => Volatile.Read(ref count);

        protected override void OnUpdate() => count++;
    }
}
