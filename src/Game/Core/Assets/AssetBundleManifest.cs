namespace Greenstack.Game;

/// <summary>The list of the bundles in a folder: its "manifest.json".</summary>
public sealed class AssetBundleManifest
{
    public string Version = "";

    /// <summary>By bundle id.</summary>
    public Dictionary<string, Entry?>? Bundles;

    public sealed class Entry
    {
        /// <summary>Changes whenever the bundle does. It is part of the bundle's name in the cache.</summary>
        public string Version = "";

        public string?[]? Dependencies;
    }
}
