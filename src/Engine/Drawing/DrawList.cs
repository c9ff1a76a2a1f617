namespace Greenstack.Engine;

/// <summary>One frame's picture as quads in drawing order. The device shows it; a test can read it.</summary>
public sealed class DrawList
{
    /// <summary>A small copy is used only where it is shrunk by at least this much. Otherwise it would look blurred.</summary>
    private const float LeastShrinking = 1.3f;

    private Quad[] quads = new Quad[4096];
    private Batch[] batches = new Batch[512];
    private int quadCount;
    private int batchCount;
    private bool hasClipChanged;
    private float pixelsPerUnit;

    /// <summary>
    /// Maps what is drawn to the screen: the camera's view, or the identity for what lies on the screen itself.
    /// </summary>
    public Affine View { get; set; } = Affine.Identity;

    /// <summary>Fades what is drawn. Whoever changes this, the view or the clip puts it back.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>The part of the screen that is drawn to.</summary>
    public Rect Clip
    {
        get;
        set
        {
            hasClipChanged |= field != value;
            field = value;
        }
    } = Screen.Bounds;

    public ReadOnlySpan<Quad> Quads => quads.AsSpan(0, quadCount);

    public ReadOnlySpan<Batch> Batches => batches.AsSpan(0, batchCount);

    /// <summary>
    /// When set, every sprite that is in sight is noted here with its place on the screen, even if its pixels aren't loaded.
    /// </summary>
    public List<(Sprite Sprite, Rect Place)>? SpriteLog { get; set; }

    /// <summary>How many sprites have been left out of this picture because their pixels are still on the way.</summary>
    public int LateSprites { get; private set; }

    public void Begin(in Affine view)
    {
        quadCount = 0;
        batchCount = 0;
        LateSprites = 0;
        pixelsPerUnit = Screen.PixelsPerUnit;
        View = view;
        Alpha = 1;
        Clip = Screen.Bounds;
        SpriteLog?.Clear();
    }

    public bool IsVisible(in Affine localToWorld, in Rect local) => View.Apply(localToWorld).Apply(local).Overlaps(Clip);

    /// <summary>Draws a sprite at its own size, its pivot at the origin of <paramref name="localToWorld"/>.</summary>
    public void Add(Sprite sprite, in Affine localToWorld, Color tint)
    {
        if (SpriteLog is not null)
            Note(sprite, localToWorld, sprite.Bounds, tint);
        if (PixelsOf(sprite, localToWorld, sprite.Bounds.Size) is { } region)
            Add(region.Page, localToWorld, region.Area, region.UvMin, region.UvMax, sprite.Present(tint));
    }

    /// <summary>
    /// Draws a sprite so that its bounds fill <paramref name="target"/>, by its nine slices if it has them.
    /// With <paramref name="crop"/>, in the same space, only that part of the result is drawn.
    /// </summary>
    public void Add(Sprite sprite, in Affine localToWorld, in Rect target, Color tint, Rect? crop = null)
    {
        if (SpriteLog is not null)
            Note(sprite, localToWorld, crop?.Intersect(target) ?? target, tint);
        if (PixelsOf(sprite, localToWorld, target.Size) is not { } region || target.IsEmpty)
            return;

        Rect from = sprite.Bounds;
        if (sprite.Slice is not { } slice)
        {
            AddCell(region, localToWorld, from, target, crop ?? target, sprite.Present(tint));
            return;
        }

        Rect fromInner = from.Shrink(slice);
        Rect toInner = target.Shrink(Squeeze(slice, target.Size));
        ReadOnlySpan<float> fromX = [from.Left, fromInner.Left, fromInner.Right, from.Right];
        ReadOnlySpan<float> fromY = [from.Bottom, fromInner.Bottom, fromInner.Top, from.Top];
        ReadOnlySpan<float> toX = [target.Left, toInner.Left, toInner.Right, target.Right];
        ReadOnlySpan<float> toY = [target.Bottom, toInner.Bottom, toInner.Top, target.Top];
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                var source = Rect.FromEdges(fromX[column], fromY[row], fromX[column + 1], fromY[row + 1]);
                var cell = Rect.FromEdges(toX[column], toY[row], toX[column + 1], toY[row + 1]);
                AddCell(region, localToWorld, source, cell, crop ?? cell, sprite.Present(tint));
            }
        }
    }

    /// <summary>Draws a piece of a page over <paramref name="area"/>. <paramref name="tint"/> is not premultiplied.</summary>
    public void Add(TexturePage page, in Affine localToWorld, in Rect area, Vector2 uvMin, Vector2 uvMax, Color tint)
    {
        Affine toScreen = View.Apply(localToWorld);
        int alpha = (int)((tint.A * Alpha) + 0.5f);
        if (alpha <= 0 || !toScreen.Apply(area).Overlaps(Clip))
            return;

        if (batchCount == 0 || batches[batchCount - 1].Page != page || hasClipChanged)
            OpenBatch(page);
        if (quadCount == quads.Length)
            Array.Resize(ref quads, quadCount * 2);

        var place = new Affine(toScreen.AxisX * area.Width, toScreen.AxisY * area.Height, toScreen.Apply(area.Min));
        Color color = alpha == 255 ? tint : Color.FromNonPremultiplied(tint.R, tint.G, tint.B, alpha);
        quads[quadCount++] = new Quad(place, uvMin, uvMax, color);
        batches[batchCount - 1].Count++;
    }

    /// <summary>Margins too wide for the target shrink in proportion.</summary>
    private static Edges Squeeze(Edges slice, Vector2 size)
    {
        float x = slice.Horizontal > size.X ? size.X / slice.Horizontal : 1;
        float y = slice.Vertical > size.Y ? size.Y / slice.Vertical : 1;
        return new Edges(slice.Left * x, slice.Top * y, slice.Right * x, slice.Bottom * y);
    }

    /// <param name="size">The sprite's size within <paramref name="localToWorld"/>.</param>
    private SpriteRegion? PixelsOf(Sprite sprite, in Affine localToWorld, Vector2 size)
    {
        SpriteRegion? region = sprite.Region;
        if (region?.Small is { } small)
        {
            Vector2 scale = size / sprite.Bounds.Size * pixelsPerUnit;
            float width = View.ApplyToDirection(localToWorld.AxisX).Length() * scale.X;
            float height = View.ApplyToDirection(localToWorld.AxisY).Length() * scale.Y;
            return small.PixelsPerUnit > Math.Max(width, height) * LeastShrinking ? small : region;
        }

        if (region is not null || sprite.Atlas is not { } atlas)
            return region;

        LateSprites++;
        if (Alpha > 0)
            atlas.NoteMissed();
        return null;
    }

    private void AddCell(SpriteRegion region, in Affine localToWorld, Rect source, Rect cell, Rect crop, Color tint)
    {
        if (cell.IsEmpty || source.Width < 0 || source.Height < 0)
            return;

        // A middle without any width is one line of pixels, stretched.
        source = source.Grow(new Edges(source.Width > 0 ? 0 : 0.01f, source.Height > 0 ? 0 : 0.01f));
        Vector2 stretch = cell.Size / source.Size;
        Vector2 areaMin = cell.Min + ((region.Area.Min - source.Min) * stretch);
        Vector2 areaSize = region.Area.Size * stretch;
        Rect shown = new Rect(areaMin.X, areaMin.Y, areaSize.X, areaSize.Y).Intersect(cell).Intersect(crop);
        if (shown.IsEmpty)
            return;

        Vector2 uvPerUnit = (region.UvMax - region.UvMin) / areaSize;
        Vector2 uvMin = region.UvMin + ((shown.Min - areaMin) * uvPerUnit);
        Add(region.Page, localToWorld, shown, uvMin, uvMin + (shown.Size * uvPerUnit), tint);
    }

    private void OpenBatch(TexturePage page)
    {
        if (batchCount == batches.Length)
            Array.Resize(ref batches, batchCount * 2);
        batches[batchCount++] = new Batch(page, Clip, quadCount, 0);
        hasClipChanged = false;
    }

    private void Note(Sprite sprite, in Affine localToWorld, in Rect local, Color tint)
    {
        Rect place = View.Apply(localToWorld).Apply(local);
        if (tint.A * Alpha > 0 && !local.IsEmpty && place.Overlaps(Clip))
            SpriteLog?.Add((sprite, place));
    }
}
