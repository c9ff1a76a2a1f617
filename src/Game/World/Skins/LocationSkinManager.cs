namespace Greenstack.Game;

/// <summary>Gets the locations' skins from their bundles, and keeps the current one's art loaded.</summary>
public sealed class LocationSkinManager : BaseGameManager<LocationSkinManager>
{
    private const string DefaultEventSkinId = "Event-Beach";

    private string? currentBundleName;
    private AtlasHold? currentArt;

    /// <summary>The plain look until a skin has been loaded.</summary>
    public LocationSkin CurrentLocationSkin { get; private set; } = new();

    /// <summary>From 0 to 1: how much of the art has loaded, both the current skin's and what all shops share.</summary>
    public float ArtProgress => currentArt is { IsDone: false } art ? Math.Min(art.Progress, 0.99f) : 1;

    /// <summary>Makes a location's skin the current one. If that fails, the previous one stays.</summary>
    public void LoadForNextLocation(string locationId, Action<bool> callBack)
    {
        string bundleName = BundleNameOf(locationId);
        LoadSkin(bundleName, (skin, error) =>
        {
            if (skin is not null)
                MakeCurrent(bundleName, skin);
            else
                ReportFailure(bundleName, error);
            callBack(skin is not null);
        });
    }

    /// <summary>Loads any location's skin without making it current; it is held until <see cref="UnloadSkin"/>.</summary>
    public void GetSkin(string locationId, Action<LocationSkin?> callBack) =>
        LoadSkin(BundleNameOf(locationId), (skin, _) => callBack(skin));

    /// <summary>Like <see cref="GetSkin"/>, for routines that only need the skin's bundle to be there.</summary>
    public Wait GetSkinAsync(string locationId) => RemoteAssetManager.LoadBundleAsync(BundleNameOf(locationId));

    public void UnloadSkin(string locationId) => RemoteAssetManager.Unload(BundleNameOf(locationId));

    public bool HasSkinCached(string locationId)
    {
        string bundleName = BundleNameOf(locationId);
        return RemoteAssetManager.GetBundleDependencies(bundleName).Prepend(bundleName).All(RemoteAssetManager.HasBundleCached);
    }

    /// <summary>The skins that the player may soon need.</summary>
    public List<string> GetLocationIdsToPreload()
    {
        List<string> ids = ["1", "2", LocationState.LocationId];
        ids.AddRange(GameStateQuery.AllUnlockedNonEventLocations.Select(location => location.LocationId));
        if (EventManager.ActivePlayerEvent is { } active)
            ids.Add(SkinIdOf(active.Key));
        if (EventManager.NextAvailableEvent is { } next)
            ids.Add(SkinIdOf(next.Key));
        return [.. ids.Distinct()];
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        ReleaseCurrent();
    }

    private static string SkinIdOf(string locationId) => !EventManager.IsEventId(locationId) ? locationId
        : GameSettingsManager.FindEvent(locationId)?.LocationSkinId is { Length: > 0 } skinId ? skinId : DefaultEventSkinId;

    private static string BundleNameOf(string locationId) => $"locations/{SkinIdOf(locationId)}";

    private static void LoadSkin(string bundleName, Action<LocationSkin?, string> callBack) =>
        RemoteAssetManager.LoadBundle(bundleName, bundle =>
        {
            if (bundle is null)
            {
                callBack(null, "null assetBundle returned from RemoteAssetManager");
            }
            else if (bundle.Read<LocationSkin>() is { } skin && bundleName == $"locations/{skin.LocationId}")
            {
                callBack(skin, "");
            }
            else
            {
                RemoteAssetManager.Discard(bundleName);
                callBack(null, "null skin from Bundle");
            }
        });

    private static void ReportFailure(string bundleName, string error) => AnalyticsManager.Send("bundle_load_fail", new()
    {
        ["bundle_location_id"] = bundleName,
        ["assets_url"] = RemoteAssetManager.BaseAssetUrl,
        ["error"] = error,
        ["internet_connected"] = DeviceStateManager.IsConnectedToInternet,
        ["internet_reachability"] = DeviceStateManager.InternetReachability.ToString(),
    });

    private void MakeCurrent(string bundleName, LocationSkin skin)
    {
        // Held before the old art is released, so that what both use stays loaded.
        AtlasHold art = SpriteCatalog.Current.Hold("shop", "outdoor", "weather", skin.ArtGroup, skin.OutdoorSceneArt);
        ReleaseCurrent();
        currentBundleName = bundleName;
        currentArt = art;
        CurrentLocationSkin = skin;
    }

    private void ReleaseCurrent()
    {
        currentArt?.MakeWay();
        if (currentBundleName is not null)
            RemoteAssetManager.Unload(currentBundleName);
    }
}
