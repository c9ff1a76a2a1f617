namespace Greenstack.Engine;

/// <summary>Where a sprite's pixels lie.</summary>
/// <param name="Area">What the pixels cover, in units from the sprite's pivot: its bounds less the trimmed margin.</param>
/// <param name="UvMin">The texture coordinates of the area's lower left corner.</param>
/// <param name="UvMax">Those of its upper right corner.</param>
public sealed record SpriteRegion(TexturePage Page, Rect Area, Vector2 UvMin, Vector2 UvMax)
{
    /// <summary>A copy with fewer pixels. Drawn very small, the sprite would look grainy without it.</summary>
    public SpriteRegion? Small { get; init; }

    public float PixelsPerUnit { get; } = (UvMax.X - UvMin.X) * Page.Width / Area.Width;
}
