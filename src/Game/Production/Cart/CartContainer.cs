namespace Greenstack.Game;

/// <summary>The cart's tub and the buds in it. The heap grows with the load, and shows the strains that were loaded.</summary>
public sealed class CartContainer : Renderer
{
    private const float BudZoom = 0.8f;

    /// <summary>The height of the tub's front wall, which hides the lower half of the lowest buds.</summary>
    private const float RimHeight = 23;

    /// <summary>In the order in which they are filled.</summary>
    private static readonly Vector2[] Slots =
    [
        new(-6, 28), new(7, 28), new(-18, 29), new(19, 29), new(0, 38), new(-13, 38), new(13, 38), new(-6, 47), new(7, 47),
    ];

    private readonly Sprite cart = LocationSkinManager.Instance.CurrentLocationSkin.findSprite("growroom/cart");
    private readonly Sprite?[] itemList = new Sprite?[Slots.Length];
    private Glide shownCount = new(0.07f);
    private Jolt bounce = new(0.3f, swings: 1);
    private (double EmptyAt, float BudsPerSecond) draining;

    /// <summary>How many buds are in it.</summary>
    public int Count { get; private set; }

    /// <summary>
    /// Raises the heap to the share <paramref name="fill"/>. The buds that are added show the strain that was loaded last.
    /// </summary>
    public void FillTo(float fill, Sprite? bud)
    {
        // The square root keeps small loads visible; only a full cart shows all buds.
        int wanted = Math.Clamp(1 + (int)(MathF.Sqrt(fill) * (Slots.Length - 1)), 1, Slots.Length);
        while (Count < wanted)
            itemList[Count++] = bud;
        bounce.Start();
    }

    public Sprite? RandomBud() => Count > 0 ? itemList[Jitter.Index(Count)] : null;

    /// <summary>Empties it. On the screen, the heap sinks for <paramref name="seconds"/>.</summary>
    public void Drain(float seconds)
    {
        draining = seconds > 0 ? (FrameTime.Now + seconds, Count / seconds) : default;
        Count = 0;
    }

    public override void Draw(DrawList list)
    {
        Affine place = Owner.LocalToWorld.Apply(bounce.Squash(0.1f));
        list.Add(cart, place, Color.White);
        float unpoured = (float)(draining.EmptyAt - FrameTime.Now) * draining.BudsPerSecond;
        float count = shownCount.Toward(Math.Max(Count, unpoured));
        if (count < 0.1f)
            return;

        for (int i = Slots.Length - 1; i >= 0; i--)
        {
            if (count > i && itemList[i] is { } bud)
                list.Add(bud, place.Apply(Affine.At(Slots[i], -Slots[i].X, BudZoom * Math.Min(1, count - i))), Color.White);
        }

        list.Add(cart, place, cart.Bounds, Color.White, crop: cart.Bounds with { Height = RimHeight - cart.Bounds.Bottom });
    }
}
