/*
 * Stores a corner and a size and derives the other edges, with Y growing upwards. Combining and
 * resizing work on edges, which FromEdges turns back into a size, possibly a negative one.
 */
namespace Greenstack.Engine;

/// <summary>An upright rectangle; (X, Y) is its lower left corner.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Left => X;

    public float Right => X + Width;

    public float Bottom => Y;

    public float Top => Y + Height;

    public Vector2 Min => new(X, Y);

    public Vector2 Max => new(Right, Top);

    public Vector2 Size => new(Width, Height);

    public Vector2 Center => new(X + (Width / 2), Y + (Height / 2));

    /// <summary>
    /// Negative sizes count too: intersecting the spans 0 to 2 and 5 to 8 gives width 2 - 5 = -3.
    /// </summary>
    public bool IsEmpty => Width <= 0 || Height <= 0;

    public static Rect FromEdges(float left, float bottom, float right, float top) =>
        new(left, bottom, right - left, top - bottom);

    public static Rect Around(Vector2 center, Vector2 size) =>
        new(center.X - (size.X / 2), center.Y - (size.Y / 2), size.X, size.Y);

    public bool Contains(Vector2 point) => point.X >= X && point.X <= Right && point.Y >= Y && point.Y <= Top;

    /// <summary>
    /// Rectangles that merely share an edge don't overlap, though Contains accepts points on it.
    /// </summary>
    public bool Overlaps(in Rect other) => X < other.Right && other.X < Right && Y < other.Top && other.Y < Top;

    /// <summary>What both cover; empty when they don't meet.</summary>
    public Rect Intersect(in Rect other) =>
        FromEdges(Math.Max(X, other.X), Math.Max(Y, other.Y), Math.Min(Right, other.Right), Math.Min(Top, other.Top));

    public Rect Union(in Rect other) =>
        FromEdges(Math.Min(X, other.X), Math.Min(Y, other.Y), Math.Max(Right, other.Right), Math.Max(Top, other.Top));

    public Rect Grow(in Edges by) => FromEdges(X - by.Left, Y - by.Bottom, Right + by.Right, Top + by.Top);

    /// <summary>
    /// Too much padding gives a negative size: width 10 less 6 on both sides is -2.
    /// </summary>
    public Rect Shrink(in Edges by) => FromEdges(X + by.Left, Y + by.Bottom, Right - by.Right, Top - by.Top);
}
