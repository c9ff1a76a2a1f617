using System.Diagnostics;
using Greenstack.Desktop;

namespace Greenstack.Tests;

/// <summary>
/// A new player's first minutes in the real window. A headless rehearsal shows where to click, and the files that the program
/// writes show how far it has come, so neither a new layout nor a slow machine upsets the test.
/// </summary>
public sealed class FirstSaleRealProgramTests : IDisposable
{
    private const int AfterFirstSale = (int)BaseGameTutorialStepId.CustomerAppears + 1;
    private const int AfterFirstMilestone = (int)BaseGameTutorialStepId.UpgradeTable + 1;

    private static readonly TimeSpan ClickInterval = TimeSpan.FromSeconds(0.15);

    private readonly TempFolder data = new();

    public void Dispose() => data.Dispose();

    [WindowFact]
    public void ANewPlayerClicksFromTheIntroToTheFirstSaleAndFindsTheShopAgain()
    {
        ILookup<int, Vector2> clicks = Rehearse();
        using var screen = new VirtualScreen((int)Screen.Width, (int)Screen.Height);

        string first = PlayAndQuit(screen, clicks, AfterFirstSale);
        string second = PlayAndQuit(screen, clicks, AfterFirstMilestone);

        // Reading a record requires the design data.
        using TestGame reader = TestGame.Boot();
        (GameState before, GameState after) = (GameState.Parse(first), GameState.Parse(second));
        PlotState planted = Assert.Single(before.CurrentLocationState.AssignedPlots);
        PlotState found = Assert.Single(after.CurrentLocationState.AssignedPlots);
        Assert.True(before.CurrentCountryState.LifeTimeEarning > 0, "Nothing was sold.");
        Assert.Equal((before.SaveID, planted.StrainKey), (after.SaveID, found.StrainKey));
        Assert.True(found.Level > planted.Level, "The table that was found again couldn't be levelled.");
        Assert.Equal(AfterFirstMilestone, StepsDone());
    }

    /// <summary>The places that a player clicks, by tutorial step. The intro counts as part of the first.</summary>
    private static ILookup<int, Vector2> Rehearse()
    {
        using var game = new TestGame(new AppSettings());
        List<(int Step, Vector2 Point)> clicks = [];
        var pupil = new Pupil(game) { Tapping = point => clicks.Add((game.State.TutorialStepNumber, point)) };
        pupil.Arrive();
        pupil.PlayUntil(() => game.State.TutorialStepNumber >= AfterFirstMilestone);
        return clicks.DistinctBy(click => (click.Step, Vector2.Round(click.Point / 20)))
            .ToLookup(click => click.Step, click => click.Point);
    }

    /// <summary>Gives the save that the program leaves.</summary>
    private string PlayAndQuit(VirtualScreen screen, ILookup<int, Vector2> clicks, int steps)
    {
        using var game = new RealProgram(screen.Display, data.Path);
        for (int step = StepsDone(); step < steps; step++)
        {
            var waited = Stopwatch.StartNew();
            Vector2[] points = [.. clicks[step].DefaultIfEmpty(Screen.Size / 2)];
            for (int i = 0; StepsDone() <= step; i++)
            {
                Assert.False(game.HasEnded, game.HasEnded ? game.WaitForEnd().Complaints : null);
                Assert.True(waited.Elapsed < 3 * RealProgram.Patience, $"Stuck in {(BaseGameTutorialStepId)step}.");
                Vector2 point = points[i % points.Length];
                screen.Click((int)point.X, (int)(Screen.Height - point.Y));
                Thread.Sleep(ClickInterval);
            }
        }

        Assert.Equal(0, game.Close().Code);
        Assert.DoesNotContain("Exception", File.ReadAllText(data.File(LogFile.FileName)));
        using var preferences = new Preferences(data.File("preferences.json"));
        return preferences.GetString(GameStateSaveManager.GameDataPrefsKey);
    }

    /// <summary>Counts over both runs, so a step that had to be played again would count twice.</summary>
    private int StepsDone()
    {
        string events = data.File("services/analytics.log");
        return File.Exists(events) ? File.ReadLines(events).Count(line => line.Contains("[product] event tutorial_chapter ")) : 0;
    }
}
