namespace Greenstack.Game;

/// <summary>Where the player is on the track of crates that goal points buy.</summary>
public static class GoalRewardSettingQuery
{
    public static GoalRewardScheduleSetting[] GoalRewardSchedule => GameSettingsManager.Instance.Settings.GoalRewardSchedule;

    /// <summary>
    /// If the track was shortened and the player is past its end, this is its last step; null for an empty track.
    /// </summary>
    public static GoalRewardScheduleSetting? NextGoalRewardSetting => GoalRewardSchedule is { Length: > 0 } track
        ? track[Math.Clamp(LiveState.Required.GoalRewardIndex, 0, track.Length - 1)]
        : null;

    public static string? NextGoalRewardLootBoxId =>
        NextGoalRewardSetting is { } step ? CrateSettingsQuery.LootBoxIdByType(step.CrateType) : null;

    /// <summary>The look of the crate that the next step would open at the player's present progress.</summary>
    public static CrateSkinType? NextGoalRewardCrateType =>
        NextGoalRewardLootBoxId is { } boxId ? GameSettingsManager.Instance.FindLootBox(boxId).CrateSkinType : null;
}
