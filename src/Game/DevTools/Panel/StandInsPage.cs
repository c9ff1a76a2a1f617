/*
 * Builds a tab out of what the switchboard holds at that moment: switches, an optional server
 * clock, text fields, choices and one-off deeds. The lists are read once, in Build, so something
 * registered later needs a new page. The widgets get delegates for their state and actions, which
 * reach back to the board or the settings when they are used.
 */
using static Greenstack.Game.CheatLook;

namespace Greenstack.Game;

/// <summary>The cheat panel's tab for whatever the stand-ins have put on the <see cref="Switchboard"/>.</summary>
internal static class StandInsPage
{
    private const int LongestLink = 4000;

    public static Column Build()
    {
        Switchboard board = Switchboard.Current;
        // Offline lives in the app settings and not on the board, so it gets a lever of its own,
        // put before the board's.
        var offline = new Switchboard.Lever("Offline", () => AppSettings.Current.Offline, on => AppSettings.Current.Offline = on);
        IEnumerable<Widget> levers = board.Switches.Prepend(offline).Select(Lever);
        return Page(
        [
            Heading("Switches"),
            new Panel { Gap = 2 }.Holding([.. levers.Chunk(2).Select(Pair)]),
            .. board.ServerClock is { } clock ? [Clock(board, clock)] : (Widget[])[],
            .. board.Fields.Select(Field),
            .. board.Choices.Select(choice =>
                Page(Heading(choice.Caption), new Segment(choice.Options, choice.Chosen, choice.Choose).Tall(44))),
            Heading("Once"),
            .. board.Deeds.Select(deed => new Cheat(deed.Caption, deed.Run)).Chunk(3).Select(row => Line(Tone.Violet, row)),
        ]);
    }

    /// <summary>
    /// Chunk leaves a single lever in the last pair when the count is odd. With Offline and two
    /// switches, the second pair has one lever, and an empty flexible widget takes up the other
    /// half.
    /// </summary>
    private static Row Pair(Widget[] levers) =>
        new Row { Gap = 20 }.Holding(levers[0], levers.ElementAtOrDefault(1) ?? new Widget().Flexible());

    private static Row Lever(Switchboard.Lever lever) => Line(
        new Label(lever.Caption, TextStyles.OnPaper(15, FontWeight.SemiBold)) { Align = TextAlign.Left }.Flexible(),
        new OnOffSwitch(lever.IsOn, () => lever.Set(!lever.IsOn())).Named(lever.Caption)).Flexible();

    private static Column Clock(Switchboard board, IMovableClock clock) => Page(
        Heading(new NumberLabel(() => clock.Offset.TotalSeconds, OffsetText, TextStyles.Small)),
        Line(
            Control(Tone.Blue, "+1 h", () => board.MoveServerClock(TimeSpan.FromHours(1))),
            Control(Tone.Blue, "+6 h", () => board.MoveServerClock(TimeSpan.FromHours(6))),
            Control(Tone.Blue, "+1 day", () => board.MoveServerClock(TimeSpan.FromDays(1))),
            Control(Tone.Red, "Reset", () => board.MoveServerClock(-clock.Offset))));

    /// <summary>
    /// An offset of 90,000 seconds reads "Server clock: +1d 1h". Zero and negative offsets show the
    /// bare caption.
    /// </summary>
    private static string OffsetText(double seconds) =>
        seconds > 0 ? $"Server clock: +{seconds.ToDuration().ToReadableString()}" : "Server clock";

    private static Column Field(Switchboard.Field field)
    {
        var input = new InputField { Name = field.Caption, MaxLength = LongestLink };
        // The buttons of a field share one input, and each passes on the text that stands there
        // when it is pressed.
        Cheat[] buttons = [.. field.Buttons.Select(button => new Cheat(button.Caption, () => button.Run(input.Text)))];
        return Page(Heading(field.Caption), input, Line(Tone.Violet, buttons));
    }
}
