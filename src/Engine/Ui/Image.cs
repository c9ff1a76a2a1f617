namespace Greenstack.Engine;

/// <summary>The edge from which a partly filled image grows.</summary>
public enum FillOrigin
{
    Left,
    Right,
    Bottom,
    Top,
}

/// <summary>
/// Shows a sprite. A nine-sliced one is stretched so that its body is the rectangle, and gives its padding to the
/// children; any other keeps its proportions, and its own size unless it is given one.
/// </summary>
public class Image : Widget
{
    public Image(Sprite? sprite = null) => Sprite = sprite;

    public Image(string sprite)
        : this(SpriteCatalog.Current.Get(sprite))
    {
    }

    public Sprite? Sprite { get; set => SetAndInvalidate(ref field, value); }

    /// <summary>Multiplies the picture, not the children; not premultiplied.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>When false, a plain sprite is distorted to cover the rectangle.</summary>
    public bool KeepsProportions { get; set => SetAndInvalidate(ref field, value); } = true;

    /// <summary>Shows the picture without its colours.</summary>
    public bool IsGrey { get; set; }

    /// <summary>The share of the picture that is drawn: it is cropped, not squeezed.</summary>
    public float Fill { get; set => field = value > 0 ? Math.Min(value, 1) : 0; } = 1;

    public FillOrigin FillFrom { get; set; }

    /// <summary>Sets <see cref="Fill"/> every frame in sight.</summary>
    public Func<float>? FillSource { get; set; }

    protected internal override bool KeepsOwnSize => IsFitted && Flex == 0;

    protected override Edges DefaultPadding => Sprite?.Padding ?? default;

    /// <summary>The sprite for this frame, which may be another one of the same size.</summary>
    protected virtual Sprite? ShownSprite => Sprite;

    private bool IsFitted => KeepsProportions && Sprite is { Slice: null, Bounds.IsEmpty: false };

    public void SetSprite(string name) => Sprite = SpriteCatalog.Current.Get(name);

    protected override void Poll()
    {
        if (FillSource is not null)
            Fill = FillSource();
    }

    protected override Vector2 MeasureContent(float availableWidth)
    {
        Vector2 own = Sprite?.Bounds.Shrink(Sprite.Bleed).Size ?? default;
        if (IsFitted)
            return own * ((Width / own.X) ?? (Height / own.Y) ?? 1);
        return Vector2.Max(own, base.MeasureContent(availableWidth));
    }

    protected override void Draw(DrawList list)
    {
        if (ShownSprite is not { } sprite || Fill <= 0)
            return;
        Vector2 own = sprite.Bounds.Size;
        Rect target = IsFitted
            ? Rect.Around(Rect.Center, own * Math.Min(Size.X / own.X, Size.Y / own.Y))
            : Rect.Grow(sprite.Bleed);
        if (list.IsVisible(LocalToWorld, target))
            list.Add(IsGrey ? sprite.Grey : sprite, LocalToWorld, target, Color, Fill < 1 ? Crop(target) : target);
    }

    private Rect Crop(Rect whole) => whole.Shrink(FillFrom switch
    {
        FillOrigin.Left => new Edges(0, 0, whole.Width * (1 - Fill), 0),
        FillOrigin.Right => new Edges(whole.Width * (1 - Fill), 0, 0, 0),
        FillOrigin.Bottom => new Edges(0, whole.Height * (1 - Fill), 0, 0),
        _ => new Edges(0, 0, 0, whole.Height * (1 - Fill)),
    });
}
