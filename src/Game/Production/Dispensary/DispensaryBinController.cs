namespace Greenstack.Game;

/// <summary>
/// The shelves. The lower jars fill one after the other with the stock. So do the upper ones and the open bins, but these always
/// keep a few samples of what the shop grows, so that a shop that sells everything it gets doesn't look bare.
/// </summary>
public sealed class DispensaryBinController : BaseComponent
{
    private const int JarsOnShelf = 4;
    private const float StockShelfY = 206;
    private const float SampleShelfY = 268;
    private const float SampleFill = 0.25f;

    private static readonly float[] BinXs = [266, 316, 366];
    private static readonly Vector2[] BinBudPlaces = [new(-15, 23), new(15, 23), new(0, 23), new(-9, 32), new(9, 32)];

    private readonly List<DispensaryDisplayItem> jars = [];
    private readonly List<DispensaryDisplayItem> sampleJars = [];
    private readonly List<BudHeap> bins = [];
    private (long Frame, float Value) lastFill = (-1, 0);

    public DispensaryDisplayItem CounterJar { get; } = new(static () => 1);

    /// <summary>The stock at which all jars are full.</summary>
    public double MaxFill => LocationState.Dispensary.NimbaraSoldPerSale * DefaultSettings.RoomFillIndicatorMax;

    /// <summary>From 0 to 1. Any stock that can be sold fills at least the first jar.</summary>
    public float Fill => LocationState.Dispensary.Balance is >= 1 and var stock
        ? (float)Math.Clamp(stock / MaxFill, 1.0 / jars.Count, 1)
        : 0;

    private int FilledJars => (int)MathF.Ceiling(Fill * jars.Count);

    /// <summary>A random jar that isn't empty; null when all are.</summary>
    public DispensaryDisplayItem? GetRandItem() => FilledJars is > 0 and var filled ? jars[Jitter.Index(filled)] : null;

    /// <summary>Sets the strain that will fill the first empty jar.</summary>
    public void FillNext(Sprite? itemSprite, RarityLevels rarity) =>
        jars.ElementAtOrDefault(FilledJars)?.Show(itemSprite, rarity);

    /// <summary>Gives every jar and bin the strain of a random table.</summary>
    public void PopulateImages()
    {
        GrowRoomController? tables = GrowRoomController.Instance;
        foreach (DispensaryDisplayItem jar in sampleJars.Concat(jars))
        {
            StrainSetting? strain = tables?.GetRandProductionStrain();
            jar.Show(strain?.BudSprite, strain?.Rarity ?? default);
        }

        foreach (BudHeap bin in bins)
            bin.SetAll(tables?.GetRandProductionStrain()?.BudSprite);
        CounterJar.Show(tables?.GetRandProductionStrain()?.BudSprite, default);
    }

    protected override void OnAttach()
    {
        PlaceShelf(StockShelfY, jars, FillOfJar);
        PlaceShelf(SampleShelfY, sampleJars, _ => FillWithSamples());
        Owner.PlaceSprite("dispensary/shelf-short", 316, 200);
        foreach (float x in BinXs)
        {
            Owner.PlaceSprite("dispensary/bin-back", x, 200, zoom: 0.94f);
            bins.Add(Owner.Place(new BudHeap(BinBudPlaces, 0.9f, FillWithSamples), x, 200, 0.94f));
            Owner.PlaceSprite("dispensary/bin-front", x, 200, zoom: 0.94f);
        }
    }

    protected override void OnStart()
    {
        Listen(GameEvents.OnPlotAssigned, _ => PopulateImages());
        Listen(CartController.OnUnloaded, (_, strain) => FillNext(strain.BudSprite, strain.Rarity));
    }

    private void PlaceShelf(float y, List<DispensaryDisplayItem> row, Func<int, float> fillOf)
    {
        Owner.PlaceSprite("dispensary/shelf", 140, y);
        foreach (int i in Enumerable.Range(0, JarsOnShelf))
            row.Add(Owner.Place(new DispensaryDisplayItem(() => fillOf(i)), 74 + (44 * i), y));
    }

    private float FillOfJar(int index) => Math.Clamp((FillNow() * jars.Count) - index, 0, 1);

    private float FillWithSamples() => Math.Max(SampleFill, FillNow());

    private float FillNow()
    {
        if (lastFill.Frame != FrameTime.Frame)
            lastFill = (FrameTime.Frame, Fill);
        return lastFill.Value;
    }
}
