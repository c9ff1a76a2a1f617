namespace Greenstack.Engine;

/// <summary>The latest events that the stand-ins received. Only a world whose cheat panel shows them has one.</summary>
public sealed class EventJournal
{
    public const string Analytics = "analytics";
    public const string Attribution = "attribution";
    public const string Reminders = "reminders";

    private const int MostEntries = 200;

    private readonly List<Entry> entries = [];

    public static EventJournal Current => World.Get<EventJournal>();

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<Entry> Entries => entries;

    /// <param name="sink">Who received it: one of the constants.</param>
    public void Add(string sink, string name, params (string Key, string Value)[] details)
    {
        if (entries.Count == MostEntries)
            entries.RemoveAt(0);
        entries.Add(new Entry(DateTime.Now, sink, name, details));
    }

    public void Clear() => entries.Clear();

    public sealed record Entry(DateTime Time, string Sink, string Name, (string Key, string Value)[] Details);
}
