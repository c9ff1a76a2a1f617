/*
 * Draws buds flying in an arc from a point of the world to this object. Throw fixes each bud's
 * path, spin and start time, and Draw works out its position from the clock alone, so nothing is
 * updated between frames. Landed flights are merely skipped until the next Throw or Clear removes
 * them.
 */
namespace Greenstack.Game;

/// <summary>A string of buds that arcs from the cart to the object's place, in front of the rail.</summary>
internal sealed class BudToss : Renderer
{
    public const float FlightSeconds = 0.55f;

    private const int FewestBuds = 4;
    private const int MostBuds = 12;
    private const float ThrowingSeconds = 0.4f;

    private static readonly Curve ZoomOverFlight = new((0, 0.5f), (0.2f, 1.05f), (0.85f, 1), (1, 0));

    private readonly List<Flight> flights = new(MostBuds);

    /// <param name="share">Of a full cart.</param>
    /// <param name="from">A point of the world.</param>
    public void Throw(IReadOnlyList<StrainSetting> strains, double share, Vector2 from)
    {
        flights.RemoveAll(static flight => flight.Share >= 1);
        // Half a cart gives 8 buds, and an empty one still gives 4. A strain without a picture
        // uses up its turn, so fewer may fly.
        int count = (int)double.Lerp(FewestBuds, MostBuds, Math.Clamp(share, 0, 1));
        for (int i = 0; i < count && strains.Count > 0; i++)
        {
            if (strains[i % strains.Count].BudSprite is not { } sprite)
                continue;
            Vector2 start = Owner.ToLocal(from) + new Vector2(Jitter.Range(-14, 14), 0);
            var end = new Vector2(Jitter.Range(-36, 36), Jitter.Range(-4, 4));
            // Starts are staggered: of 8 buds the last leaves after 0.35 seconds and lands after
            // 0.9.
            flights.Add(new Flight(sprite, start, end, Jitter.Range(-300, -90), FrameTime.Now + (ThrowingSeconds * i / count)));
        }
    }

    public void Clear() => flights.Clear();

    public override void Draw(DrawList list)
    {
        foreach (Flight flight in flights)
        {
            if (flight.Share is not (> 0 and < 1 and var share))
                continue;

            // It rises beside the hopper and only then swings over its rim.
            var bend = new Vector2(float.Lerp(flight.Start.X, flight.End.X, 0.2f), Math.Max(flight.Start.Y, flight.End.Y) + 90);
            // A quadratic Bézier curve. It only leans towards the bend: between ends of equal
            // height it peaks at 45, half the bend's 90.
            var place = Vector2.Lerp(Vector2.Lerp(flight.Start, bend, share), Vector2.Lerp(bend, flight.End, share), share);
            list.Add(flight.Sprite, Owner.LocalToWorld.Apply(Affine.At(place, flight.Turn * share, ZoomOverFlight.At(share))), Color.White);
        }
    }

    protected override void OnAttach() => Layer = SortingLayer.Foreground;

    private readonly record struct Flight(Sprite Sprite, Vector2 Start, Vector2 End, float Turn, double StartTime)
    {
        /// <summary>
        /// Not clamped: below 0 the bud still waits for its turn, and from 1 on it has landed.
        /// </summary>
        public float Share => (float)(FrameTime.Now - StartTime) / FlightSeconds;
    }
}
