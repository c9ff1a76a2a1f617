namespace Greenstack.Engine;

/// <summary>Where a letter's pixels lie: a <see cref="SpriteRegion"/> as a struct, with its area in ems from the pen.</summary>
internal readonly record struct Glyph(TexturePage Page, Rect Area, Vector2 UvMin, Vector2 UvMax);
