/*
 * Builds the panel from three pages and flips its visibility on a key press. The pages turn plain
 * data (the rows of the features, and the levers, choices, fields and deeds of the Switchboard)
 * into widgets through the small helpers below, and a press runs the matching operation in Cheats
 * or the delegate that came with the data. The widgets read their values through delegates, so
 * they hold no copy of the game's state.
 */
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
        // Built on the first toggle only, and inactive, so that the flip below shows it. The rows
        // and switches are read at that moment; those added later don't appear.
        container ??= Owner.AddChild(new Canvas(SortingLayer.Overlay) { Active = false, Children = [Build()] });
        container.Active = !container.Active;
    }

    protected override void OnUpdate()
    {
        if (InputState.Current.WentDown(Key.F2))
            ToggleDebug();
    }

    private static Panel Build()
    {
        // The order must match the captions of the Segment below, since both are addressed by
        // index.
        Widget[] pages = [GivePage(), GamePage(), StandInsPage()];
        // The lambdas capture this variable, so it lives as long as the panel, and the chosen page
        // survives closing and reopening. Choosing "Game" sets it to 1, which shows only the
        // second page.
        int shown = 0;
        return new Panel(Panel.InsetDark)
        {
            Width = 520,
            MaxHeight = 880,
            Padding = 14,
            Gap = 8,
            CatchesPointer = true,
            Children =
            [
                new NumberLabel(() => TimeManager.Time, ClockText, TextStyles.OnDark),
                new Segment(["Give", "Game", "Stand-ins"], () => shown, index => shown = index).Tall(44),
                new ScrollList(new Column().Holding([.. pages.Select((page, index) => page.ShownWhen(() => shown == index))])),
            ],
        }.Pin(Anchor.Top, 0, 66);
    }

    /// <summary>
    /// Gifts grow with the balance: from 0, Cash gives 10 and then five times that, 60 in all, and
    /// Gems give 10 and then 15, 25 in all. The time buttons here leave the clock alone, unlike
    /// those of StandInsPage, which move the server's.
    /// </summary>
    private static Column GivePage() => Page(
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
            Cheat(Tone.Blue, "+1 min", () => Cheats.SkipTime(Minute)),
            Cheat(Tone.Blue, "+1 h", () => Cheats.SkipTime(Hour)),
            Cheat(Tone.Blue, "+6 h", () => Cheats.SkipTime(6 * Hour)),
            Cheat(Tone.Red, "All to 0", Cheats.ResetCurrency)));

    private static Column GamePage() => Page([.. Features.All.SelectMany(feature => feature.CheatRows()).Select(Line)]);

    private static Column StandInsPage()
    {
        Switchboard board = Switchboard.Current;
        // This lever belongs to the settings, not to the board, so it is put in front of the
        // board's own. With four switches there are five levers, which Chunk(2) lays out as rows
        // of 2, 2 and 1.
        var offline = new Switchboard.Lever("Offline", () => AppSettings.Current.Offline, on => AppSettings.Current.Offline = on);
        return Page(
        [
            Line(
                Cheat(Tone.Blue, "Server +1 h", () => Cheats.MoveServerClock(TimeSpan.FromHours(1))),
                Cheat(Tone.Blue, "+6 h", () => Cheats.MoveServerClock(TimeSpan.FromHours(6))),
                Cheat(Tone.Blue, "+1 day", () => Cheats.MoveServerClock(TimeSpan.FromDays(1)))),
            .. board.Switches.Prepend(offline).Select(Lever).Chunk(2).Select(pair => Line(pair)),
            .. board.Choices.SelectMany(choice => (Widget[])
            [
                new Label(choice.Caption, TextStyles.OnDark),
                new Segment(choice.Options, choice.Chosen, choice.Choose).Tall(44),
            ]),
            .. board.Fields.Select(Field),
            .. board.Deeds.Select(deed => new Cheat(deed.Caption, deed.Run)).Chunk(3).Select(Line),
        ]);
    }

    /// <summary>
    /// The text is read when a button is pressed, not when the row is built, so each button gets
    /// what the field holds then.
    /// </summary>
    private static Column Field(Switchboard.Field field)
    {
        var input = new InputField { Name = field.Caption, Placeholder = field.Caption, MaxLength = 4000 };
        return Page(input, Line([.. field.Buttons.Select(button => new Cheat(button.Caption, () => button.Run(input.Text)))]));
    }

    private static Column Page(params Widget[] rows) => new Column { Gap = 8 }.Holding(rows);

    /// <summary>
    /// The elements made here are TextButtons, so the inner call goes to the overload for widgets
    /// and not back to this one.
    /// </summary>
    private static Row Line(Cheat[] cheats) => Line([.. cheats.Select(cheat => Cheat(Tone.Violet, cheat.Caption, cheat.Run))]);

    /// <summary>
    /// The new value is worked out from IsOn at the press, so the switch stays right even if
    /// something else has changed the setting.
    /// </summary>
    private static Widget Lever(Switchboard.Lever lever) => Line(
        new Label(lever.Caption, TextStyles.OnDark) { Align = TextAlign.Right }.Flexible(),
        new OnOffSwitch(lever.IsOn, () => lever.Set(!lever.IsOn())).Named(lever.Caption)).Flexible();

    /// <summary>
    /// The quoted colons stay colons in every culture. Before a state exists the clock stands at
    /// MinTimeValue, which reads "Thu, 20 Apr 00:00:00 UTC" in English.
    /// </summary>
    private static string ClockText(double time) => $"{TimeManager.EpochToDateTime(time):ddd, dd MMM HH':'mm':'ss 'UTC'}";

    private static Row Line(params Widget[] widgets) => new Row { Gap = 8 }.Holding(widgets);

    private static TextButton Gift(string caption, Action cheat, Action<DooberController, DooberOrigin> fly)
    {
        TextButton button = Cheat(Tone.Green, caption, cheat);
        // The controller is looked up at the press, because the panel can be built in a scene that
        // has none. The button is also the place from which the flight starts.
        button.Clicked += () => fly(DooberController.Required, button);
        return button;
    }

    /// <summary>Its caption is for developers, so it doesn't come from the text table.</summary>
    private static TextButton Cheat(Tone tone, string caption, Action cheat)
    {
        var button = new TextButton(tone, null, cheat) { Name = caption, TextSize = 15 };
        // The panel opens over any scene, but these buttons work only while there is a play scene.
        // Levers and choices aren't made here, so they stay usable without one.
        button.EnabledWhen = () => GameScene is not null;
        button.Caption.text = caption;
        return button.Tall(44).Flexible();
    }
}
