namespace Greenstack.Game;

/// <summary>Strains to pack for an event, in the chosen order: all of them, unless a subclass offers fewer.</summary>
public class PickEventStrainList(PopupEventStrainSelect screen)
    : UIListController<PickEventStrainListItem, StrainSetting>(() => new PickEventStrainListItem(screen))
{
    /// <summary>Profits closer than this count as equal.</summary>
    private const double ProfitTolerance = 1;

    protected PopupEventStrainSelect Screen => screen;

    /// <summary>Compares by profit, then by rarity, then by free seeds, all in the direction that the player chose.</summary>
    /// <param name="plot">If given, compares the profits on that plot instead of the strains' own.</param>
    public static int StrainSettingCompare(StrainSetting a, StrainSetting b, PlotSetting? plot)
    {
        double lead = Profit(a, plot) - Profit(b, plot);
        int ascending = Math.Abs(lead) >= ProfitTolerance
            ? Math.Sign(lead)
            : (a.GetRaritySortWeight, SeedBag.Owned(a).CurrentSeedsAvailable)
                .CompareTo((b.GetRaritySortWeight, SeedBag.Owned(b).CurrentSeedsAvailable));
        return GameState.EventStrainSortOrder == EventStrainSortOptions.HighToLow ? -ascending : ascending;
    }

    /// <summary>Sorts first by exact profit, which decides the order of strains that otherwise count as equal.</summary>
    public static List<StrainSetting> Sorted(Func<StrainSetting, bool> isWanted)
    {
        int direction = GameState.EventStrainSortOrder == EventStrainSortOptions.HighToLow ? -1 : 1;
        return StrainStateQuery.AllStrainSettings.Where(isWanted)
            .OrderBy(strain => Profit(strain, null) * direction)
            .SortedByInsertion((a, b) => StrainSettingCompare(a, b, null));
    }

    public override IReadOnlyList<StrainSetting> GetDataItems() => Sorted(Offers);

    public override void RefreshDisplayItem(PickEventStrainListItem displayItem, StrainSetting dataItem) =>
        displayItem.Show(dataItem);

    protected virtual bool Offers(StrainSetting strain) => true;

    protected override void OnEnable() => Refresh();

    private static double Profit(StrainSetting strain, PlotSetting? plot) =>
        plot is null ? SeedBag.Owned(strain).BaseProductionPPS : StrainStateQuery.StrainProfitPerSecondAtPlot(strain.Key, plot);
}
