using Greenstack.Services;

namespace Greenstack.Balance;

/// <summary>
/// A new game with the packaged design data and the local services, past the tutorial. The server's clock moves with the
/// frames and with <see cref="StayAwayUntil"/>.
/// </summary>
internal sealed class HeadlessGame : IDisposable
{
    public const double Day = 86400;

    /// <summary>Workers, cart and customers get as much done in frames of this length as in short ones.</summary>
    private const double LongestLiveFrame = 0.2;

    /// <summary>The game's clock would take a much longer frame for a pause.</summary>
    private const double LongestFrame = 4;

    private const double LongestWait = 120;

    private readonly World world = new();
    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("greenstack-balance-");
    private readonly DeviceClock clock = new();
    private readonly VideoScreen videoScreen = new();
    private readonly bool isLive;

    /// <param name="isLive">The play scene earns the cash, not the economy step.</param>
    public HeadlessGame(bool isLive, int seed)
    {
        this.isLive = isLive;
        World.Provide<ILogSink>(new QuietLog());
        World.Provide(new AppSettings { Offline = isLive, SkipTutorial = true });
        new LocalServices(data.FullName, AppSettings.Current.SigningSalt, clock).Install(new LocalNetwork());
        World.Provide(new DataFolder(data.FullName));
        Dice.Seed(seed);
        world.Root.AddChild(ManagerRoot.Build());
        world.Step(0);

        // The rivals in tournaments depend on the player's id.
        LiveState.Required.PlayerID = new Guid(seed, 0, 0, new byte[8]).ToString();
        if (isLive)
            OpenPlayScene();
        else
            FinishBootWithoutScene();
        Played = 0;
    }

    /// <summary>The seconds spent in the game.</summary>
    public double Played { get; private set; }

    /// <summary>The seconds since the midnight before the first start.</summary>
    public double Now => clock.Seconds;

    public void Pass(double seconds)
    {
        int frames = (int)Math.Ceiling(seconds / (isLive ? LongestLiveFrame : LongestFrame));
        for (int i = 0; i < frames; i++)
        {
            clock.Seconds += seconds / frames;
            world.Step(seconds / frames);
        }

        Played += seconds;
    }

    public void PassUntil(Func<bool> isDone)
    {
        for (double end = Played + LongestWait; !isDone(); Pass(LongestLiveFrame))
        {
            if (Played > end)
                throw new TimeoutException("The game didn't answer.");
        }
    }

    /// <summary>What the shops earn meanwhile waits there to be collected.</summary>
    public void StayAwayUntil(double time)
    {
        clock.Seconds = Math.Max(Now, time);
        TimeManager.Instance.SyncServerTime(_ => { });
        PassUntil(() => !TimeManager.IsSyncing);
    }

    /// <summary>
    /// Looks for new design data, as every start does: the dates of events and tournaments reach a few weeks ahead.
    /// </summary>
    public void FetchCalendar() => GameConfigLoadManager.Instance.CheckForNewConfig();

    /// <summary>Watches a whole video of the test network.</summary>
    public void WatchVideo(string placement, Action reward)
    {
        bool? isEarned = null;
        AdManager.Instance.ShowRewardedVideo(placement, answer => isEarned = answer);
        if (AdManager.Instance.IsVideoShowing && videoScreen.Video is { } playing)
        {
            Pass(playing.Length + Effort.Screen);
            playing.Play(playing.Length);
            playing.Close();
        }

        PassUntil(() => isEarned is not null);
        if (isEarned == true)
            reward();
    }

    public void Dispose()
    {
        world.Dispose();
        data.Delete(recursive: true);
    }

    private void FinishBootWithoutScene()
    {
        World.Provide<ITestAdScreens>(videoScreen);
        GameStateManager.Instance.EnableConstantUpdate = true;
        StayAwayUntil(Now);

        // Only the content server's design data has the dates of events and tournaments.
        PassUntil(() => GameSettingsManager.Instance.Settings.Tournaments.Length > 0);
        GameManagerController.Instance.Trigger_BootupCompleted();

        // The saves are never loaded, and writing them would take a fifth of the run.
        GameStateSaveManager.Instance.Enabled = false;
    }

    private void OpenPlayScene()
    {
        LocationSkinManager.Instance.LoadForNextLocation(LiveState.Required.CurrentLocationId, _ => { });
        world.Scenes.Register(PlayScene.Definition);
        world.Scenes.Load(PlayScene.BuildIndex);
        PassUntil(() => GameScene.Instance is not null);
        Pass(LongestLiveFrame);
    }

    /// <summary>Begins on a Monday at six in the evening.</summary>
    private sealed class DeviceClock : TimeProvider
    {
        private static readonly DateTimeOffset FirstMidnight = new(2026, 1, 5, 0, 0, 0, TimeSpan.Zero);

        public double Seconds { get; set; } = 18 * 3600;

        public override DateTimeOffset GetUtcNow() => FirstMidnight.AddSeconds(Seconds);
    }

    private sealed class QuietLog : ILogSink
    {
        public void Write(LogLevel level, string message)
        {
            if (level == LogLevel.Error)
                Console.Error.WriteLine($"{level}: {message}");
        }
    }
}
