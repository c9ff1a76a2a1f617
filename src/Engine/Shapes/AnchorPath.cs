namespace Greenstack.Engine;

/// <summary>A smooth path through anchor points. They are given in its object's space, but it answers in the world's.</summary>
public sealed class AnchorPath : Component
{
    private const int StepsBetweenAnchors = 16;

    private readonly Vector2[] anchors;
    private readonly Vector2[] points;
    private readonly float[] distances;

    public AnchorPath(params ReadOnlySpan<Vector2> anchors)
    {
        if (anchors.IsEmpty)
            throw new ArgumentException("A path needs at least one anchor.", nameof(anchors));
        this.anchors = anchors.ToArray();
        points = new Vector2[((anchors.Length - 1) * StepsBetweenAnchors) + 1];
        distances = new float[points.Length];
        points[0] = anchors[0];
        for (int i = 1; i < points.Length; i++)
        {
            (int leg, int step) = Math.DivRem(i, StepsBetweenAnchors);
            points[i] = step == 0 ? anchors[leg] : Between(leg, step / (float)StepsBetweenAnchors);
            distances[i] = distances[i - 1] + Vector2.Distance(points[i - 1], points[i]);
        }
    }

    public int AnchorCount => anchors.Length;

    /// <summary>In the units of its object.</summary>
    public float Length => distances[^1];

    public Vector2 Anchor(int index) => Owner.ToWorld(anchors[index]);

    /// <summary>The point after a share of the length, which is clamped to 0 and 1.</summary>
    public Vector2 PointAt(float share)
    {
        float distance = share * Length;
        if (!(distance > 0))
            return Anchor(0);
        if (distance >= Length)
            return Anchor(AnchorCount - 1);

        int found = Array.BinarySearch(distances, distance);
        if (found >= 0)
            return Owner.ToWorld(points[found]);
        int next = ~found;
        float part = (distance - distances[next - 1]) / (distances[next] - distances[next - 1]);
        return Owner.ToWorld(Vector2.Lerp(points[next - 1], points[next], part));
    }

    // The tangents are as long as the leg itself, so that a short leg next to a long one doesn't overshoot.
    private Vector2 Between(int leg, float share)
    {
        float length = Vector2.Distance(anchors[leg], anchors[leg + 1]);
        return Vector2.Hermite(anchors[leg], Heading(leg) * length, anchors[leg + 1], Heading(leg + 1) * length, share);
    }

    private Vector2 Heading(int index)
    {
        Vector2 across = anchors[Math.Min(index + 1, anchors.Length - 1)] - anchors[Math.Max(index - 1, 0)];
        return across == Vector2.Zero ? across : Vector2.Normalize(across);
    }
}
