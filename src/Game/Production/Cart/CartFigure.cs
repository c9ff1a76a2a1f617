/*
 * Draws the cart's body, heap, load label, sparks and flying buds, without deciding anything about
 * the real load. CartController moves the owner and calls TakeFrom, Add and Pour as its states
 * change. The body trails the owner's height, while the bud arcs are attached to the owner itself.
 */
namespace Greenstack.Game;

/// <summary>The cart as it is seen. It follows the real one with a slight delay, which softens every start and stop.</summary>
public sealed class CartFigure : Component
{
    private const int BudsPerLoad = 4;
    private const float RoomyZoom = 1.14f;
    private const float TipDegrees = -16;
    private const float LongestFlight = 0.4f;

    private static readonly Vector2 Mouth = new(0, 32);
    /// <summary>
    /// Unlike Mouth, this is not in the cart's own space; Pour converts it with ToLocal before use.
    /// </summary>
    private static readonly Vector2 HopperMouth = new(106, ShopLayout.ProcessingY + 245);
    private static readonly Rect Reach = Rect.FromEdges(-60, -240, 220, 240);

    private static readonly ParticleStyle Trail = new()
    {
        Sprites = ["ui/spark-small", "ui/spark-dot"],
        Rate = 22,
        Area = new Vector2(64, 50),
        Lifetime = (0.3f, 0.6f),
        Speed = (20, 60),
        Zoom = (0.5f, 1),
    };

    private readonly SortingGroup group = new() { Order = CartRail.RailOrder + 1, Bounds = Reach };
    private readonly SceneObject body = new("Body");
    private readonly CartContainer container = new();
    private readonly ParticleEmitter sparks = new(Trail);
    private readonly BudArcs arcs = new() { Order = 1 };
    private Glide height = new(0.045f);
    private Tween resizing;
    private double load;

    /// <summary>Lets buds hop over from a table's basket. The last one lands after <paramref name="seconds"/>.</summary>
    public void TakeFrom(PlotComponent table, float seconds)
    {
        // Only the flight is skipped when the cart is out of sight or the table has no plants; Add
        // still updates the heap and label.
        if (!group.WasSeen || table.Plants is not [var plant, ..])
            return;
        Vector2 basket = Owner.ToLocal(table.Owner.ToWorld(TableLayout.BasketMouth));
        for (int i = 0; i < BudsPerLoad; i++)
            Toss(plant.Bud, basket, Mouth, seconds, (float)i / (BudsPerLoad - 1));
    }

    public void Add(StrainSetting strain, double newLoad, float fill)
    {
        load = newLoad;
        if (load > 1)
            container.FillTo(fill, strain.BudSprite);
    }

    /// <summary>Tips the load into the hopper.</summary>
    public void Pour(float seconds)
    {
        if (group.WasSeen)
        {
            // The extra 6 keep the divisor buds - 1 at 5 or more. An empty container gives no bud,
            // which ends the loop at once.
            int buds = container.Count + 6;
            for (int i = 0; i < buds && container.RandomBud() is { } bud; i++)
                Toss(bud, Mouth, Owner.ToLocal(HopperMouth), seconds, (float)i / (buds - 1));
            container.Owner.PunchRotation(TipDegrees, seconds, vibrato: 1);
        }

        // Must follow the tosses, since Drain sets the count to 0 and RandomBud would then return
        // null. Subtracting the flight time lets the heap run out about when the last bud leaves;
        // a result of 0 or less empties it immediately.
        container.Drain(seconds - LongestFlight);
        load = 0;
    }

    /// <summary>A cart that carries more is larger and sparkles gold; one that is only faster sparkles blue.</summary>
    public void ShowBoosts(bool isRoomy, bool isSwift)
    {
        // Stops a resize still under way, so that two tweens don't pull at the same zoom.
        resizing.Kill();
        resizing = container.Owner.TweenZoom(isRoomy ? RoomyZoom : 1, 0.35f).Eased(Ease.OutBack);
        sparks.Tint = isRoomy ? Palette.Gold : Palette.Hex(0x9fe0ff);
        if (isRoomy || isSwift)
            sparks.Play();
        else
            sparks.Stop();
    }

    protected override void OnAttach()
    {
        Owner.Add(group);
        Owner.Add(arcs);
        Owner.AddChild(body);
        body.AddChildWith(container);
        body.Place(sparks, 0, 24);
        body.Place(new AmountTag(() => load), 0, -14);
    }

    protected override void OnLateUpdate()
    {
        float y = Owner.WorldPosition.Y;
        // The body is a child of the moving owner, so only the lag is stored: a smoothed 98
        // against an owner at 100 gives -2.
        body.Y = height.Toward(y) - y;
    }

    /// <param name="turn">From 0 for the first bud to 1 for the last.</param>
    private void Toss(Sprite bud, Vector2 from, Vector2 to, float seconds, float turn)
    {
        var scatter = new Vector2(Jitter.Range(-12, 12), 0);
        float arc = Jitter.Range(22, 36) + (MathF.Abs(to.Y - from.Y) / 2);
        float flight = Math.Min(seconds * 0.75f, LongestFlight);
        // The delays spread the buds so that the last lands exactly at the end: for 1 second,
        // flight is 0.4 and the last delay 0.6.
        arcs.Toss(bud, from + scatter, to + scatter, arc, flight, delay: (seconds - flight) * turn, zoom: 0.85f);
    }
}
