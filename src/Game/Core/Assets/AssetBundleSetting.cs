using System.Text.Json.Serialization;

namespace Greenstack.Game;

/// <summary>A design row that names one bundle.</summary>
public sealed class AssetBundleSetting : BaseNonComponent
{
    /// <summary>The bundle's id.</summary>
    public string Key = "";

    public int Version;

    [JsonIgnore]
    public string Url => AssetBundleManager.AddressOf(RemoteAssetManager.BaseAssetUrl, Key);
}
