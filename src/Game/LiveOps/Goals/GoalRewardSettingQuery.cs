namespace Greenstack.Game;

/// <summary>Where the player stands on the track of crates that goal points buy.</summary>
public static class GoalRewardSettingQuery
{
    public static GoalRewardScheduleSetting[] GoalRewardSchedule => GameSettingsManager.Instance.Settings.GoalRewardSchedule;

    /// <summary>The last step for a player who stands beyond a track that was shortened; null for an empty track.</summary>
    public static GoalRewardScheduleSetting? NextGoalRewardSetting => GoalRewardSchedule is { Length: > 0 } track
        ? track[Math.Clamp(LiveState.Required.GoalRewardIndex, 0, track.Length - 1)]
        : null;

    public static string? NextGoalRewardLootBoxId =>
        NextGoalRewardSetting is { } step ? CrateSettingsQuery.LootBoxIdByType(step.CrateType) : null;

    /// <summary>The look of the box that the next step opens at the player's progress.</summary>
    public static CrateSkinType? NextGoalRewardCrateType =>
        NextGoalRewardLootBoxId is { } boxId ? GameSettingsManager.Instance.FindLootBox(boxId).CrateSkinType : null;
}
