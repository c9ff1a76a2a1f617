using Greenstack.Game;

namespace Greenstack.Bench;

/// <summary>
/// The whole game at a location with 40 tables of 4 workers each: drawn beside the plain sprite loop, and headless.
/// </summary>
internal sealed class FullLocation : IBenchmark
{
    private const int FramesPerSecond = 60;
    private const int SpeedAim = 200;
    private const int WarmUpSeconds = 120;

    public IEnumerable<Figure> Measure()
    {
        using var window = EmptyWindow.Open();
        using var game = new BootedGame(withPixels: true);
        BootedGame.FillCurrentLocation();

        // The frame that saves, one in 1,800, is no quiet one; the late game's figures have it.
        GameStateSaveManager.Instance.Enabled = false;

        var picture = new DrawList();
        GameScene.Required.DraggableCamera.Owner.Y = ShopLayout.GrowRoomY + (2.5f * ShopLayout.RowHeight);
        for (int frame = 0; frame < WarmUpSeconds * FramesPerSecond || SpriteCatalog.Current.IsLoading; frame++)
            game.World.Step(1.0 / FramesPerSecond, picture);

        return [.. SpriteRace.Run(window.GraphicsDevice, game.World, leastQuads: 300), Headless(game.World)];
    }

    private static Figure Headless(World world)
    {
        (_, double milliseconds) = Timing.FirstAndMedian(() =>
        {
            for (int frame = 0; frame < FramesPerSecond; frame++)
                world.Step(1.0 / FramesPerSecond);
        });
        return new Figure(
            "a second of play, headless", milliseconds, "ms", 1000.0 / SpeedAim, $"{1000 / milliseconds:0} times real time");
    }
}
