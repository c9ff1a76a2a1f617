namespace Greenstack.Game;

/// <summary>The basket at a table's end. A heap and a number show the stock that is waiting for the cart.</summary>
public sealed class TableBasket(PlotComponent plot) : Renderer
{
    /// <summary>It is full with the stock of this many harvests.</summary>
    private const double HarvestsWhenFull = 10;

    /// <summary>The heap grows out of the basket's rim, which is this far above its foot.</summary>
    private static readonly Vector2 Rim = new(0, 22);

    private readonly Sprite basket = SpriteCatalog.Current.Get("growroom/basket-0");
    private Glide heapSize = new(0.09f);
    private Jolt bounce = new(0.3f, swings: 1);

    /// <summary>From 0 to 1.</summary>
    public float Fill { get; set; }

    public StrainArt? Art { get; set; }

    public void UpdateBasketMaxFill() =>
        Fill = plot.Stock is > 0 and double stock ? (float)Math.Min(1, stock / (HarvestsWhenFull * plot.Stats.Profit)) : 0;

    /// <summary>Called when a bud has landed.</summary>
    public void Catch()
    {
        UpdateBasketMaxFill();
        bounce.Start();
    }

    public override void Draw(DrawList list)
    {
        Affine place = Owner.LocalToWorld.Apply(bounce.Squash(0.14f));
        list.Add(basket, place, Color.White);
        if (Art is not { Heaps: var heaps })
            return;

        // The square root makes the first few harvests count most, since the cart seldom leaves more than those.
        float size = heapSize.Toward(Fill > 0 ? 1 + ((heaps.Count - 1) * MathF.Sqrt(Fill)) : 0);
        if (size < 0.1f)
            return;
        int picture = Math.Clamp((int)MathF.Ceiling(size), 1, heaps.Count);
        var growth = new Vector2(Math.Min(1, 0.5f + (size / 2)), size / picture);
        var heap = new Affine(Vector2.UnitX * growth, Vector2.UnitY * growth, Rim - (Rim * growth));
        list.Add(heaps[picture - 1], place.Apply(heap), Color.White);
    }

    protected override void OnAttach()
    {
        Order = TableLayout.BasketOrder;
        Owner.Position = TableLayout.Basket;
        Vector2 tagPlace = TableLayout.StockTag - TableLayout.Basket;
        Owner.Place(new AmountTag(() => plot.Stock) { Order = TableLayout.BasketOrder }, tagPlace.X, tagPlace.Y);
    }

    protected override void OnStart()
    {
        UpdateBasketMaxFill();
        if (plot.PlotState.LifetimeProduction == 0)
            Owner.TweenZoom(1, 0.35f).From(0).Eased(Ease.OutBack);
    }
}
