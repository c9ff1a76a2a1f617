namespace Greenstack.Game;

/// <summary>The backend's answer to a coupon. A reply that can't be read counts as a refusal.</summary>
public sealed class CouponClaimResult
{
    private const string CodeField = "code";
    private const string RewardsField = "rewards";
    private const int MostRewards = 30;

    public CouponClaimResult(ApiResponse response)
    {
        Response = response;
        if (response.success && response.GetText(RewardsField) is { } json
            && GameJson.TryRead(json, out CouponRewardDrop?[]? rewards))
            Rewards = [.. rewards.OfType<CouponRewardDrop>().Take(MostRewards).Select(reward => reward.Bounded())];
    }

    public ApiResponse Response { get; }

    /// <summary>Null unless the coupon was claimed.</summary>
    public CouponRewardDrop[]? Rewards { get; }

    public bool DidClaim => Rewards is not null;

    public LootBoxSetting GetRewardsLootBox() =>
        LootBoxSetting.FromRewards(Response.GetText(CodeField) ?? "", Rewards ?? [], CrateSkinType.Crate1);
}
