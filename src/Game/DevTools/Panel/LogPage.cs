/*
 * Lists the journal's entries in a tab with a filter bar and a clear button. Poll watches the
 * journal's last entry and calls Refill when it changes, while Filter and Unfold store the
 * player's choice and then call Refill themselves. Refill is the one place that builds rows, from
 * the journal and the two fields filter and unfolded, so a change to either field shows only after
 * a call to it.
 */
using static Greenstack.Game.CheatLook;

namespace Greenstack.Game;

/// <summary>The cheat panel's tab for the <see cref="EventJournal"/>, newest first. A tap unfolds an entry.</summary>
internal sealed class LogPage : Column
{
    private const int SummaryLength = 52;

    /// <summary>
    /// Runs parallel to the captions of the Segment in the constructor, whose index picks from
    /// here: 2 is "Attribution" in both. Null lets every sink through.
    /// </summary>
    private static readonly string?[] Filters = [null, EventJournal.Analytics, EventJournal.Attribution, EventJournal.Reminders];
    private static readonly TextStyle Quiet = TextStyles.OnDark with { Size = 13, Color = Palette.QuietOnDark };

    private readonly Column rows = new() { Gap = 4 };
    private EventJournal.Entry? newest;
    private EventJournal.Entry? unfolded;
    private int filter;

    public LogPage()
    {
        Gap = 8;
        var filters = new Segment(["All", "Events", "Attribution", "Reminders"], () => filter, Filter) { Flex = 4, Height = 44 };
        this.Holding(
            Line(filters, ControlForAnyScene(Tone.Red, "Clear", EventJournal.Current.Clear, "ui/sym-bin")),
            new Panel(Panel.InsetDark) { Height = 580, Justify = Alignment.Start }.Holding(new ScrollList(rows, overhang: 0)));
    }

    protected override void Poll()
    {
        // An empty journal gives null, so clearing it also counts as a change and empties the
        // list.
        EventJournal.Entry? last = EventJournal.Current.Entries is [.., var entry] ? entry : null;
        if (last == newest)
            return;
        newest = last;
        Refill();
    }

    private static Color ColorOf(string sink) => sink switch
    {
        EventJournal.Attribution => Palette.GainOnDark,
        EventJournal.Reminders => Palette.Blue,
        _ => Palette.Gold,
    };

    private static Label Words(string text, TextStyle style) => new(text, style) { Align = TextAlign.Left };

    private static Label Summary(EventJournal.Entry entry)
    {
        // A text of exactly 52 characters stays whole; one of 53 becomes its first 52 and an
        // ellipsis.
        string all = string.Join(", ", entry.Details.Select(detail => $"{detail.Key} {detail.Value}"));
        return Words(all.Length > SummaryLength ? $"{all[..SummaryLength]}…" : all, Quiet);
    }

    private static Row Detail((string Key, string Value) detail) => Line(
        Words(detail.Key, Quiet).Wide(196),
        new Label(detail.Value, Quiet with { Color = Color.White }) { Align = TextAlign.Left, Wrap = true }.Flexible());

    private void Filter(int index)
    {
        filter = index;
        Refill();
    }

    private void Unfold(EventJournal.Entry entry)
    {
        // Holds one entry at most: tapping another folds the previous one, tapping the same one
        // folds it. Changing the filter leaves it, so the entry is still unfolded when it is
        // listed again.
        unfolded = unfolded == entry ? null : entry;
        Refill();
    }

    private void Refill()
    {
        // The old rows must go first, since the loop below appends to the same column. The button
        // whose tap led here is among them.
        rows.DestroyChildrenImmediate();
        string? sink = Filters[filter];
        foreach (EventJournal.Entry entry in EventJournal.Current.Entries.Reverse().Where(e => sink is null || e.Sink == sink))
            rows.Holding(BuildRow(entry), new Divider(onDark: true));
    }

    private Button BuildRow(EventJournal.Entry entry)
    {
        Row head = Line(
            Words($"{entry.Time:HH:mm:ss}", Quiet).Wide(60),
            Words(entry.Name, TextStyles.OnDark).Flexible(),
            new Label(entry.Sink, Quiet with { Color = ColorOf(entry.Sink) }));
        Widget[] details = entry == unfolded ? [.. entry.Details.Select(Detail)] : [Summary(entry)];
        return new Button(() => Unfold(entry)) { Name = entry.Name, PressedZoom = 1, MinHeight = 46 }.Holding(
            new Column { Gap = 3 }.Holding(head, new Column { Gap = 3, Padding = new Edges(68, 0, 0, 0) }.Holding(details)));
    }
}
