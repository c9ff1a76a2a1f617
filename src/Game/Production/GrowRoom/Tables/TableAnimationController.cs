/*
 * Keeps the value of each cut bud in a queue until it lands, apart from the drawing of its flight.
 * RunBudAnimation adds a flight, OnUpdate compares landing times with FrameTime.Now, and
 * DeliverProduct raises Delivered for each one that is due. The arcs and figures have no say in
 * when a value lands.
 */
namespace Greenstack.Game;

/// <summary>
/// The buds on their way from a table's plants to its basket. They land on time, whether or not anybody is watching.
/// </summary>
public sealed class TableAnimationController(PlotComponent plot) : Component
{
    public const float FlightSeconds = 0.6f;

    private const int BudsPerHarvest = 3;
    private const float HarvestStagger = 0.07f;

    private static readonly Vector2 Crown = new(0, 26);

    /// <summary>
    /// Each flight lasts FlightSeconds, so the order of adding is the order of landing and only the
    /// front needs checking.
    /// </summary>
    private readonly Queue<(double Landing, double Value)> flights = new(capacity: 16);
    private readonly BudArcs arcs = new() { Order = TableLayout.EffectOrder };
    private readonly RisingFigures figures = new() { Order = TableLayout.EffectOrder };

    public event Action? Delivered;

    public bool HasSuperBuds { get; set; }

    public double ValueInFlight
    {
        get
        {
            double sum = 0;
            foreach ((_, double value) in flights)
                sum += value;
            return sum;
        }
    }

    public void RunBudAnimation(PlantComponent plant, double value, bool tapped)
    {
        // Queued before the visibility check, so a table that was not seen still delivers.
        flights.Enqueue((FrameTime.Now + FlightSeconds, value));
        if (!plot.WasSeen)
            return;

        Vector2 crown = plant.Owner.Position + Crown;
        float zoom = (tapped ? TableLayout.TappedBudScale : 1) * (HasSuperBuds ? TableLayout.SuperBudScale : 1);
        for (int i = 0; i < (tapped ? 1 : BudsPerHarvest); i++)
        {
            Vector2 from = crown + new Vector2(Jitter.Range(-14, 14), 0);
            Vector2 to = TableLayout.BasketMouth + new Vector2(Jitter.Range(-9, 9), 0);
            arcs.Toss(plant.Bud, from, to, Jitter.Range(30, 52), FlightSeconds - HarvestStagger, i * HarvestStagger, zoom);
        }

        // A tap can pay 0 or a fraction once the bud is nearly used up; no figure is shown then.
        if (tapped && value >= 1)
            figures.Show(value, crown + new Vector2(Jitter.Range(-2, 24), 16));
    }

    protected override void OnAttach()
    {
        Owner.Add(arcs);
        Owner.Add(figures);
    }

    protected override void OnUpdate()
    {
        while (flights.TryPeek(out (double Landing, double Value) first) && first.Landing <= FrameTime.Now)
            DeliverProduct();
    }

    private void DeliverProduct()
    {
        // Removed first, so a Delivered handler that reads ValueInFlight no longer counts this
        // flight.
        flights.Dequeue();
        Delivered?.Invoke();
    }
}
