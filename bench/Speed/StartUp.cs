namespace Greenstack.Bench;

/// <summary>What the real program needs to get going, beside an empty MonoGame window.</summary>
internal sealed class StartUp : IBenchmark
{
    private static readonly TimeSpan SettlingTime = TimeSpan.FromSeconds(6);

    public IEnumerable<Figure> Measure()
    {
        (double game, double empty) = Timing.TakeTurns(
            5, () => SecondsToFirstPicture(RunningProgram.Game()), () => SecondsToFirstPicture(RunningProgram.Empty()));
        yield return new Figure(
            "first picture, later than an empty window's", game - empty, "s", 1, $"{game:0.00} s against {empty:0.00} s");

        game = PeakMegabytes(RunningProgram.Game("--skip-tutorial"));
        empty = PeakMegabytes(RunningProgram.Empty());
        yield return new Figure(
            $"peak memory in the first {SettlingTime.Seconds} seconds", game, "MB", 350, $"an empty window takes {empty:0} MB");
    }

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
            return program.PeakMegabytes;
        }
    }
}
