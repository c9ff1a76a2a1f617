namespace Greenstack.Game;

/// <summary>The crate for having brought so many friends to the game.</summary>
public sealed class ReferralRewardSetting : BaseNonComponent
{
    [JsonKey("i")] public string Id = "";
    [JsonKey("fc")] public int RequiredFriendCount;
    [JsonKey("r")] public CrateSkinType CrateReward;
}
