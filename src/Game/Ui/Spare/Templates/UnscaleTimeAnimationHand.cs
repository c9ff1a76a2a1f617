/*
 * Moves the owner in a straight line to one of two objects and turns round on arrival. The
 * target's position is read in each frame, so the two objects may move meanwhile. VectorUtil takes
 * no part in this; it is stateless geometry for points and segments.
 */
namespace Greenstack.Game;

/// <summary>Moves its object back and forth between two others, even while the game's time stands still.</summary>
public sealed class UnscaleTimeAnimationHand(SceneObject startPos, SceneObject endPos, float speed = 15) : Component
{
    private const float Arrived = 0.001f;

    /// <summary>
    /// False at first, so the first trip goes to startPos.
    /// </summary>
    private bool headsForEnd;

    public SceneObject currentTarget => headsForEnd ? endPos : startPos;

    protected override void OnUpdate()
    {
        Vector2 way = currentTarget.WorldPosition - Owner.WorldPosition;
        float distance = way.Length();
        // Capped at the distance left to prevent overshooting: at speed 15 a delta of 0.02 allows
        // 0.3, but with 0.1 left the step is 0.1.
        float step = Math.Min(distance, speed * (float)FrameTime.UnscaledDelta);
        // A positive step implies a positive distance, which keeps the division from being 0 / 0.
        if (step > 0)
            Owner.WorldPosition += way * (step / distance);
        if (distance - step < Arrived)
            headsForEnd = !headsForEnd;
    }

    public static class VectorUtil
    {
        /// <summary>The point of a segment that is nearest to <paramref name="point"/>.</summary>
        public static Vector2 ClampPoint(Vector2 point, Vector2 segmentStart, Vector2 segmentEnd) =>
            ClampProjection(ProjectPoint(point, segmentStart, segmentEnd), segmentStart, segmentEnd);

        /// <summary>
        /// Projects onto the endless line through the segment: (3, 4) on (0, 0) to (10, 0) gives
        /// (3, 0). A segment without length has no direction, so its start is returned.
        /// </summary>
        public static Vector2 ProjectPoint(Vector2 point, Vector2 segmentStart, Vector2 segmentEnd)
        {
            Vector2 along = segmentEnd - segmentStart;
            return along == Vector2.Zero
                ? segmentStart
                : segmentStart + (along * Vector2.Dot(point - segmentStart, along) / along.LengthSquared());
        }

        /// <summary>
        /// Expects a point on the segment's line, as ProjectPoint returns it.
        /// </summary>
        public static Vector2 ClampProjection(Vector2 point, Vector2 segmentStart, Vector2 segmentEnd)
        {
            (float toStart, float toEnd) = (Vector2.Distance(point, segmentStart), Vector2.Distance(point, segmentEnd));
            // Between the ends, neither end is further away than the segment is long. On (0, 0) to
            // (10, 0), the point (12, 0) is 12 from the start, so the nearer end (10, 0) is
            // returned.
            if (Math.Max(toStart, toEnd) <= Vector2.Distance(segmentStart, segmentEnd))
                return point;
            return toStart < toEnd ? segmentStart : segmentEnd;
        }
    }
}
