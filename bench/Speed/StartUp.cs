/*
 * Launches the real program and an empty window through RunningProgram, and compares their time to
 * the first picture and their peak memory. For the late game, a game is first played in this
 * process and its data copied to a temporary folder, from which the program then starts. The
 * folder must outlive all those starts.
 */
namespace Greenstack.Bench;

/// <summary>The time and memory that the real program needs to start, compared with an empty MonoGame window.</summary>
internal sealed class StartUp : IBenchmark
{
    private static readonly TimeSpan SettlingTime = TimeSpan.FromSeconds(6);

    public IEnumerable<Figure> Measure()
    {
        yield return FirstPicture("first picture of a new player, later by", () => RunningProgram.Game());

        DirectoryInfo late = PlayLateGame();
        yield return FirstPicture("first picture of a late game, later by", () => RunningProgram.GameIn(late));
        late.Delete(recursive: true);

        double game = PeakMegabytes(RunningProgram.Game("--skip-tutorial"));
        double empty = PeakMegabytes(RunningProgram.Empty());
        yield return new Figure(
            $"peak memory in the first {SettlingTime.Seconds} seconds", game, "MB", 350, $"an empty window takes {empty:0} MB");
    }

    /// <summary>The data folder of a <see cref="BusyDay"/> with all towns built up.</summary>
    private static DirectoryInfo PlayLateGame()
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("greenstack-bench-");
        using var game = new BootedGame(date: DateTimeOffset.UtcNow);
        BootedGame.BuildUpAllTowns();
        BootedGame.FillCurrentLocation();
        BusyDay.Begin();
        // Copies while the game is still open; it is disposed on return.
        game.CopyTo(folder.FullName);
        return folder;
    }

    /// <summary>
    /// Takes a function rather than a program because each of the five rounds needs a fresh start.
    /// Medians of 1.8 s and 1.1 s give a figure of 0.7.
    /// </summary>
    private static Figure FirstPicture(string name, Func<RunningProgram> start)
    {
        (double game, double empty) = Timing.TakeTurns(
            5, () => SecondsToFirstPicture(start()), () => SecondsToFirstPicture(RunningProgram.Empty()));
        return new Figure(name, game - empty, "s", 1, $"{game:0.00} s against an empty window's {empty:0.00} s");
    }

    /// <summary>
    /// Takes over the program and disposes it, even if waiting fails.
    /// </summary>
    private static double SecondsToFirstPicture(RunningProgram program)
    {
        using (program)
            return program.WaitForFirstPicture();
    }

    private static double PeakMegabytes(RunningProgram program)
    {
        using (program)
        {
            program.WaitForFirstPicture();
            Thread.Sleep(SettlingTime);
            // The value is read before the program is disposed. The settling time counts from the
            // first picture, so the peak covers the start as well.
            return program.PeakMegabytes;
        }
    }
}
