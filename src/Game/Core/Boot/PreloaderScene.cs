namespace Greenstack.Game;

/// <summary>Runs the boot's steps one after another, and knows what the boot screen shows of them.</summary>
public sealed class PreloaderScene : Singleton<PreloaderScene>
{
    private const float ProgressBarMinFill = 0.05f;

    private readonly List<BaseLoader> loaders = [];
    private float maxWeight;
    private float completedWeight;
    private int completedLoaders;
    private float previousProgress;

    /// <summary>The game clock when the latest boot began.</summary>
    public static long TimeWhenBootStarted => World.Shared<BootStamp>().Time;

    public static string VersionText { get; } = $"v {BuildInfoManager.VersionString}";

    /// <summary>How far the bar is filled. It never goes back.</summary>
    public float ProgressBarProgress => Math.Max(ProgressBarMinFill, previousProgress);

    /// <summary>Empty until the player's state is loaded.</summary>
    public string PlayerIDText => GameStateOrNull?.PlayerID ?? "";

    /// <summary>The message of the running step.</summary>
    public string ProgressText => RunningLoader is { HasStarted: true } loader ? loader.Message : "";

    /// <summary>What stopped the boot; null while it runs. The error panel shows while there is one.</summary>
    public string? Error { get; private set; }

    /// <summary>The boot stopped at a save that can't be read, so the player may give it up and start anew.</summary>
    public bool CanStartAnew => GameStateSaveManager.Instance.IsSaveUnreadable;

    private BaseLoader? RunningLoader => completedLoaders < loaders.Count ? loaders[completedLoaders] : null;

    public void ShowError(string error, Dictionary<string, object>? statParams = null)
    {
        statParams ??= [];
        statParams.TryAdd("error", error);
        AnalyticsManager.InstanceOrNull?.Send("preloader_error", statParams);
        Log.Warning($"The boot stopped: {error}");
        Error = error;
    }

    public void RetryPressed() => GameManagerController.Reboot();

    public void StartAnewPressed()
    {
        GameStateSaveManager.Instance.StartAnew();
        GameManagerController.Reboot();
    }

    public void GotoUpdateURL() => SystemBrowser.OpenOrApologise(DefaultSettings.RateGameAndroidUrl);

    protected override void OnEnable()
    {
        World.Shared<BootStamp>().Time = TimeManager.Time;
        AtEndOfFrame(Boot);
    }

    /// <summary>Static, because the boot scene is gone by the time the play scene has loaded.</summary>
    private static void OnSceneLoaded(SceneDefinition scene)
    {
        if (scene.BuildIndex is not (BootScene.BuildIndex or PlayScene.BuildIndex))
            return;
        World.Current.Scenes.Loaded -= OnSceneLoaded;
        if (scene.BuildIndex == PlayScene.BuildIndex)
            GameManagerController.Instance.Trigger_BootupCompleted();
    }

    private void Boot()
    {
        if (GameStateSaveManager.Instance.IsSaveUnreadable)
        {
            ShowError("save unreadable");
            return;
        }

        World.Find<ICrashReporter>()?.SetUserData("player_id", PlayerIDText);
        if (!DeviceStateManager.IsConnectedToInternet)
        {
            ShowError("No Internet");
            return;
        }

        Owner.World.Scenes.Loaded += OnSceneLoaded;
        AddLoader<ServerTimeSyncLoader>();
        AddLoader<GameConfigLoader>();
        AddLoader<RemoteAssetPreloader>();
        AddLoader<GameSceneLoader>();
        StartLoader();
    }

    private void AddLoader<T>()
        where T : BaseLoader, new()
    {
        T loader = Owner.Add<T>();
        maxWeight += loader.Weight;
        loaders.Add(loader);
    }

    private void StartLoader() => RunningLoader?.StartLoader(LoaderProgressCallBack, LoaderCompleteCallBack);

    private void LoaderProgressCallBack(BaseLoader loader, float progress) =>
        previousProgress = Math.Max(previousProgress, (completedWeight + (loader.Weight * progress)) / maxWeight);

    private void LoaderCompleteCallBack(BaseLoader loader)
    {
        completedLoaders++;
        completedWeight += loader.Weight;
        StartLoader();
    }

    private sealed class BootStamp
    {
        public long Time { get; set; }
    }
}
