namespace Greenstack.Game;

/// <summary>The rewards of a coupon, without those that the game has no name for.</summary>
public sealed class CouponRewardList()
    : UIListController<CouponRewardListItem, CouponRewardDrop>(() => new CouponRewardListItem())
{
    public IReadOnlyList<CouponRewardDrop> Rewards { get; private set; } = [];

    public void RefreshFromResult(CouponClaimResult result)
    {
        Rewards = Array.FindAll(result.Rewards ?? [], reward => reward.Label.Length > 0);
        Refresh();
    }

    public override IReadOnlyList<CouponRewardDrop> GetDataItems() => Rewards;

    public override void RefreshDisplayItem(CouponRewardListItem displayItem, CouponRewardDrop dataItem) =>
        displayItem.Show(dataItem);
}
