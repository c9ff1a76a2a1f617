/*
 * Runs the program in a window of its own on a virtual screen and judges it from outside: by the
 * colours on the screen, by its exit code and complaints, and by the files in its data folder. A
 * test waits for a sign of progress, for as long as RealProgram.Patience allows, and only then
 * closes the program, takes its display away or starts a second one. The sign comes from the
 * screen or from a file, because the test shares no memory with the program.
 */
using System.Diagnostics;
using System.Text.Json.Nodes;
using Greenstack.Desktop;
using Microsoft.Xna.Framework;

namespace Greenstack.Tests;

public sealed class RealProgramTests : IDisposable
{
    /// <summary>
    /// The greatest distance between two colours, with channels from 0 to 255. One channel may be
    /// off by 20, but two channels off by 20 make about 28 and fail.
    /// </summary>
    private const int Tolerance = 24;

    private static readonly (string What, Rectangle Where, Color Color)[] Expected =
    [
        ("the chosen tab", new(14, 84, 14, 14), new(255, 163, 64)),
        ("the chosen section", new(18, 150, 6, 8), new(107, 210, 58)),
        ("the backdrop", new(0, 300, 4, 100), new(47, 28, 87)),
    ];

    private readonly TempFolder data = new();

    public void Dispose() => data.Dispose();

    [WindowFact]
    public void TheWindowShowsTheArtKeepsItsFolderToItselfAndClosesCleanly()
    {
        using var screen = new VirtualScreen(540, 960);
        using var game = new RealProgram(screen.Display, data.Path, "--gallery");

        // Stands until Compare has run once, so a program that ends before its first picture still
        // fails the test.
        string[] faults = ["no picture was taken"];
        // The condition stores the latest faults as it goes, so the assertion below can tell what
        // was still wrong when time ran out. HasEnded comes first, which spares the wait once the
        // program is gone.
        SpinWait.SpinUntil(() => game.HasEnded || (faults = Compare(screen)) is [], RealProgram.Patience);
        Assert.True(faults is [], game.HasEnded ? game.WaitForEnd().Complaints : string.Join('\n', faults));

        // Has to start while the first program is still running, since both are given the same
        // data folder.
        using var second = new RealProgram(screen.Display, data.Path);
        Assert.Equal((1, FailureAdvice.AlreadyRunning), second.WaitForEnd());

        Assert.Equal(0, game.Close().Code);
        string log = File.ReadAllText(data.File(LogFile.FileName));
        Assert.Contains(Program.FirstPictureLine, log);
        Assert.DoesNotContain("Exception", log);
    }

    [WindowFact]
    public void TheBootScreenShowsTheGreenLogo()
    {
        // The logo's letters cover over 150 of these squares, and stay green under the shade of "no connection".
        const int Side = 10;
        // 54 columns by 40 rows of ten pixels cover the full width and the upper 400 of the 960
        // rows.
        Rectangle[] squares = [..
            from row in Enumerable.Range(0, 40)
            from column in Enumerable.Range(0, 54)
            select new Rectangle(column * Side, row * Side, Side, Side)];
        using var screen = new VirtualScreen(540, 960);
        using var game = new RealProgram(screen.Display, data.Path, "--offline");

        // A square counts as green if its mean green exceeds both other channels by more than 15,
        // so white and grey squares don't count.
        bool ShowsLogo() => screen.MeanColors(squares).Count(color => color.G > Math.Max(color.R, color.B) + 15) > 100;
        SpinWait.SpinUntil(() => game.HasEnded || ShowsLogo(), RealProgram.Patience);

        Assert.True(ShowsLogo(), game.HasEnded ? game.WaitForEnd().Complaints : "The upper part of the window has no logo.");
    }

    [WindowFact]
    public void LosingTheDisplaySavesTheGame()
    {
        // Not a using declaration, because the screen must go before the method ends: leaving the
        // block below takes the display away from the running program.
        var screen = new VirtualScreen(540, 960);
        using var game = new RealProgram(screen.Display, data.Path, "--offline");
        string events = data.File("services/analytics.log");
        // This event in the log is the sign that the game is past its start, so that there is
        // playing time to save.
        bool HasRunAWhile() => File.Exists(events) && File.ReadAllText(events).Contains("preloader_error");
        using (screen)
            Assert.True(SpinWait.SpinUntil(HasRunAWhile, RealProgram.Patience), "The game never got going.");

        Assert.Contains(FailureAdvice.DisplayLost, game.WaitForEnd().Complaints);
        using var preferences = new Preferences(data.File("preferences.json"));
        JsonNode save = JsonNode.Parse(preferences.GetString("GameDataV2"))!;
        // Time above zero shows that the save was written again when the display went.
        Assert.True((double)save["TimeSpentInGame"]! > 0, "The save is still that of the first frame.");
    }

    [WindowFact]
    public void WithoutADisplayItEndsWithOneSentence()
    {
        using var game = new RealProgram(null, data.Path);

        Assert.Equal((1, FailureAdvice.NoDisplay), game.WaitForEnd());
    }

    [WindowFact]
    public void WithADisplayThatIsNotThereItEndsWithOneSentenceAndLogsTheCause()
    {
        // A display is named here but can't be opened, so the program gets further than without
        // one, and its advice points to the log.
        using var game = new RealProgram(":54321", data.Path);
        string log = data.File(LogFile.FileName);

        Assert.Equal((1, FailureAdvice.NoWindow(log)), game.WaitForEnd());
        Assert.Contains("Exception", File.ReadAllText(log));
    }

    [WindowFact]
    public void WithoutAnOpenGlDriverItEndsWithTheSameAdvice()
    {
        using var screen = new VirtualScreen(540, 960);
        // The data folder holds no drivers, so OpenGL finds none although the display itself
        // works.
        using var game = new RealProgram(screen.Display, data.Path, [("LIBGL_DRIVERS_PATH", data.Path)]);

        (int code, string complaints) = game.WaitForEnd();
        Assert.Equal(1, code);
        // Only the end is compared, which leaves room for output that comes before the advice.
        Assert.EndsWith(FailureAdvice.NoWindow(data.File(LogFile.FileName)), complaints);
    }

    [WindowFact]
    public void AHangingSoundServerHoldsUpNeitherTheStartNorTheEnd()
    {
        // Nobody reads this pipe, so whoever opens it waits.
        string pipe = data.File("sound");
        using (Process maker = Process.Start("mkfifo", pipe))
            maker.WaitForExit();
        using var screen = new VirtualScreen(540, 960);
        // SDL's disk driver writes its sound to the named file, here the pipe, so opening the
        // sound device blocks for as long as the game runs.
        using var game = new RealProgram(
            screen.Display, data.Path, [("SDL_AUDIODRIVER", "disk"), ("SDL_DISKAUDIOFILE", pipe)], "--offline");

        string log = data.File(LogFile.FileName);
        bool HasBegun() => File.Exists(log) && File.ReadAllText(log).Contains(Program.FirstPictureLine);
        Assert.True(SpinWait.SpinUntil(HasBegun, RealProgram.Patience), "There was no picture.");
        Assert.Equal(0, game.Close().Code);
    }

    private static string[] Compare(VirtualScreen screen)
    {
        // Spaces out the pictures, because SpinUntil calls this again as soon as it has failed.
        Thread.Sleep(50);
        // Zip pairs the regions with the measured colours by position, so MeanColors has to keep
        // the order of the rectangles. An empty result means that all regions match.
        return [.. Expected.Zip(screen.MeanColors(Expected.Select(region => region.Where)))
            .Where(pair => Vector3.Distance(pair.First.Color.ToVector3(), pair.Second.ToVector3()) * 255 > Tolerance)
            .Select(pair => $"{pair.First.What} is {pair.Second}, not {pair.First.Color}")];
    }
}
