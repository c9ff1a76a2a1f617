/*
 * Builds one entry's tile in the constructor. The icon follows from the reward type and the figure
 * from Quantity, not the rounded Count; neither is updated later.
 */
namespace Greenstack.Game;

/// <summary>The tile of one reward in a gift.</summary>
public sealed class PopupAdminRewardListItem : Panel
{
    public PopupAdminRewardListItem(GiftEntry entry)
        : base(Tile)
    {
        Align = Alignment.Center;
        string prefix = entry.RewardType == AdminRewardTypes.Cash ? "" : "x";
        this.Holding(
            new Icon(null, 66) { Sprite = AdminRewardTypes.IconFromType(entry.RewardType) },
            new Label(prefix + entry.Quantity.ToFigure(), TextStyles.Figure) { MaxWidth = 84 });
    }
}
