namespace Greenstack.Engine;

/// <summary>All sprites of the game by name, such as "hud/icon-gem".</summary>
public sealed class SpriteCatalog
{
    private readonly Dictionary<string, Sprite> sprites = [];

    public static SpriteCatalog Current => World.Shared<SpriteCatalog>();

    public void Add(Sprite sprite) => sprites[sprite.Name] = sprite;

    public Sprite? Find(string name) => sprites.GetValueOrDefault(name);

    /// <summary>The sprite of that name; for an unknown one a placeholder, and one warning.</summary>
    public Sprite Get(string name)
    {
        if (Find(name) is { } sprite)
            return sprite;
        Log.Warning($"There is no sprite '{name}'.");
        return sprites[name] = new Sprite(name, Rect.Around(Vector2.Zero, new Vector2(48)));
    }
}
