namespace Greenstack.Services;

/// <summary>The local stand-ins for everything outside the game, with their files below one folder.</summary>
public sealed class LocalServices
{
    private readonly DataFolder files;
    private readonly TimeProvider clock;

    /// <param name="clock">The device's.</param>
    /// <param name="backend">One that is shared with another device. If left out, this device has its own.</param>
    public LocalServices(string folder, string signingSalt, TimeProvider clock, LocalBackend? backend = null)
    {
        files = new DataFolder(folder);
        this.clock = clock;
        Backend = backend ?? new LocalBackend(Path.Combine(folder, "backend"), signingSalt, clock);
        AppStore = new LocalAppStore(files, signingSalt, clock);
        ContentServer = new LocalContentServer(Path.Combine(folder, "content-server"), Backend.Clock);
        Tournaments = new TournamentService(Backend.Store, Backend.Players.Directory, ContentServer).MapOn(Backend);
        Ads = new TestAdNetwork(Path.Combine(folder, "ads"));
    }

    public LocalBackend Backend { get; }

    public LocalAppStore AppStore { get; }

    public LocalContentServer ContentServer { get; }

    public BundleFaults Downloads => field ??= new BundleFaults(ContentServer);

    public TournamentService Tournaments { get; }

    public TestAdNetwork Ads { get; }

    /// <summary>
    /// Provides every stand-in to the current world, each under its contract, and lets the servers answer at their addresses.
    /// To use something else, a real service or a test's recorder, provide it afterwards.
    /// </summary>
    public void Install(LocalNetwork network)
    {
        network.Host(LocalAddresses.Backend, Backend);
        network.Host(LocalAddresses.ContentServer, Downloads);
        Downloads.OfferOn(Switchboard.Current);
        AppStore.Install(network);
        World.Provide(new Web(network));
        Switchboard.Current.ServerClock = Backend.Clock;
        new SocialServices(files, Backend, clock).Install();
        Ads.Install();
        Tournaments.Install();

        new AnalyticsLog(files.FileNamed("analytics.log")).Install();
        World.Provide<ICrashReporter>(new CrashLog(files.FileNamed("crashes.log")));
    }
}
