namespace Greenstack.Engine;

public static class VectorExtensions
{
    /// <summary>The point after a step of at most <paramref name="way"/>; the target itself once it is in reach.</summary>
    public static Vector2 MovedTowards(this Vector2 from, Vector2 target, float way) =>
        Vector2.Distance(from, target) is var distance && distance > way ? Vector2.Lerp(from, target, way / distance) : target;
}
