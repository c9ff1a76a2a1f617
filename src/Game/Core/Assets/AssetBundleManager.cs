namespace Greenstack.Game;

/// <summary>
/// Finds bundles in the package, else in the cache in the data folder, else on the server, and counts who holds them. A bundle
/// with the id "locations/1" is the file "locations/1.json" of its folder.
/// </summary>
public sealed class AssetBundleManager
{
    private const string PackagedFolder = "bundles";
    private const string CacheFolder = "bundle-cache";
    private const string ManifestName = "manifest.json";
    private const string ManifestKey = "__abm_manifest__";
    private const string ManifestVersionKey = "__abm_manifest_version__";
    private const double DownloadTimeout = 30;

    private readonly Dictionary<string, (AssetBundle Bundle, int References)> held = [];
    private readonly List<WebRequest> downloads = [];

    /// <summary>Until the server has sent one, its last one finds what is in the cache.</summary>
    private AssetBundleManifest manifest =
        GameJson.TryRead(Preferences.Current.GetString(ManifestKey), out AssetBundleManifest? last) ? last : new();

    private WebRequest? manifestRequest;
    private string remoteFolder = "";

    /// <summary>The share of the current downloads that has finished; 1 when none is pending.</summary>
    public float PendingDownloadProgress => downloads.Count == 0 ? 1 : (float)downloads.Count(d => d.IsDone) / downloads.Count;

    /// <summary>The server has sent its manifest in this run. Without it nothing is downloaded.</summary>
    public bool HasServerManifest { get; private set; }

    public static string AddressOf(string baseUrl, string id) => $"{baseUrl}{id}.json";

    public static void ClearCache()
    {
        try
        {
            if (World.Find<DataFolder>() is { } data && Path.Combine(data.Path, CacheFolder) is var cache
                && Directory.Exists(cache))
                Directory.Delete(cache, recursive: true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The bundle cache could not be cleared: {failure.Message}");
        }
    }

    /// <summary>Reads the manifest below an address that ends with "/".</summary>
    public IEnumerator<Wait> Initialize(string baseUrl)
    {
        if (baseUrl != remoteFolder)
            (remoteFolder, manifestRequest, HasServerManifest) = (baseUrl, null, false);
        return FetchManifest();
    }

    /// <summary>Whether the bundle is available without a download.</summary>
    public bool IsCached(string id) => LocalFile(id) is not null;

    public bool IsLoaded(string id) => held.ContainsKey(id);

    /// <summary>All bundles that this one needs, directly or through others.</summary>
    public List<string> DependenciesOf(string id)
    {
        List<string> found = [id];
        for (int i = 0; i < found.Count; i++)
            found.AddRange([.. (EntryOf(found[i])?.Dependencies ?? []).OfType<string>().Except(found)]);
        return found[1..];
    }

    /// <summary>Calls back in a later frame: with the bundle, which is then held with all it needs, or with null.</summary>
    public IEnumerator<Wait> Get(string id, Action<AssetBundle?> callback)
    {
        yield return Wait.NextFrame;

        // A server that failed at the start may be well again.
        if (!HasServerManifest && !IsCached(id))
            yield return Wait.For(FetchManifest());

        List<AssetBundle> parts = [];
        foreach (string partId in DependenciesOf(id).Append(id))
        {
            AssetBundle? part = held.TryGetValue(partId, out var entry) ? entry.Bundle : ReadLocal(partId);
            if (part is null)
                yield return Wait.For(Download(partId, downloaded => part = downloaded));
            if (part is null)
            {
                callback(null);
                yield break;
            }

            parts.Add(part);
        }

        foreach (AssetBundle part in parts)
            held[part.Id] = (part, held.GetValueOrDefault(part.Id).References + 1);
        callback(parts[^1]);
    }

    /// <summary>Gives back one reference. With the last one the bundle is removed from memory, but not from the cache.</summary>
    public void Release(string id)
    {
        if (!IsLoaded(id))
            return;
        foreach (string partId in DependenciesOf(id).Append(id))
        {
            if (held.Remove(partId, out var entry) && entry.References > 1)
                held[partId] = (entry.Bundle, entry.References - 1);
        }
    }

    /// <summary>Removes a downloaded bundle from the cache, so that the next <see cref="Get"/> asks the server again.</summary>
    public void Uncache(string id)
    {
        try
        {
            if (CachedFile(id) is { } file)
                File.Delete(file);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The bundle {id} could not be removed from the cache: {failure.Message}");
        }
    }

    /// <summary>Ids come from design data and manifests and become paths, so they must not lead out of their folder.</summary>
    private static bool IsPlainId(string? id) =>
        id?.Split('/').All(part => part.Length > 0 && part.All(c => char.IsAsciiLetterOrDigit(c) || c is '-' or '_')) ?? false;

    private static AssetBundle? Parse(string id, string json) =>
        GameJson.TryRead(json, out Dictionary<string, object>? _) ? new AssetBundle(id, json) : null;

    private IEnumerator<Wait> FetchManifest()
    {
        if (manifestRequest is not { IsDone: false })
            manifestRequest = Web.Current.Get(remoteFolder + ManifestName, DownloadTimeout);

        // If new design data names another folder meanwhile, this waits for the manifest there.
        yield return Wait.Until(() => manifestRequest.IsDone);
        if (manifestRequest.Error is not null
            || !GameJson.TryRead(manifestRequest.Text, out AssetBundleManifest? remote) || remote.Bundles is null)
            yield break;
        manifest = remote;
        HasServerManifest = true;
        Preferences.Current.SetString(ManifestKey, manifestRequest.Text);
        Preferences.Current.SetString(ManifestVersionKey, remote.Version ?? "");
    }

    private AssetBundleManifest.Entry? EntryOf(string id) => IsPlainId(id) ? manifest.Bundles?.GetValueOrDefault(id) : null;

    /// <summary>The path below the data folder; null for a bundle that the manifest doesn't list.</summary>
    private string? CacheName(string id) => EntryOf(id) is { } entry
        ? $"{CacheFolder}/{id}.{CryptoHelper.Md5(entry.Version ?? "")}.json"
        : null;

    private string? CachedFile(string id) =>
        CacheName(id) is { } name && Files.Inside(DataFolder.Current.Path, name) is { } file && File.Exists(file) ? file : null;

    private string? LocalFile(string id) =>
        IsPlainId(id) ? PackagedFiles.Locate($"{PackagedFolder}/{id}.json") ?? CachedFile(id) : null;

    /// <summary>Also null if the file can't be read now, since the server may still have it.</summary>
    private AssetBundle? ReadLocal(string id)
    {
        try
        {
            return LocalFile(id) is { } file ? Parse(id, File.ReadAllText(file)) : null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The bundle {id} could not be read: {failure.Message}");
            return null;
        }
    }

    private IEnumerator<Wait> Download(string id, Action<AssetBundle> onArrived)
    {
        if (!HasServerManifest || CacheName(id) is not { } cacheName)
            yield break;

        WebRequest request = Web.Current.Get(AddressOf(remoteFolder, id), DownloadTimeout);
        downloads.Add(request);
        yield return request.UntilDone();
        if (downloads.TrueForAll(download => download.IsDone))
            downloads.Clear();
        if (request.Error is not null || Parse(id, request.Text) is not { } bundle)
            yield break;

        try
        {
            Files.WriteAtomically(DataFolder.Current.FileNamed(cacheName), request.Body);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The bundle {id} could not be cached: {failure.Message}");
        }

        onArrived(bundle);
    }
}
