using System.Diagnostics;
using Greenstack.Game;
using Greenstack.Tests;

namespace Greenstack.Bench;

/// <summary>
/// The memory of a late game that is really drawn, while every screen is opened in turn. The tests know what data each screen
/// needs, so it is their game that is played.
/// </summary>
internal sealed class EveryScreen : IBenchmark
{
    /// <summary>A brisk pace, at which the pictures of several screens are always loaded.</summary>
    private const int SecondsForAScreen = 3;

    public IEnumerable<Figure> Measure()
    {
        NativeHeap.ReturnLargeBlocks();
        WarmUp.CompileAll();
        using var showing = new Showing();
        using var game = TestGame.Boot();
        SpriteCatalog.Current.EnablePixels();
        game.EnterTournament().HasSeenNamePopup = true;

        // The first town is built up last: some screens are about a room that is still missing.
        string home = game.State.CurrentLocationId;
        foreach (LocationGameSettings town in BootedGame.Towns.Where(town => town.LocationId != home))
            BootedGame.BuildUp(town);

        foreach (Type screen in PopupController.GamePopups)
        {
            PopupController.Required.RemoveAll();
            if (game.State.CurrentLocationId != home)
                TravelManager.Instance.finishTravelTo(home);
            game.Step();
            EveryScreenTests.Open(game, screen.Name);
            if (!PopupController.Required.IsVisible(screen.Name))
                throw new InvalidOperationException($"{screen.Name} didn't open.");
            Show();
        }

        PopupController.Required.RemoveAll();
        BootedGame.FillCurrentLocation();
        Show();
        using var process = Process.GetCurrentProcess();
        return
        [
            new($"memory after all {PopupController.GamePopups.Count} screens", process.WorkingSet64 / 1e6, "MB", 400),
            new("the most on the way", process.PeakWorkingSet64 / 1e6, "MB"),
        ];

        void Show()
        {
            for (int second = 0; second < SecondsForAScreen; second++)
            {
                game.Step(1);
                showing.StepUntilWhole(game.World);
            }
        }
    }
}
