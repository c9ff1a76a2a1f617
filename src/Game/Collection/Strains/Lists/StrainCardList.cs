namespace Greenstack.Game;

/// <summary>A part of the collection: strains as large cards.</summary>
public abstract class StrainCardList() : UIListController<PopupStrainsListItem, StrainSetting>(PopupStrainsListItem.Create)
{
    public override void RefreshDisplayItem(PopupStrainsListItem displayItem, StrainSetting dataItem)
    {
        displayItem.Strain = dataItem;
        displayItem.Refresh();
    }
}
