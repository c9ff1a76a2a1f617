namespace Greenstack.Game;

/// <summary>The hopper. Its heap follows the room's stock, and mixes the planted strains by what each of them earns.</summary>
public sealed class ProcessingBinController : BaseComponent
{
    /// <summary>Any stock shows the front row, or a small load would leave the hopper looking empty.</summary>
    private const float LeastFill = 0.3f;

    /// <summary>Shares no divisor with the number of buds, so stepping by it scatters a strain over the whole heap.</summary>
    private const int Scatter = 7;

    private static readonly Vector2[] BudPlaces =
    [
        new(-9, 81), new(9, 81), new(-27, 83), new(27, 83), new(-45, 87), new(45, 87),
        new(0, 91), new(-18, 92), new(18, 92), new(-36, 95), new(36, 95),
        new(-9, 101), new(9, 101), new(-25, 103), new(25, 103), new(0, 110),
    ];

    private readonly BudHeap heap;
    private readonly StrainSetting?[] strains = new StrainSetting?[BudPlaces.Length];

    public ProcessingBinController() => heap = new BudHeap(BudPlaces, 1.05f, () => Fill);

    /// <summary>The stock at which it is heaped: one full cart.</summary>
    public double MaxFill => LocationState.ProcessingRoom.Production;

    /// <summary>From 0 to 1.</summary>
    public float Fill => LocationState.ProcessingRoom.Balance is >= 1 and var stock
        ? float.Lerp(LeastFill, 1, (float)Math.Sqrt(Math.Clamp(stock / MaxFill, 0, 1)))
        : 0;

    /// <summary>The strain of one of the buds; null while nothing is planted.</summary>
    public StrainSetting? RandomStrain() => strains[Jitter.Index(strains.Length)];

    public void Bounce() => Owner.PunchScale(new Vector2(0.04f, -0.05f), 0.35f);

    public void RefreshStrainStatsFromRooms()
    {
        var stats = LocationState.AssignedPlots
            .GroupBy(plot => plot.StrainKey, plot => GameStateQuery.GetPlotProductionStats(plot).Profit)
            .Select(profits => (Strain: GameSettingsManager.FindStrain(profits.Key), Value: profits.Sum()))
            .Where(stat => stat.Value > 0)
            .OrderBy(stat => stat.Value)
            .ToList();
        double total = stats.Sum(stat => stat.Value);

        // Every strain gets a bud at least, and the best one all that are left.
        int next = 0;
        Array.Clear(strains);
        foreach ((StrainSetting? strain, double value) in stats.TakeLast(strains.Length))
        {
            for (int i = next; i < strains.Length; i++)
                strains[i * Scatter % strains.Length] = strain;
            next = Math.Min(strains.Length - 1, next + Math.Max(1, (int)(strains.Length * value / total)));
        }

        for (int i = 0; i < strains.Length; i++)
            heap.SetBud(i, strains[i]?.BudSprite);
    }

    protected override void OnAttach()
    {
        Owner.PlaceSprite("processing/hopper-back", 0, 0);
        Owner.AddChildWith(heap);
        Owner.PlaceSprite("processing/hopper", 0, 0);
    }

    protected override void OnStart() => Listen(GameEvents.OnPlotAssigned, _ => RefreshStrainStatsFromRooms());
}
