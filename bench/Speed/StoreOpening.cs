using Greenstack.Game;

namespace Greenstack.Bench;

/// <summary>The store on a <see cref="BusyDay"/>: the frame in which it first opens, and what it leaves behind at rest.</summary>
internal sealed class StoreOpening : IBenchmark
{
    private const double Frame = 1.0 / 60;
    private const int RestFrames = 600;

    public IEnumerable<Figure> Measure()
    {
        // As in the real program, the code has been compiled before the player gets to the store.
        Desktop.WarmUp.CompileAll();
        using var game = new BootedGame(withPixels: true);
        BootedGame.FillCurrentLocation();

        // Frames that save, report the economy or ask for news, or in which the host comes or goes, are no quiet ones.
        GameStateSaveManager.Instance.Enabled = false;
        World.FindActive<EconomyTrackingManager>()!.StopAllRoutines();
        NewsManager.Instance.StopAllRoutines();
        GameSettingsManager.Instance.Defaults.HostOfferDuration = 86400;
        BusyDay.Begin();
        var picture = new DrawList();
        for (int frame = 0; frame < 120 * 60 || SpriteCatalog.Current.IsLoading; frame++)
            Step();
        PopupController.Required.HideAll();
        (_, double ordinary) = Timing.FirstAndMedian(Step);

        (double first, double later) = Timing.FirstAndMedian(Open, prepare: Close);

        while (SpriteCatalog.Current.IsLoading)
            Step();
        return
        [
            new Figure(
                "the store's first opening", first, "ms", 3 * Frame * 1000, $"an ordinary frame's work is {ordinary:0.00} ms"),
            new Figure("a later opening", later, "ms"),
            new Figure($"garbage of {RestFrames} frames in the store", Timing.BytesAllocated(RestFrames, Step), "bytes", 0),
        ];

        void Step() => game.World.Step(Frame, picture);

        void Open()
        {
            HUDController.Required.StoreButton.Click();
            Step();
        }

        void Close()
        {
            PopupController.Required.RemoveAll();
            Step();
        }
    }
}
