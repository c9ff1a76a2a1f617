using System.Diagnostics.CodeAnalysis;
using System.Net;
using System.Text.Json.Nodes;
using Greenstack.Services;

namespace Greenstack.Tests;

/// <summary>
/// The whole game without a window, against the local services in a folder of its own. The server's clock moves with
/// the frames and with <see cref="StayAway"/>, never by itself, so a run is the same every time.
/// </summary>
public sealed class TestGame : IDisposable
{
    public const double Frame = 1 / 60.0;

    /// <summary>The server's time when a test begins: a Monday noon.</summary>
    public static readonly DateTimeOffset StartTime = new(2026, 1, 5, 12, 0, 0, TimeSpan.Zero);

    private readonly TempFolder folder = new();
    private readonly DeviceClock clock = new();
    private readonly Func<HttpMessageHandler>? internet;

    /// <summary>Launches the game without running a frame, so that preferences and services can be prepared.</summary>
    /// <param name="internet">Creates the connection to addresses other than the local services'. If null, there is none.</param>
    /// <param name="backend">The backend of another game, to play on the same one.</param>
    public TestGame(AppSettings? settings = null, Func<HttpMessageHandler>? internet = null, LocalBackend? backend = null)
    {
        this.internet = internet;
        Settings = settings ?? new AppSettings { SkipTutorial = true };
        Services = new LocalServices(folder.File("services"), new AppSettings().SigningSalt, clock, backend);

        // Events, tournaments and sales would come uninvited in every test. Tests about them turn this on.
        Services.ContentServer.FollowsCalendar = false;
        Launch();
    }

    public AppSettings Settings { get; }

    public LocalServices Services { get; }

    /// <summary>Kept in memory, and across a <see cref="Restart"/>.</summary>
    public Preferences Preferences { get; } = new();

    public World World { get; private set; }

    public RecordingSoundDevice Sound { get; private set; }

    public GameState State => LiveState.Required;

    public RecordingLog Logged { get; } = new();

    /// <summary>The errors and warnings that were logged.</summary>
    public IEnumerable<string> Complaints => Logged.Errors.Concat(Logged.Warnings);

    public RecordingAnalytics Analytics { get; } = new();

    public RecordingLinkOpener Browser { get; } = new();

    /// <summary>Sees every web request first. Any reply other than null replaces the server's.</summary>
    public Func<HttpRequestMessage, Task<HttpResponseMessage>?>? Intercept { get; set; }

    /// <summary>A game in the play scene: by default that of a new player past the tutorial.</summary>
    public static TestGame Boot(AppSettings? settings = null) => new TestGame(settings).FinishBoot();

    /// <summary>A reply for <see cref="Intercept"/>.</summary>
    public static Task<HttpResponseMessage> Reply(string body, HttpStatusCode status = HttpStatusCode.OK) =>
        Task.FromResult(new HttpResponseMessage(status) { Content = new StringContent(body) });

    /// <summary>
    /// Sends a held-back reply. On another thread it arrives at once, instead of going through the runner's scheduler.
    /// </summary>
    public static void Deliver(TaskCompletionSource<HttpResponseMessage> heldBack, string body)
    {
        var server = new Thread(() => heldBack.SetResult(new() { Content = new StringContent(body) }));
        server.Start();
        server.Join();
    }

    /// <summary>Answers requests whose address contains <paramref name="part"/> with <paramref name="body"/>.</summary>
    public void Answer(string part, string body, HttpStatusCode status = HttpStatusCode.OK) =>
        Intercept = request => $"{request.RequestUri}".Contains(part) ? Reply(body, status) : null;

    /// <summary>
    /// Makes the content server serve the packaged design data with changes, which the next boot or resume picks up.
    /// </summary>
    public void PublishDesign(Action<JsonNode> change)
    {
        JsonNode design = JsonNode.Parse(PackagedFiles.ReadText(GameConfigData.PackagedPath)!)!;
        JsonNode tables = design[nameof(GameConfigData.Settings)]!;
        tables["SettingID"] = Guid.NewGuid().ToString();
        change(tables);
        Services.ContentServer.Publish($"Config/{BuildInfoManager.ConfigLoadVersion}.android/Config.json", design.ToJsonString());
    }

    public TestGame FinishBoot()
    {
        RunUntil(() => GameScene.Instance is not null || PreloaderScene.Instance?.Error is not null);
        Assert.Null(PreloaderScene.Instance?.Error);
        return this;
    }

    public void Step(double seconds = Frame)
    {
        clock.Pass(seconds);
        World.Step(seconds);
    }

    /// <summary>
    /// Plays for a while. Long frames get there faster; scaled time takes at most a third of a second from each.
    /// </summary>
    public void Run(double seconds, double frame = Frame)
    {
        for (long frames = (long)Math.Ceiling((seconds / frame) - 1e-6); frames > 0; frames--)
            Step(frame);
    }

    public void RunUntil(Func<bool> condition, double atMostSeconds = 60, double frame = Frame)
    {
        for (double waited = 0; !condition(); waited += frame)
        {
            Assert.True(waited < atMostSeconds, $"It didn't happen within {atMostSeconds} s. {string.Join("; ", Complaints)}");
            Step(frame);
        }
    }

    /// <summary>Minimises the window, lets time pass, restores it and waits for the server's time.</summary>
    public void StayAway(TimeSpan absence)
    {
        World.SetPaused(true);
        clock.Pass(absence.TotalSeconds);
        World.SetPaused(false);
        RunUntil(() => !TimeManager.IsSyncing);
    }

    /// <summary>Sets the device's clock forward or back between two frames.</summary>
    public void MoveDeviceClock(TimeSpan by) => clock.Pass(by.TotalSeconds);

    /// <summary>Quits, lets time pass and launches again; follow it with <see cref="FinishBoot"/>.</summary>
    /// <param name="killed">Ends the program without giving it a chance to save.</param>
    public TestGame Restart(TimeSpan absence = default, bool killed = false)
    {
        if (!killed)
            World.Quit();
        World.Dispose();
        clock.Pass(absence.TotalSeconds);
        Launch();
        return this;
    }

    public void Dispose()
    {
        World.Dispose();
        folder.Dispose();
    }

    [MemberNotNull(nameof(World), nameof(Sound))]
    private void Launch()
    {
        World = new World();
        World.Provide<ILogSink>(Logged);
        Services.Install(new LocalNetwork(internet?.Invoke()) { Intercept = request => Intercept?.Invoke(request) });
        World.Provide<IAnalyticsSink>(Analytics);
        World.Provide<IEngineAnalytics>(new RecordingAnalytics());
        World.Provide<IFirebaseAnalytics>(new RecordingAnalytics());
        World.Provide<ILinkOpener>(Browser);
        World.Provide(new DataFolder(folder.Path));
        World.Provide(Preferences);
        Sound = RecordingSoundDevice.Install();
        Dice.Seed(1);
        GreenstackGame.Launch(Settings);
    }

    private sealed class DeviceClock : TimeProvider
    {
        private double seconds;

        public void Pass(double elapsed) => seconds += elapsed;

        public override DateTimeOffset GetUtcNow() => StartTime.AddSeconds(seconds);
    }
}
