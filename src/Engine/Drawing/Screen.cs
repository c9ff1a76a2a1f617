namespace Greenstack.Engine;

/// <summary>
/// The view, in units, with its origin at the lower left. It has the same size in every window:
/// the window fits it in, and only <see cref="PixelsPerUnit"/> changes.
/// </summary>
public static class Screen
{
    public const float Width = 540;
    public const float Height = 960;

    public static Vector2 Size => new(Width, Height);

    public static Rect Bounds => new(0, 0, Width, Height);

    /// <summary>How many pixels of the real window make one unit.</summary>
    public static float PixelsPerUnit
    {
        get => World.Shared<Density>().PixelsPerUnit;
        set => World.Shared<Density>().PixelsPerUnit = value;
    }

    private sealed class Density
    {
        public float PixelsPerUnit { get; set; } = 1;
    }
}
