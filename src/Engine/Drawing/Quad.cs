namespace Greenstack.Engine;

/// <summary>A parallelogram on the screen, cut from its batch's page.</summary>
/// <param name="Place">Maps the unit square to the screen.</param>
/// <param name="UvMin">The texture coordinates at the corner (0, 0).</param>
/// <param name="UvMax">Those at the corner (1, 1).</param>
/// <param name="Color">Premultiplied.</param>
public readonly record struct Quad(Affine Place, Vector2 UvMin, Vector2 UvMax, Color Color);

/// <summary>A run of quads that the device draws in one call, clipped to <paramref name="Clip"/>.</summary>
public record struct Batch(TexturePage Page, Rect Clip, int First, int Count);
