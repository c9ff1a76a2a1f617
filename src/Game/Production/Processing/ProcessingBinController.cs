namespace Greenstack.Game;

/// <summary>
/// The hopper. Its heap follows the room's stock, and mixes the planted strains in proportion to what each of them earns.
/// </summary>
public sealed class ProcessingBinController : BaseComponent
{
    /// <summary>Any stock fills the front row, since the hopper would otherwise look empty with a small load.</summary>
    private const float LeastFill = 0.3f;

    /// <summary>A share of <see cref="MaxFill"/>.</summary>
    private const double NearlyEmpty = 0.1;

    /// <summary>Shares no divisor with the number of buds, so stepping by it scatters a strain over the whole heap.</summary>
    private const int Scatter = 7;

    private static readonly Vector2[] BudPlaces =
    [
        new(-9, 81), new(9, 81), new(-27, 83), new(27, 83), new(-45, 87), new(45, 87),
        new(0, 91), new(-18, 92), new(18, 92), new(-36, 95), new(36, 95),
        new(-9, 101), new(9, 101), new(-25, 103), new(25, 103), new(0, 110),
    ];

    private readonly BudHeap heap;
    private readonly FillBud[] buds = new FillBud[BudPlaces.Length];

    public ProcessingBinController() => heap = new BudHeap(BudPlaces, 1.05f, () => Fill);

    public TrackedStrainValues StrainStats { get; } = new();

    /// <summary>The stock at which the hopper is full.</summary>
    public double MaxFill => LocationState.ProcessingRoom.Production * DefaultSettings.RoomFillIndicatorMax;

    /// <summary>From 0 to 1.</summary>
    public float Fill => LocationState.ProcessingRoom.Balance is >= 1 and var stock
        ? float.Lerp(LeastFill, 1, (float)Math.Sqrt(Math.Clamp(stock / MaxFill, 0, 1)))
        : 0;

    public FillBud RandomBud() => buds[Jitter.Index(buds.Length)];

    public void Bounce() => Owner.PunchScale(new Vector2(0.04f, -0.05f), 0.35f);

    /// <summary>Mixes the heap from what grows on the tables.</summary>
    public void RefreshStrainStatsFromRooms()
    {
        StrainStats.Clear();
        foreach (PlotState plot in LocationState.AssignedPlots)
        {
            if (GameSettingsManager.FindStrain(plot.StrainKey) is { } strain)
                StrainStats.AddStrainValue(strain.BudSprite, GameStateQuery.GetPlotProductionStats(plot).Profit, strain.Rarity);
        }

        RefreshBudImages();
    }

    /// <summary>Adds a bud whose value has just joined the stock. If the hopper was nearly empty, the mix starts over.</summary>
    public void AddBud(Sprite? budSprite, double value, RarityLevels rarity)
    {
        if (LocationState.ProcessingRoom.Balance - value <= NearlyEmpty * MaxFill)
            StrainStats.Clear();
        StrainStats.AddStrainValue(budSprite, value, rarity);
        RefreshBudImages();
    }

    /// <summary>Every strain gets at least one bud, and the best one gets all that are left.</summary>
    public void RefreshBudImages()
    {
        double total = StrainStats.TotalProduction;
        int next = 0;
        Array.Clear(buds);
        foreach ((object? sprite, double value, RarityLevels rarity) in
            StrainStats.Stats.OrderBy(stat => stat.Value).TakeLast(buds.Length))
        {
            for (int i = next; i < buds.Length; i++)
                buds[i * Scatter % buds.Length] = new FillBud(sprite as Sprite, rarity);
            next = Math.Min(buds.Length - 1, next + Math.Max(1, (int)(buds.Length * value / total)));
        }

        for (int i = 0; i < buds.Length; i++)
            heap.SetBud(i, buds[i].Sprite);
    }

    protected override void OnAttach()
    {
        Owner.PlaceSprite("processing/hopper-back", 0, 0);
        Owner.AddChildWith(heap);
        Owner.PlaceSprite("processing/hopper", 0, 0);
    }

    protected override void OnStart() => Listen(GameEvents.OnPlotAssigned, _ => RefreshStrainStatsFromRooms());
}
