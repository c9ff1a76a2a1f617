namespace Greenstack.Game;

/// <summary>
/// Resolves the names by which design data and records refer to art. If there is none, callers keep showing what they have.
/// </summary>
public sealed class AssetManager : Singleton<AssetManager>
{
    /// <param name="atlas">The folder in which to look first, for a name that is given without one.</param>
    public Sprite? FindSprite(string? name, string? atlas = null)
    {
        Sprite? sprite = atlas is null ? null : SpriteCatalog.Current.Find($"{atlas}/{name}");
        sprite ??= SpriteCatalog.Current.Find(name ?? "");
        if (sprite is null)
            Log.Warning($"Unable to find sprite by name: '{name}'");
        if (sprite is null && atlas is not null)
        {
            Log.Warning($"Atlas {atlas} could not be found in Asset Manager! Check sheet for correct spelling and "
                + "Asset Manager prefab for a missing reference!");
        }

        return sprite;
    }

    /// <summary>The sprites of one folder; null when there is no such folder.</summary>
    public List<Sprite>? FindAtlas(string name)
    {
        SpriteCatalog catalog = SpriteCatalog.Current;
        List<Sprite> sprites = [.. catalog.Names.Where(sprite => sprite.Split('/')[0] == name).Select(catalog.Get)];
        return sprites.Count > 0 ? sprites : null;
    }

    /// <summary>The template of that name, as a function that makes new copies.</summary>
    public Func<SceneObject>? FindPrefab(string name)
    {
        Func<SceneObject>? template = Templates.Find(name);
        if (template is null)
            Log.Warning($"Failed to find prefab: {name}");
        return template;
    }

    /// <summary>The component of that class on a new copy of the template, which isn't in the scene yet.</summary>
    public T? FindPrefab<T>(string name)
        where T : class => FindPrefab(name)?.Invoke().Find<T>();
}
