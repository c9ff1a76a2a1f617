namespace Greenstack.Services;

/// <summary>Stands in for the attribution service: one readable line an event, in a file that never leaves the device.</summary>
public sealed class AttributionLog(string path, AppStoreFaults faults) : IAttributionService, IDisposable
{
    private readonly JournalFile journal = new(path);

    public void Start(string appToken, string environment) => journal.Append($"start {environment}");

    public void TrackEvent(AttributionEvent attributionEvent)
    {
        string line = $"{(faults.AttributionFails ? "lost" : "event")} {attributionEvent.Name} token={attributionEvent.Token}";
        if (attributionEvent.Revenue is var (amount, currency))
            line += $" revenue={amount} {currency} transaction={attributionEvent.TransactionId}";
        journal.Append(line);
    }

    public void Dispose() => journal.Dispose();
}
