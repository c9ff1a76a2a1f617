/*
 * Lists locations in the order of their settings, each with the way to its renovation.
 * GetDataItems chooses the locations, RefreshDisplayItem fills a row, and PostRefresh starts the
 * opening scroll. A renovation refreshes the list, but hasScrolled keeps it from scrolling by
 * itself a second time.
 */
namespace Greenstack.Game;

/// <summary>The map's list of renovations. It opens at the first that the player can pay for.</summary>
public sealed class PopupMapPrestigeList() : UIListController<PopupMapPrestigeListItem, GrowLocationState>(
    () => new PopupMapPrestigeListItem())
{
    /// <summary>Locked locations fill the list up to this length.</summary>
    private const int UsualLength = 5;

    private const float ScrollSeconds = 1.5f;

    private ScrollList? scrollRect;
    private bool hasScrolled;

    public Widget BuildView() => scrollRect = new ScrollList(new Column { Gap = 8 }.With(this)) { MaxHeight = 500 };

    /// <summary>
    /// Locations without a setting go first, since the sort reads it. The index then counts sorted
    /// locations, locked or not: the first five are listed regardless, the seventh only if it is
    /// unlocked.
    /// </summary>
    public override IReadOnlyList<GrowLocationState> GetDataItems() =>
    [
        .. GameState.AllNonEventLocationState
            .Where(location => location.LocationSetting is not null)
            .OrderBy(location => location.LocationSetting!.Order)
            .Where((location, index) => index < UsualLength || location.IsUnlocked),
    ];

    public override void RefreshDisplayItem(PopupMapPrestigeListItem displayItem, GrowLocationState dataItem) =>
        displayItem.Show(dataItem);

    public override void PostRefresh()
    {
        // While no renovation is in reach the flag stays false, so a later refresh can still
        // scroll.
        if (!hasScrolled
            && currentDisplayItems.FirstOrDefault(item => MapQuery.IsRenovationInReach(item.LocationState)) is { } first)
            ScrollToAvailableReno(first);
    }

    public void ScrollToAvailableReno(PopupMapPrestigeListItem displayItem)
    {
        hasScrolled = true;
        scrollRect?.TweenScroll(scrollRect.ScrollThatCenters(displayItem), ScrollSeconds).Eased(Ease.InOutCubic).Unscaled();
    }

    protected override void OnStart() => Listen(GameEvents.OnPrestige, _ => Refresh());
}
