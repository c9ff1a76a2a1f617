namespace Greenstack.Game;

/// <summary>
/// A sprite that is placed by its pivot instead of being fitted into a rectangle. It has no size. When enlarged, it uses the
/// sprite's close-up if there is one.
/// </summary>
public class PivotPicture : Widget
{
    /// <summary>Beyond this the plain picture looks blurred.</summary>
    private const float LargestPlainZoom = 1.5f;

    private Sprite? closeUp;

    public PivotPicture(string? sprite = null) => Sprite = sprite is null ? null : SpriteCatalog.Current.Get(sprite);

    public Sprite? Sprite
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            closeUp = value is null ? null : SpriteCatalog.Current.Find($"{value.Name}-close-up");
        }
    }

    public Color Color { get; set; } = Color.White;

    protected Sprite? ShownSprite
    {
        get
        {
            // Asking for the close-up's pixels loads them. Until they are there, the plain picture is shown.
            bool isLarge = (ToWorld(Vector2.UnitY) - WorldPosition).Length() > LargestPlainZoom;
            return isLarge && closeUp?.Region is not null ? closeUp : Sprite;
        }
    }

    public void SetSprite(string name) => Sprite = SpriteCatalog.Current.Get(name);

    protected override void Draw(DrawList list)
    {
        if (ShownSprite is { } picture)
            list.Add(picture, LocalToWorld, Color);
    }
}
