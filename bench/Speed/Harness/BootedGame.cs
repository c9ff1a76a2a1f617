using Greenstack.Game;
using Greenstack.Services;

namespace Greenstack.Bench;

/// <summary>
/// A new player's game in the play scene, with a data folder that is deleted with it. Its date and its random numbers
/// are the same in every run.
/// </summary>
internal sealed class BootedGame : IDisposable
{
    private const double Frame = 1.0 / 60;
    private const int WorkerCount = 160;

    private static readonly DateTimeOffset UsualDate = new(2026, 1, 5, 12, 0, 0, TimeSpan.Zero);

    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("greenstack-bench-");

    /// <param name="withPixels">Loads the pictures, for a game that will be drawn.</param>
    /// <param name="date">For a game that the real program will continue.</param>
    public BootedGame(bool withPixels = false, DateTimeOffset? date = null) =>
        World = Boot(data.FullName, withPixels, new FrameClock(date ?? UsualDate));

    /// <summary>The locations that don't belong to events.</summary>
    public static LocationGameSettings[] Towns =>
        Array.FindAll(GameSettingsManager.Instance.Settings.LocationSettings, row => !EventManager.IsEventId(row.LocationId));

    public World World { get; }

    private static GameState State => LiveState.Required;

    /// <summary>Gives a location all its rooms and tables at high levels, and managers for the grow rooms.</summary>
    public static void BuildUp(LocationGameSettings row)
    {
        StrainSetting[] strains = GameSettingsManager.Instance.Settings.Strains;
        GrowLocationState location = State.FindOrCreateLocationState(row.LocationId);
        location.Unlock();
        location.ExpansionsAdded = row.PlotGroups.Length - 1;
        location.Dispensary.AddLevels(400);
        location.ProcessingRoom.AddLevels(400);
        foreach (PlotSetting plotRow in row.Plots)
        {
            PlotState plot = location.FindOrCreatePlot(plotRow.Index);
            plot.StrainKey = strains[plot.Index % strains.Length].Key;
            State.FindOrCreateStrainState(plot.StrainKey).Level = 3;
            plot.AddLevels(200);
        }

        ManagerSetting[] managers = GameSettingsManager.Instance.Settings.Managers;
        foreach ((PlotGroupSetting group, ManagerSetting manager) in row.PlotGroups.Zip(
            managers.Where(manager => manager.Role == ManagerRoles.GrowRoom)))
        {
            new ManagerPost(location, manager.Role, group.PlotGroupId).Appoint(location.FindOrCreateManager(manager));
        }

        if (GameStateQuery.Instance.LocationProfitPerSecond(location) <= 0)
            throw new InvalidOperationException($"Location {row.LocationId} earns nothing.");
    }

    /// <summary>Returns their ids.</summary>
    public static string[] BuildUpAllTowns()
    {
        GameEvents.Trigger_BeforeLocationChange();
        Array.ForEach(Towns, BuildUp);
        GameEvents.Trigger_LocationChanged();
        return Array.ConvertAll(Towns, row => row.LocationId);
    }

    /// <summary>Builds up the location in sight, with four workers at each of its 40 tables.</summary>
    public static void FillCurrentLocation()
    {
        GrowLocationState location = State.CurrentLocationState;
        GameEvents.Trigger_BeforeLocationChange();
        BuildUp(location.LocationSetting!);
        location.Plots.ForEach(plot => plot.ExtraWorkers = 3);
        GameEvents.Trigger_LocationChanged();

        int workers = GameScene.Required.GrowRoom.Plots.Sum(plot => plot.ActiveWorkers.Count);
        if (workers != WorkerCount)
            throw new InvalidOperationException($"{workers} workers are at work.");
    }

    /// <summary>Saves, and copies everything that the game and its services keep to another data folder.</summary>
    public void CopyTo(string folder)
    {
        GameStateManager.Instance.SaveManager.Save();
        Preferences.Current.FlushAndWait();
        foreach (FileInfo file in data.EnumerateFiles("*", SearchOption.AllDirectories))
            file.CopyTo(new DataFolder(folder).FileNamed(Path.GetRelativePath(data.FullName, file.FullName)));
    }

    public void Dispose()
    {
        Preferences.Current.FlushAndWait();
        World.Dispose();
        data.Delete(recursive: true);
    }

    private static World Boot(string folder, bool withPixels, TimeProvider clock)
    {
        var world = new World();
        var settings = new AppSettings { SkipTutorial = true };
        var services = new LocalServices(Path.Combine(folder, "services"), settings.SigningSalt, clock);
        World.Provide<ILogSink>(new ErrorsOnly());
        World.Provide(new DataFolder(folder));
        World.Provide(new Preferences(Path.Combine(folder, "preferences.json")));
        services.Install(new LocalNetwork());
        Dice.Seed(1);
        GreenstackGame.Launch(settings);

        // The requests of the boot are finished some seconds after the play scene has loaded.
        for (int frames = 0; frames < 600 || GameScene.Instance is null; frames++)
        {
            if (PreloaderScene.Instance?.Error is { } error)
                throw new InvalidOperationException($"The boot failed: {error}");
            world.Step(Frame);
            Thread.Sleep(1);
        }

        // The boot would wait for pictures that no window takes in yet.
        if (withPixels)
            SpriteCatalog.Current.EnablePixels();
        return world;
    }

    /// <summary>The servers' time moves with the frames, however fast they are played.</summary>
    private sealed class FrameClock(DateTimeOffset start) : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => start.AddSeconds(FrameTime.RealNow);
    }

    internal sealed class ErrorsOnly : ILogSink
    {
        public void Write(LogLevel level, string message)
        {
            if (level == LogLevel.Error)
                Console.Error.WriteLine(message);
        }
    }
}
