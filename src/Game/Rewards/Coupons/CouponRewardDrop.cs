namespace Greenstack.Game;

/// <summary>One reward of a coupon, as the backend sends it.</summary>
public sealed class CouponRewardDrop : EventRewardDrop
{
    private const int LargestAmount = 100_000;
    private const int MostCards = 10_000;

    /// <summary>The same reward, but no reply can push its amount below 0 or near the limit of a balance.</summary>
    public CouponRewardDrop Bounded()
    {
        var bounded = new CouponRewardDrop { mRewardType = mRewardType ?? "", mRewardValue = mRewardValue ?? "" };
        if (bounded.RewardType is RewardDropTypes.Gems or RewardDropTypes.Buds)
            bounded.mRewardValue = $"{Math.Clamp(bounded.RewardValueInt, 0, LargestAmount)}";
        else if (bounded.CardLootTable is { Length: > 0 } table)
            bounded.mRewardValue = $"{Math.Clamp(bounded.CardCount, 0, MostCards)}:{table}";
        return bounded;
    }
}
