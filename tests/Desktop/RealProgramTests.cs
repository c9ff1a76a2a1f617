using Greenstack.Desktop;
using Microsoft.Xna.Framework;

namespace Greenstack.Tests;

public sealed class RealProgramTests : IDisposable
{
    private const int Tolerance = 24;

    private static readonly (string What, Rectangle Where, Color Color)[] BootScreen =
    [
        ("the leaf", new(268, 70, 4, 20), new(53, 197, 64)),
    ];

    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("greenstack-data-");

    public void Dispose() => data.Delete(recursive: true);

    [WindowFact]
    public void TheWindowShowsTheArtKeepsItsFolderToItselfAndClosesCleanly()
    {
        using var screen = new VirtualScreen(540, 960);
        using var game = new RealProgram(screen.Display, data.FullName);

        string[] faults = ["no picture was taken"];
        SpinWait.SpinUntil(() => game.HasEnded || (faults = CompareWithBootScreen(screen)) is [], RealProgram.Patience);
        Assert.True(faults is [], game.HasEnded ? game.WaitForEnd().Complaints : string.Join('\n', faults));

        using var second = new RealProgram(screen.Display, data.FullName);
        Assert.Equal((1, FailureAdvice.AlreadyRunning), second.WaitForEnd());

        Assert.Equal(0, game.Close().Code);
        string log = File.ReadAllText(Path.Combine(data.FullName, LogFile.FileName));
        Assert.Contains(Program.FirstPictureLine, log);
        Assert.DoesNotContain("Exception", log);
    }

    [WindowFact]
    public void WithoutADisplayItEndsWithOneSentence()
    {
        using var game = new RealProgram(null, data.FullName);

        Assert.Equal((1, FailureAdvice.NoDisplay), game.WaitForEnd());
    }

    [WindowFact]
    public void WithADisplayThatIsNotThereItEndsWithOneSentenceAndLogsTheCause()
    {
        using var game = new RealProgram(":54321", data.FullName);
        string log = Path.Combine(data.FullName, LogFile.FileName);

        Assert.Equal((1, FailureAdvice.NoWindow(log)), game.WaitForEnd());
        Assert.Contains("Exception", File.ReadAllText(log));
    }

    private static string[] CompareWithBootScreen(VirtualScreen screen)
    {
        Thread.Sleep(50);
        return [.. BootScreen.Zip(screen.MeanColors(BootScreen.Select(region => region.Where)))
            .Where(pair => Vector3.Distance(pair.First.Color.ToVector3(), pair.Second.ToVector3()) * 255 > Tolerance)
            .Select(pair => $"{pair.First.What} is {pair.Second}, not {pair.First.Color}")];
    }
}
