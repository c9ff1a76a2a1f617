namespace Greenstack.Engine;

/// <summary>Where a sprite's pixels lie.</summary>
/// <param name="Area">What the pixels cover, in units from the sprite's pivot: its bounds less the trimmed margin.</param>
/// <param name="UvMin">The texture coordinates of the area's lower left corner.</param>
/// <param name="UvMax">Those of its upper right corner.</param>
public sealed record SpriteRegion(TexturePage Page, Rect Area, Vector2 UvMin, Vector2 UvMax);
