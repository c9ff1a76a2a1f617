namespace Greenstack.Game;

/// <summary>Shortcuts for furnishing a room and for moving the people in it.</summary>
public static class SceneryExtensions
{
    /// <summary>Adds a child with <paramref name="component"/> at a place.</summary>
    public static T Place<T>(this SceneObject parent, T component, float x = 0, float y = 0, float zoom = 1)
        where T : Component
    {
        parent.AddChild(
            new SceneObject(component.GetType().Name) { Position = new Vector2(x, y), Zoom = zoom, Components = [component] });
        return component;
    }

    /// <summary>How a person responds to a tap: with a quick tilt to either side.</summary>
    public static void Wobble(this SceneObject person) => person.PunchRotation(Jitter.Index(2) == 0 ? 5 : -5, 0.2f);

    /// <summary>Adds a picture that is the same in every location.</summary>
    public static SpriteRenderer PlacePlainSprite(this SceneObject parent, string name, float x, float y, float zoom = 1) =>
        parent.Place(new SpriteRenderer(SpriteCatalog.Current.Get(name)), x, y, zoom);

    /// <summary>Adds a picture such as "growroom/wall", in the current location's version of it.</summary>
    public static SpriteRenderer PlaceSprite(
        this SceneObject parent, string name, float x, float y, int order = 0, float zoom = 1)
    {
        Sprite sprite = LocationSkinManager.Instance.CurrentLocationSkin.findSprite(name);
        return parent.Place(new SpriteRenderer(sprite) { Order = order }, x, y, zoom);
    }
}
