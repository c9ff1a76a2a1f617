namespace Greenstack.Game;

/// <summary>
/// Resolves the names by which design data and records refer to art. Callers keep what they show when it gives null.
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
        return sprite;
    }

    /// <summary>The template of that name: a factory of fresh copies.</summary>
    public Func<SceneObject>? FindPrefab(string name)
    {
        Func<SceneObject>? template = Templates.Find(name);
        if (template is null)
            Log.Warning($"Failed to find prefab: {name}");
        return template;
    }

    /// <summary>The component of that kind on a fresh copy of the template, which still stands outside the scene.</summary>
    public T? FindPrefab<T>(string name)
        where T : class => FindPrefab(name)?.Invoke().Find<T>();
}
