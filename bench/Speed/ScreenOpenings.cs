using Greenstack.Game;

namespace Greenstack.Bench;

/// <summary>
/// The store and the map on a <see cref="BusyDay"/>: the longest frame from the click until all pictures are there, and what
/// the store leaves behind at rest.
/// </summary>
internal sealed class ScreenOpenings : IBenchmark
{
    private const double Frame = 1.0 / 60;
    private const int WarmUpSeconds = 120;
    private const int LaterOpenings = 21;
    private const int SecondsUntilIdleArtLeaves = 25;
    private const int RestFrames = 600;

    public IEnumerable<Figure> Measure()
    {
        // As in the real program, the code has been compiled before the player gets to a screen.
        WarmUp.CompileAll();
        using var showing = new Showing();
        using var game = new BootedGame(withPixels: true);
        BootedGame.BuildUpAllTowns();
        BootedGame.FillCurrentLocation();

        // Frames that save, report the economy or ask for news, or in which the host comes or goes, aren't quiet ones.
        GameStateSaveManager.Instance.Enabled = false;
        World.FindActive<EconomyTrackingManager>()!.StopAllRoutines();
        NewsManager.Instance.StopAllRoutines();
        GameSettingsManager.Instance.Defaults.HostOfferDuration = 86400;
        BusyDay.Begin();
        for (int frame = 0; frame < WarmUpSeconds * 60; frame++)
            game.World.Step(Frame);
        Close();
        double ordinary = Timing.Median(Enumerable.Range(0, 100).Select(_ => showing.StepUntilWhole(game.World)));

        HUDController hud = HUDController.Required;
        foreach ((string name, MainButton button) in new[] { ("map", hud.MapButton), ("store", hud.StoreButton) })
        {
            double first = Open();
            double later = Timing.Median(Enumerable.Range(0, LaterOpenings).Select(_ => Open()));
            yield return new Figure(
                $"the {name}'s first opening, longest frame",
                first,
                "ms",
                3 * Frame * 1000,
                $"an ordinary frame takes {ordinary:0.0} ms");
            yield return new Figure("a later opening", later, "ms");

            double Open()
            {
                Close();
                return showing.StepUntilWhole(game.World, button.Click);
            }
        }

        // By then the map's pictures have been unloaded.
        for (int frame = 0; frame < SecondsUntilIdleArtLeaves * 60; frame++)
            showing.Step(game.World);
        long garbage = Timing.BytesAllocated(RestFrames, () => showing.Step(game.World));
        yield return new Figure($"garbage of {RestFrames} frames in the store", garbage, "bytes", 0);

        void Close()
        {
            PopupController.Required.RemoveAll();
            showing.StepUntilWhole(game.World);
        }
    }
}
