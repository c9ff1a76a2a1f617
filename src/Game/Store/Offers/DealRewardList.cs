namespace Greenstack.Game;

/// <summary>Lists <see cref="Rewards"/> in a column, with lines between them. They appear one after the other.</summary>
public sealed class DealRewardList() : UIListController<DealRewardListItem, DealRewardInfo>(static () => new DealRewardListItem())
{
    private const float Stagger = 0.06f;

    public DealRewardInfo[] Rewards { get; set; } = [];

    public float RowHeight { get; set; } = 46;

    public override IReadOnlyList<DealRewardInfo> GetDataItems() => Rewards;

    public override void RefreshDisplayItem(DealRewardListItem displayItem, DealRewardInfo dataItem)
    {
        displayItem.Show(dataItem, RowHeight);
        displayItem.KillTweens();
        displayItem.Alpha = 0;
        displayItem.TweenFade(1, 0.15f).Delayed(Stagger * displayItem.SiblingIndex).Unscaled();
    }
}
