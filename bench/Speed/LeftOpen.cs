using System.Diagnostics;

namespace Greenstack.Bench;

/// <summary>What the real program costs while it is left open: in front, beside other work, and minimised. Needs X11.</summary>
internal sealed class LeftOpen : IBenchmark
{
    private static readonly TimeSpan SettlingTime = TimeSpan.FromSeconds(3);
    private static readonly TimeSpan MeasuringTime = TimeSpan.FromSeconds(10);

    public IEnumerable<Figure> Measure()
    {
        if (!OperatingSystem.IsLinux())
            yield break;

        using var game = RunningProgram.Game("--skip-tutorial");
        game.WaitForFirstPicture();
        Thread.Sleep(MeasuringTime);
        string window = Command("search --onlyvisible --name Greenstack");
        string root = Command("search --maxdepth 0 --name .*");

        double focused = CoresAfter(game, $"windowmove {window} 8 0 windowfocus {window} mousemove 200 200");
        double aside = CoresAfter(game, $"windowfocus {root} mousemove 2 200");
        double minimised = CoresAfter(game, $"windowunmap {window}");
        yield return new Figure("processor time without focus", aside / focused, "x", 0.4, Against(aside, focused));
        yield return new Figure("processor time minimised", minimised / focused, "x", 0.02, Against(minimised, focused));
    }

    private static string Against(double cores, double focused) => $"{cores:P1} of a core against {focused:P1}";

    private static double CoresAfter(RunningProgram game, string command)
    {
        Command(command);
        Thread.Sleep(SettlingTime);
        TimeSpan before = game.ProcessorTime;
        Thread.Sleep(MeasuringTime);
        return (game.ProcessorTime - before) / MeasuringTime;
    }

    private static string Command(string arguments)
    {
        using Process tool = Process.Start(new ProcessStartInfo("xdotool", arguments) { RedirectStandardOutput = true })
            ?? throw new InvalidOperationException("xdotool didn't start.");
        string answer = tool.StandardOutput.ReadToEnd().Trim();
        tool.WaitForExit();
        return tool.ExitCode == 0 ? answer : throw new InvalidOperationException($"xdotool {arguments} failed.");
    }
}
