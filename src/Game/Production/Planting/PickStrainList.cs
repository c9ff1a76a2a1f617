namespace Greenstack.Game;

/// <summary>
/// The strains for the selected plot, in the order that the player has
/// chosen. It lists all of them, unless a subclass offers fewer.
/// </summary>
/// <param name="listItemPrefab">One of <see cref="PickStrainListItem"/>'s rows; by default the picker's.</param>
public class PickStrainList(Func<SceneObject>? listItemPrefab = null)
    : UIListController<PickStrainListItem, StrainSetting>(listItemPrefab ?? PickStrainListItem.Create)
{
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
        int ascending = Rank(a).CompareTo(Rank(b));
        return sortOrder == StrainSortOptions.HighToLow ? -ascending : ascending;
    }

    public override IReadOnlyList<StrainSetting> GetDataItems() =>
        [.. StrainStateQuery.AllStrainSettings.Where(Offers).Order(Comparer<StrainSetting>.Create(StrainSettingCompare))];

    public override void RefreshDisplayItem(PickStrainListItem displayItem, StrainSetting dataItem)
    {
        displayItem.Strain = dataItem;
        displayItem.Refresh();
    }

    protected virtual bool Offers(StrainSetting strain) => true;

    protected override void OnEnable() => Refresh();

    private static (bool HasSeeds, double Profit, int Seeds) Rank(StrainSetting strain)
    {
        StrainState state = GameState.FindOrCreateStrainState(strain.Key);
        double profit = GrowRoomController.Instance?.SelectedPlot?.PlotSetting is { } plot
            ? StrainStateQuery.ExactProfitPerSecondAtPlot(strain.Key, plot)
            : state.BaseProductionPPS;
        return (state.CurrentSeedsAvailable > 0, profit, state.CurrentSeedsAvailable);
    }
}
