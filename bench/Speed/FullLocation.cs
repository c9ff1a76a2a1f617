using Greenstack.Game;

namespace Greenstack.Bench;

/// <summary>
/// The whole game on a <see cref="BusyDay"/>, with all towns built up, at a location with 40 tables of 4 workers each: drawn,
/// compared with the plain sprite loop, and headless.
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
        BootedGame.BuildUpAllTowns();
        BootedGame.FillCurrentLocation();

        // The frame that saves, one in 1,800, isn't a quiet one. It is measured with the late game.
        GameStateSaveManager.Instance.Enabled = false;

        // Frames in which the host comes or goes aren't quiet either, so she comes during the warm-up and stays.
        GameSettingsManager.Instance.Defaults.HostOfferDuration = 86400;
        BusyDay.Begin();

        // Without a device to load the art, nothing would be drawn during the warm-up.
        using var renderer = new QuadRenderer(window.GraphicsDevice);
        var picture = new DrawList();
        GameScene.Required.DraggableCamera.Owner.Y = ShopLayout.GrowRoomY + (2.5f * ShopLayout.RowHeight);
        for (int frame = 0; frame < WarmUpSeconds * FramesPerSecond; frame++)
        {
            renderer.UploadArt(atOnce: true);
            game.World.Step(1.0 / FramesPerSecond, picture);
        }

        Figure[] figures = [.. SpriteRace.Run(window.GraphicsDevice, game.World, leastQuads: 300), Headless(game.World)];
        BusyDay.Require();
        if (PopupController.Required.TopPopup is { } screen)
            throw new InvalidOperationException($"{screen} lies over the shop.");
        return figures;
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
