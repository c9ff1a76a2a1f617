using System.Diagnostics;
using Greenstack.Game;
using Greenstack.Tests;
using Microsoft.Xna.Framework.Graphics;

namespace Greenstack.Bench;

/// <summary>
/// The memory of a late game, really drawn, in which every screen is opened in turn. The tests know what each screen
/// must be handed, so it is their game that is played.
/// </summary>
internal sealed class EveryScreen : IBenchmark
{
    private const double Frame = 1;

    /// <summary>A brisk pace: the pictures of several screens are loaded at any time.</summary>
    private const int FramesForAScreen = 3;

    private readonly DrawList picture = new();

    public IEnumerable<Figure> Measure()
    {
        NativeHeap.ReturnLargeBlocks();
        WarmUp.CompileAll();
        using var window = EmptyWindow.Open();
        using var renderer = new QuadRenderer(window.GraphicsDevice);
        using var game = new TestGame();
        SpriteCatalog.Current.EnablePixels();
        game.RunUntil(() => GameScene.Instance is not null, atMostSeconds: double.MaxValue);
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
            Show(game, window.GraphicsDevice, renderer);
        }

        PopupController.Required.RemoveAll();
        BootedGame.FillCurrentLocation();
        Show(game, window.GraphicsDevice, renderer);
        using var process = Process.GetCurrentProcess();
        return
        [
            new($"memory after all {PopupController.GamePopups.Count} screens", process.WorkingSet64 / 1e6, "MB", 400),
            new("the most on the way", process.PeakWorkingSet64 / 1e6, "MB"),
        ];
    }

    private void Show(TestGame game, GraphicsDevice device, QuadRenderer renderer)
    {
        for (int frame = 0; frame < FramesForAScreen; frame++)
        {
            game.Step(Frame);
            game.World.Draw(picture);
            while (SpriteCatalog.Current.IsLoading)
            {
                Thread.Sleep(5);
                game.World.Step(0, picture);
            }

            renderer.Draw(picture, device.Viewport.Bounds);
            device.Present();
        }
    }
}
