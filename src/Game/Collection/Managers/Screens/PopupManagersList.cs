/*
 * Supplies the hiring screen's tiles from the candidates of Post, which must be set before
 * Refresh. Without a post the list is empty. It also refreshes when a manager is upgraded.
 */
namespace Greenstack.Game;

/// <summary>The tiles of the hiring screen, two in a row.</summary>
public sealed class PopupManagersList()
    : UIListController<PopupManagerListItem, ManagerLocationState>(PopupManagerListItem.Create)
{
    public ManagerPost? Post { get; set; }

    public ManagerRoles ManagerPosition => Post?.Role ?? ManagerRoles.None;

    public override IReadOnlyList<ManagerLocationState> GetDataItems() => Post?.Candidates() ?? [];

    public override void RefreshDisplayItem(PopupManagerListItem displayItem, ManagerLocationState dataItem)
    {
        displayItem.Manager = dataItem;
        displayItem.Refresh();
    }

    public void ScrollTo(PopupManagerListItem item)
    {
        if (Owner.FindAbove<ScrollView>() is not { } view)
            return;

        view.ForceLayout();
        float rows = MathF.Ceiling(currentDisplayItems.Count / 2f);
        // Position 0 is the bottom. Of five tiles in 3 rows, the third stands in row 2 and gives 1
        // - 2/3, about 0.33.
        view.VerticalPosition = 1 - (MathF.Ceiling((item.Owner.SiblingIndex + 1) / 2f) / rows);
    }

    protected override void OnStart() => Listen(GameEvents.OnManagerUpgraded, _ => Refresh());
}
