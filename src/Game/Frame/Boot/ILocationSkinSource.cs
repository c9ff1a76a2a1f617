namespace Greenstack.Game;

/// <summary>What the frame asks of the manager of the locations' looks. Callbacks come later and say whether it worked.</summary>
public interface ILocationSkinSource
{
    /// <summary>The music of the skin that is shown, if it has its own.</summary>
    string? MusicClipName { get; }

    /// <summary>The locations that the player may soon need.</summary>
    IEnumerable<string?> GetLocationIdsToPreload();

    bool HasSkinCached(string locationId);

    /// <summary>Brings a skin into the cache and holds it until <see cref="UnloadSkin"/>.</summary>
    void PreloadSkin(string locationId, Action<bool> callBack);

    void UnloadSkin(string locationId);

    /// <summary>Loads the skin that the play scene is about to show, and keeps it.</summary>
    void LoadForNextLocation(string locationId, Action<bool> callBack);
}
