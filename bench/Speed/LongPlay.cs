using Greenstack.Game;

namespace Greenstack.Bench;

/// <summary>
/// Hours of a <see cref="BusyDay"/> at a full location, drawn, with the view moved and a screen opened every minute:
/// nothing may pile up.
/// </summary>
internal sealed class LongPlay : IBenchmark
{
    private const int Hours = 8;
    private const double Frame = 0.2;
    private const int Floors = 6;

    private static readonly string[] Screens =
    [
        nameof(PopupStrains), nameof(PopupSettings), nameof(PopupDispensaryDetails), nameof(PopupProcessingRoomDetails),
        nameof(PopupGoals), nameof(PopupTournament), nameof(PopupStore), nameof(PopupBoostDetails), nameof(PopupMap),
    ];

    private readonly DrawList picture = new();

    public IEnumerable<Figure> Measure()
    {
        using var game = new BootedGame();
        BootedGame.BuildUpAllTowns();
        BootedGame.FillCurrentLocation();
        BusyDay.Begin();
        (long Bytes, int Components)[] hours = [.. Enumerable.Range(0, Hours).Select(_ => PlayAnHour(game.World))];
        BusyDay.Require();

        // The median, because the runtime empties its buffer pools now and then, which would hide a leak in the sum.
        double gain = Timing.Median(hours.Zip(hours.Skip(1), (before, after) => (after.Bytes - before.Bytes) / 1e3));
        return
        [
            new("memory gained in an hour of play", gain, "KB", 10, $"{hours[^1].Bytes / 1e6:0.0} MB after {Hours} hours"),
            new("components gained since the second hour", hours[^1].Components - hours[1].Components, "", 0),
        ];
    }

    private (long Bytes, int Components) PlayAnHour(World world)
    {
        void Run(double seconds)
        {
            for (int frame = 0; frame < seconds / Frame; frame++)
                world.Step(Frame, picture);
        }

        for (int minute = 0; minute < 60; minute++)
        {
            GameScene.Required.DraggableCamera.Owner.Y = minute % Floors * Screen.Height;
            PopupController.Required.Create(Screens[minute % Screens.Length]);
            Run(5);
            PopupController.Required.HideAll();
            Run(55);
        }

        Preferences.Current.FlushAndWait();
        return (GC.GetTotalMemory(forceFullCollection: true), world.Root.FindAllBelow<Component>(includeInactive: true).Count);
    }
}
