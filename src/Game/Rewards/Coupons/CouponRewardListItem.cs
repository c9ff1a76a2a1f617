/*
 * Lays out a tile of fixed size once, with the picture above a wrapping text, and overwrites both
 * on each Show, so a tile can pass to another reward.
 */
namespace Greenstack.Game;

/// <summary>One reward of a coupon on a tile.</summary>
public sealed class CouponRewardListItem : Panel
{
    private readonly Icon IconImage = new(null, 84);
    private readonly UILabel Label = new(TextStyles.OnPaper(15, FontWeight.Bold)) { Wrap = true, MinSize = 10 };

    public CouponRewardListItem()
        : base(Tile) => this.Sized(122, 156).Holding(IconImage.CenterAt(61, 54), Label.CenterAt(61, 121).Sized(108, 46));

    public void Show(CouponRewardDrop reward)
    {
        IconImage.Sprite = reward.IconLarge;
        Label.text = reward.ShortLabel;
    }
}
