/*
 * Joins the sprites' world bounds into one rectangle, converts it to the object's own space and
 * writes it to the collider. This happens when Refresh is called, or at each update with
 * RefreshPerFrame.
 */
namespace Greenstack.Game;

/// <summary>Fits its object's box collider, which it adds if need be, around the sprites on and below the object.</summary>
public sealed class FitColliderToChildren : Component
{
    private readonly List<SpriteRenderer> sprites = [];

    public Vector2 Offset { get; set; }

    public Vector2 Padding { get; set; }

    public bool FitX { get; set; } = true;

    public bool FitY { get; set; } = true;

    public bool RefreshPerFrame { get; set; }

    public void Refresh()
    {
        BoxCollider box = Owner.GetOrAddComponent<BoxCollider>();
        if (CombinedBounds() is not { } bounds)
        {
            // Without sprites the box collapses on both axes, even one that FitX or FitY leaves
            // alone.
            box.Offset = box.Size = Vector2.Zero;
            return;
        }

        box.Offset = Fit(bounds.Center + Offset, box.Offset);
        // Padding is a total, not per side: width 10 with padding 4 gives 14.
        box.Size = Fit(bounds.Size + Padding, box.Size);
    }

    protected override void OnUpdate()
    {
        if (RefreshPerFrame)
            Refresh();
    }

    private Vector2 Fit(Vector2 fitted, Vector2 kept) => new(FitX ? fitted.X : kept.X, FitY ? fitted.Y : kept.Y);

    private Rect? CombinedBounds()
    {
        Rect? combined = null;
        Owner.CollectBelow(sprites);
        // The first sprite's bounds start the union, so the world's origin isn't drawn in.
        foreach (SpriteRenderer sprite in sprites)
            combined = combined?.Union(sprite.WorldBounds) ?? sprite.WorldBounds;
        sprites.Clear();
        return combined is { } world ? Owner.LocalToWorld.Inverse().Apply(world) : null;
    }
}
