namespace Greenstack.Game;

/// <summary>A day of the reward calendar, as a save may list it.</summary>
public sealed class DailyRewardState : BaseNonComponent
{
    [JsonKey("rid")] public string Key = "";
    [JsonKey("rt")] public string RewardType = "";

    public DailyRewardSetting? GetRewardSetting => GameSettingsManager.FindDailyReward(Key);

    public static DailyRewardState? CreateForRewardId(string? rewardId, string? rewardType) =>
        rewardId is null || rewardType is null ? null : new() { Key = rewardId, RewardType = rewardType };
}
