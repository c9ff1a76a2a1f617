namespace Greenstack.Game;

/// <summary>
/// Buds that are tossed from one place to another, in the object's own space. They are purely visual: nothing waits for them.
/// </summary>
public sealed class BudArcs : Renderer
{
    /// <summary>If more are in the air, the oldest disappear.</summary>
    private const int Capacity = 40;

    private static readonly Curve ZoomOverFlight = new((0, 0.3f), (0.2f, 1, Ease.OutQuad), (0.85f, 0.9f), (1, 0.35f));

    private readonly Arc[] arcs = new Arc[Capacity];
    private int next;
    private double lastLanding;

    /// <param name="height">How far the middle of the flight is above the straight line.</param>
    public void Toss(Sprite bud, Vector2 from, Vector2 to, float height, float seconds, float delay = 0, float zoom = 1)
    {
        double start = FrameTime.Now + delay;
        arcs[next] = new Arc(bud, from, to, height, start, seconds, zoom, Spin: Jitter.Range(-300, 300));
        next = (next + 1) % Capacity;
        lastLanding = Math.Max(lastLanding, start + seconds);
    }

    public override void Draw(DrawList list)
    {
        double now = FrameTime.Now;
        if (now >= lastLanding)
            return;
        foreach (ref readonly Arc arc in arcs.AsSpan())
        {
            float share = (float)(now - arc.Start) / arc.Seconds;
            if (arc.Bud is null || share is < 0 or >= 1)
                continue;
            Vector2 place = Vector2.Lerp(arc.From, arc.To, share) + new Vector2(0, 4 * arc.Height * share * (1 - share));
            var flight = Affine.At(place, arc.Spin * share, arc.Zoom * ZoomOverFlight.Evaluate(share));
            list.Add(arc.Bud, Owner.LocalToWorld.Apply(flight), Color.White);
        }
    }

    private readonly record struct Arc(
        Sprite? Bud, Vector2 From, Vector2 To, float Height, double Start, float Seconds, float Zoom, float Spin);
}
