namespace Greenstack.Game;

/// <summary>The tester's panel, opened and closed with F2 over any scene. Only a developer's run installs it.</summary>
public sealed class CheatController : Singleton<CheatController>
{
    private const double Minute = 60;
    private const double Hour = 60 * Minute;

    private Canvas? container;

    public static CheatController Install() => World.Current.Root.AddChildWith(new CheatController());

    public void ToggleDebug()
    {
        container ??= Owner.AddChild(new Canvas(SortingLayer.Overlay) { Active = false, Children = [Build()] });
        container.Active = !container.Active;
    }

    protected override void OnUpdate()
    {
        if (InputState.Current.WentDown(Key.F2))
            ToggleDebug();
    }

    private static Panel Build() => new Panel(Panel.InsetDark)
    {
        Width = 500,
        Padding = 14,
        Gap = 8,
        CatchesPointer = true,
        Children =
        [
            Line(
                new NumberLabel(() => TimeManager.Time, ClockText, TextStyles.OnDark).Flexible(),
                new Label("Offline", TextStyles.OnDark),
                new OnOffSwitch(() => AppSettings.Current.Offline, () => AppSettings.Current.Offline ^= true)),
            Line(
                Gift("Cash", Cheats.AddCash, (flights, from) => flights.DropCash(15, from)),
                Gift("Gems", Cheats.AddGems, (flights, from) => flights.DropGems(15, from)),
                Gift("Tokins", Cheats.AddBuds, (flights, from) => flights.DropTokins(10, from)),
                Gift("Goal points", Cheats.AddGoalPoints, (flights, from) => flights.DropGoalPoints(1, from))),
            Line(
                Cheat(Tone.Orange, "Cash = 1 B", () => Cheats.SetCash(1e9)),
                Cheat(Tone.Orange, "Gems = 500", () => Cheats.SetGems(500)),
                Cheat(Tone.Orange, "Tokins = 500", () => Cheats.SetTokins(500))),
            Line(
                Cheat(Tone.Violet, "Strain cards", Cheats.AddStrainCards),
                Cheat(Tone.Violet, "New strain", Cheats.UnlockNextStrain)),
            Line(
                Cheat(Tone.Blue, "+1 min", () => Cheats.SkipTime(Minute)),
                Cheat(Tone.Blue, "+1 h", () => Cheats.SkipTime(Hour)),
                Cheat(Tone.Blue, "+6 h", () => Cheats.SkipTime(6 * Hour)),
                Cheat(Tone.Red, "All to 0", Cheats.ResetCurrency)),
            Line(Cheat(Tone.Violet, "A manager into each room", Cheats.StaffRooms)),
        ],
    }.Pin(Anchor.Top, 0, 66);

    private static string ClockText(double time) => $"{TimeManager.EpochToDateTime(time):ddd, dd MMM HH':'mm':'ss 'UTC'}";

    private static Row Line(params Widget[] widgets) => new Row { Gap = 8 }.Holding(widgets);

    private static TextButton Gift(string caption, Action cheat, Action<DooberController, DooberOrigin> fly)
    {
        TextButton button = Cheat(Tone.Green, caption, cheat);
        button.Clicked += () => fly(DooberController.Required, button);
        return button;
    }

    /// <summary>Its caption is for developers, so it doesn't come from the text table.</summary>
    private static TextButton Cheat(Tone tone, string caption, Action cheat)
    {
        var button = new TextButton(tone, null, cheat) { Name = caption, TextSize = 15 };
        button.EnabledWhen = () => GameScene is not null;
        button.Caption.text = caption;
        return button.Tall(44).Flexible();
    }
}
