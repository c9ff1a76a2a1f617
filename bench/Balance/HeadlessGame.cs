using Greenstack.Services;

namespace Greenstack.Balance;

/// <summary>A new, offline game of the packaged design data, past the tutorial.</summary>
internal sealed class HeadlessGame : IDisposable
{
    /// <summary>Workers, cart and customers get as much done in long frames as in short ones.</summary>
    private const double LongestFrame = 0.2;

    private readonly World world = new();
    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("greenstack-balance-");
    private readonly bool isLive;

    /// <param name="isLive">The play scene earns the cash, and not the economy step.</param>
    public HeadlessGame(bool isLive)
    {
        this.isLive = isLive;
        World.Provide<ILogSink>(new QuietLog());
        World.Provide(new AppSettings { Offline = true, SkipTutorial = true });
        new LocalServices(data.FullName, AppSettings.Current.SigningSalt, TimeProvider.System).Install(new LocalNetwork());
        Dice.Seed(1);
        world.Root.AddChild(ManagerRoot.Build());
        world.Step(0);
        if (isLive)
            OpenPlayScene();
        else
            GameStateManager.Instance.EnableConstantUpdate = true;
    }

    public void Pass(double seconds)
    {
        if (!isLive)
        {
            GameStateManager.Instance.AddSeconds(seconds, TimestepReason.Ticks);
            return;
        }

        int frames = (int)Math.Ceiling(seconds / LongestFrame);
        for (int i = 0; i < frames; i++)
            world.Step(seconds / frames);
    }

    public void Dispose()
    {
        world.Dispose();
        data.Delete(recursive: true);
    }

    private void OpenPlayScene()
    {
        LocationSkinManager.Instance.LoadForNextLocation(LiveState.Required.CurrentLocationId, _ => { });
        world.Scenes.Register(PlayScene.Definition);
        world.Scenes.Load(PlayScene.BuildIndex);
        while (GameScene.Instance is null)
            world.Step(LongestFrame);
        world.Step(LongestFrame);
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
