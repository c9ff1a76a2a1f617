namespace Greenstack.Engine;

/// <summary>Draws a sprite with its pivot at the object's position.</summary>
public sealed class SpriteRenderer(Sprite? sprite = null) : Renderer, IFadeable
{
    public Sprite? Sprite { get; set; } = sprite;

    /// <summary>Multiplies the picture; not premultiplied.</summary>
    public Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A / 255f;
        set => Color = new Color(Color, (int)MathF.Round(value * 255));
    }

    public bool FlipX { get; set; }

    public bool FlipY { get; set; }

    /// <summary>
    /// Stretches the picture to this size, by its nine slices if it has them. The pivot keeps its relative place.
    /// </summary>
    public Vector2? Size { get; set; }

    /// <summary>The share of the picture that is drawn, from its left edge.</summary>
    public float Fill { get; set; } = 1;

    public Rect WorldBounds => Placement.Apply(LocalBounds);

    private Rect LocalBounds
    {
        get
        {
            Rect bounds = Sprite?.Bounds ?? default;
            if (Size is not { } size || bounds.IsEmpty)
                return bounds;
            Vector2 min = bounds.Min * size / bounds.Size;
            return new Rect(min.X, min.Y, size.X, size.Y);
        }
    }

    private Affine Placement
    {
        get
        {
            ref readonly Affine own = ref Owner.LocalToWorld;
            return new Affine(FlipX ? -own.AxisX : own.AxisX, FlipY ? -own.AxisY : own.AxisY, own.Origin);
        }
    }

    public override void Draw(DrawList list)
    {
        if (Sprite is null)
            return;
        if (Size is null && Fill >= 1)
        {
            list.Add(Sprite, Placement, Color);
            return;
        }

        Rect bounds = LocalBounds;
        list.Add(Sprite, Placement, bounds, Color, bounds with { Width = bounds.Width * Fill });
    }
}
