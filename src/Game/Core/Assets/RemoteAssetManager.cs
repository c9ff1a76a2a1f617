namespace Greenstack.Game;

/// <summary>
/// Points the <see cref="AssetBundleManager"/> at the folder that the design data names. Bundles are loaded through this.
/// </summary>
public sealed class RemoteAssetManager : BaseGameManager<RemoteAssetManager>
{
    private const string DefaultAssetsVersion = "1";

    /// <summary>
    /// The request for the first manifest has finished, successfully or not. Like the bundles, this outlives a reboot.
    /// </summary>
    public static bool IsInitialized => State.IsInitialized;

    public static bool HasServerManifest => State.Bundles.HasServerManifest;

    public static string BaseAssetUrl
    {
        get
        {
            DefaultSettings? defaults = GameSettingsManager.InstanceOrNull?.Defaults;
            string folder = defaults?.RemoteAssetsUrl is { Length: > 0 } url
                ? url
                : AppSettings.Current.ContentUrl("AssetBundles/");
            return $"{folder}{(defaults?.RemoteAssetsVersion is { Length: > 0 } version ? version : DefaultAssetsVersion)}/";
        }
    }

    public static float PendingDownloadProgress => State.Bundles.PendingDownloadProgress;

    private static SharedState State => World.Shared<SharedState>();

    public static bool HasBundleCached(string bundleId) => State.Bundles.IsCached(bundleId);

    public static bool IsBundleLoaded(string bundleId) => State.Bundles.IsLoaded(bundleId);

    public static List<string> GetBundleDependencies(string bundleId) => State.Bundles.DependenciesOf(bundleId);

    /// <summary>
    /// Calls back in a later frame, with null on failure. Each success holds the bundle until an <see cref="Unload"/>.
    /// </summary>
    public static void LoadBundle(string bundleId, Action<AssetBundle?> onBundleDownloadFinished) =>
        Instance.StartRoutine(State.Bundles.Get(bundleId, onBundleDownloadFinished));

    /// <summary><see cref="LoadBundle"/>, for a routine to yield.</summary>
    public static Wait LoadBundleAsync(string bundleId, Action<AssetBundle?>? onBundleDownloadFinished = null) =>
        Wait.For(State.Bundles.Get(bundleId, bundle => onBundleDownloadFinished?.Invoke(bundle)));

    public static void Unload(string bundleId) => State.Bundles.Release(bundleId);

    /// <summary>
    /// Like <see cref="Unload"/>, for a bundle that is of no use. If it stayed in the cache, it would never be fetched again.
    /// </summary>
    public static void Discard(string bundleId)
    {
        Unload(bundleId);
        State.Bundles.Uncache(bundleId);
    }

    public override void OnConfigReloaded()
    {
        if (State.AssetsVersionWhenInitialized is { Length: > 0 } version && version != DefaultSettings.RemoteAssetsVersion)
            StartRoutine(InitializeABM());
    }

    protected override void OnStart() => StartRoutine(InitializeABM());

    private static IEnumerator<Wait> InitializeABM()
    {
        State.AssetsVersionWhenInitialized = DefaultSettings.RemoteAssetsVersion;
        yield return Wait.For(State.Bundles.Initialize(BaseAssetUrl));
        State.IsInitialized = true;
    }

    private sealed class SharedState
    {
        public AssetBundleManager Bundles { get; } = new();

        public string? AssetsVersionWhenInitialized { get; set; }

        public bool IsInitialized { get; set; }
    }
}
