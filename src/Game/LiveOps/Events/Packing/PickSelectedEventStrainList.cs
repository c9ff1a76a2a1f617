/*
 * Lists the strains with at least one seed in the screen's current bag, sorted like the strains
 * still to pack. The bag is read again at each refresh.
 */
namespace Greenstack.Game;

/// <summary>The strains in the bag.</summary>
public sealed class PickSelectedEventStrainList(PopupEventStrainSelect screen)
    : UIListController<SelectedStrainCard, StrainSetting>(() => new SelectedStrainCard(screen))
{
    public override IReadOnlyList<StrainSetting> GetDataItems() =>
        PickEventStrainList.Sorted(strain => screen.Bag.CountOf(strain) > 0);

    public override void RefreshDisplayItem(SelectedStrainCard displayItem, StrainSetting dataItem) => displayItem.Show(dataItem);

    protected override void OnEnable() => Refresh();
}
