namespace Greenstack.Services;

/// <summary>
/// The stand-ins around purchases: the test store, the service that verifies its receipts, and the attribution log.
/// </summary>
public sealed class LocalAppStore(DataFolder files, string signingSalt, TimeProvider clock)
{
    public AppStoreFaults Faults { get; } = new();

    public void Install(LocalNetwork network)
    {
        var receipts = new TestReceipts(signingSalt);
        World.Provide<IAppStore>(new TestStore(files.FileNamed("test-store.json"), receipts, Faults, clock));
        World.Provide<IAttributionService>(new AttributionLog(files.FileNamed("attribution.log"), Faults));
        network.Host(LocalAddresses.ReceiptService, new LocalReceiptService(receipts, Faults));
        Faults.OfferOn(Switchboard.Current);
    }
}
