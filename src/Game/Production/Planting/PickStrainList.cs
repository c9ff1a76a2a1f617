namespace Greenstack.Game;

/// <summary>
/// The strains for the selected plot, in the order that the player has
/// chosen. It lists all of them, unless a subclass offers fewer.
/// </summary>
/// <param name="listItemPrefab">One of <see cref="PickStrainListItem"/>'s rows; by default the picker's.</param>
public class PickStrainList(Func<SceneObject>? listItemPrefab = null)
    : UIListController<PickStrainListItem, StrainSetting>(listItemPrefab ?? PickStrainListItem.Create)
{
    /// <summary>Profits closer than this count as equal.</summary>
    private const double ProfitTolerance = 1;

    /// <summary>The order that the player has chosen. Events have one of their own.</summary>
    public static string SortOrder
    {
        get => EventManager.IsCurrentLocationEvent ? GameState.EventStrainSortOrder : GameState.StrainSortOrder;
        set
        {
            if (EventManager.IsCurrentLocationEvent)
                GameState.EventStrainSortOrder = value;
            else
                GameState.StrainSortOrder = value;
        }
    }

    public static int StrainSettingCompare(StrainSetting a, StrainSetting b) => StrainSettingCompare(a, b, SortOrder);

    /// <summary>
    /// From high to low, strains with seeds come before those without, then the profit decides, and then
    /// the free seeds. From low to high, all of that is reversed.
    /// </summary>
    public static int StrainSettingCompare(StrainSetting a, StrainSetting b, string sortOrder)
    {
        (int seedsA, double profitA) = Rank(a);
        (int seedsB, double profitB) = Rank(b);
        bool seedsDecide = seedsA <= 0 != seedsB <= 0 || Math.Abs(profitA - profitB) < ProfitTolerance;
        int ascending = seedsDecide ? seedsA.CompareTo(seedsB) : profitA.CompareTo(profitB);
        return sortOrder == StrainSortOptions.HighToLow ? -ascending : ascending;
    }

    public override IReadOnlyList<StrainSetting> GetDataItems() =>
        StrainStateQuery.AllStrainSettings.Where(Offers).OrderBy(AmongEquals).SortedByInsertion(StrainSettingCompare);

    public override void RefreshDisplayItem(PickStrainListItem displayItem, StrainSetting dataItem)
    {
        displayItem.Strain = dataItem;
        displayItem.Refresh();
    }

    protected virtual bool Offers(StrainSetting strain) => true;

    protected override void OnEnable() => Refresh();

    /// <summary>Strains that tie keep this order, which matches the decimals shown in their rows.</summary>
    private static double AmongEquals(StrainSetting strain) => GrowRoomController.Instance?.SelectedPlot?.PlotSetting is { } plot
        ? StrainStateQuery.ExactProfitPerSecondAtPlot(strain.Key, plot) * (SortOrder == StrainSortOptions.HighToLow ? -1 : 1)
        : 0;

    private static (int Seeds, double Profit) Rank(StrainSetting strain)
    {
        StrainState state = GameState.FindOrCreateStrainState(strain.Key);
        double profit = GrowRoomController.Instance?.SelectedPlot?.PlotSetting is { } plot
            ? StrainStateQuery.StrainProfitPerSecondAtPlot(strain.Key, plot)
            : state.BaseProductionPPS;
        return (state.CurrentSeedsAvailable, profit);
    }
}
