namespace Greenstack.Game;

/// <summary>The crate for bringing a certain number of friends to the game.</summary>
public sealed class ReferralRewardSetting : BaseNonComponent
{
    [JsonKey("i")] public string Id = "";
    [JsonKey("fc")] public int RequiredFriendCount;
    [JsonKey("r")] public CrateSkinType CrateReward;

    public bool IsUnlocked => GameState.TotalReferralCount >= RequiredFriendCount;

    public bool IsCollected => GameState.ReferralCrateIdsCollected.Contains(Id);

    /// <summary>Opens the crate; false while it is locked, and once it has been collected.</summary>
    public bool TryCollect()
    {
        if (!IsUnlocked || IsCollected)
            return false;
        AnalyticsManager.Send("referral_reward_collect", new() { ["reward_id"] = Id });
        GameState.ReferralCrateIdsCollected.Add(Id);
        CrateDelivery.Give(CrateReward);
        return true;
    }
}
