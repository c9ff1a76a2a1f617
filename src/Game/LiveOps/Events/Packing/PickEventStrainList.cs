namespace Greenstack.Game;

/// <summary>Strains to pack for an event, in the chosen order: all of them, unless a subclass offers fewer.</summary>
public class PickEventStrainList(PopupEventStrainSelect screen)
    : UIListController<PickEventStrainListItem, StrainSetting>(() => new PickEventStrainListItem(screen))
{
    protected PopupEventStrainSelect Screen => screen;

    /// <summary>Compares by profit, then by rarity, then by free seeds, all in the direction that the player chose.</summary>
    /// <param name="plot">If given, compares the profits on that plot instead of the strains' own.</param>
    public static int StrainSettingCompare(StrainSetting a, StrainSetting b, PlotSetting? plot)
    {
        int ascending = Rank(a, plot).CompareTo(Rank(b, plot));
        return GameState.EventStrainSortOrder == EventStrainSortOptions.HighToLow ? -ascending : ascending;
    }

    public static List<StrainSetting> Sorted(Func<StrainSetting, bool> isWanted) =>
    [
        .. StrainStateQuery.AllStrainSettings.Where(isWanted)
            .Order(Comparer<StrainSetting>.Create(static (a, b) => StrainSettingCompare(a, b, null))),
    ];

    public override IReadOnlyList<StrainSetting> GetDataItems() => Sorted(Offers);

    public override void RefreshDisplayItem(PickEventStrainListItem displayItem, StrainSetting dataItem) =>
        displayItem.Show(dataItem);

    protected virtual bool Offers(StrainSetting strain) => true;

    protected override void OnEnable() => Refresh();

    private static (double Profit, int Rarity, int Seeds) Rank(StrainSetting strain, PlotSetting? plot)
    {
        StrainState owned = SeedBag.Owned(strain);
        double profit = plot is null ? owned.BaseProductionPPS : StrainStateQuery.ExactProfitPerSecondAtPlot(strain.Key, plot);
        return (profit, strain.GetRaritySortWeight, owned.CurrentSeedsAvailable);
    }
}
