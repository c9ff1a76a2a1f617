/*
 * Opens the map over built-up towns, lets it come to rest and hands the world to SpriteRace.
 */
using Greenstack.Game;

namespace Greenstack.Bench;

/// <summary>The map at rest with every town open and built up, compared with the plain sprite loop.</summary>
internal sealed class WorldMap : IBenchmark
{
    private const double Frame = 1.0 / 60;

    public IEnumerable<Figure> Measure()
    {
        using var window = EmptyWindow.Open();
        using var game = new BootedGame(withPixels: true);
        BootedGame.BuildUpAllTowns();
        GameStateSaveManager.Instance.Enabled = false;
        PopupController.Required.RemoveAll();
        PopupController.Required.Create<PopupMap>();

        var picture = new DrawList();
        // At 60 frames a second this is 20 seconds of game time.
        for (int frame = 0; frame < 1200; frame++)
            game.World.Step(Frame, picture);
        if (PopupController.Required.TopPopup is not PopupMap)
            throw new InvalidOperationException($"{PopupController.Required.TopPopup} lies over the map.");
        // SpriteRace.Run is lazy, so its figures are collected before the game and window are
        // disposed.
        return [.. SpriteRace.Run(window.GraphicsDevice, game.World, leastQuads: 100)];
    }
}
