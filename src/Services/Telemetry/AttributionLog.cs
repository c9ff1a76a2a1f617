namespace Greenstack.Services;

/// <summary>
/// Stands in for the attribution service: one readable line for each event, in a file that never leaves the device.
/// </summary>
public sealed class AttributionLog(string path, AppStoreFaults faults) : IAttributionService, IDisposable
{
    private readonly JournalFile journal = new(path);

    public void Start(string appToken, string environment) => journal.Append($"start {environment}");

    public void TrackEvent(AttributionEvent attributionEvent)
    {
        string fate = faults.AttributionFails ? "lost" : "event";
        (string Key, string Value)[] details = attributionEvent.Revenue is var (amount, currency)
            ? [("revenue", $"{amount} {currency}"), ("transaction", $"{attributionEvent.TransactionId}")]
            : [];
        journal.Append($"{fate} {attributionEvent.Name}{string.Concat(details.Select(pair => $" {pair.Key}={pair.Value}"))}");
        if (!faults.AttributionFails)
            World.Find<EventJournal>()?.Add(EventJournal.Attribution, attributionEvent.Name, details);
    }

    public void Dispose() => journal.Dispose();
}
