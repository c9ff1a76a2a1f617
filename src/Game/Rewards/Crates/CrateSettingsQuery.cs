namespace Greenstack.Game;

/// <summary>Which free crate comes next.</summary>
public static class CrateSettingsQuery
{
    /// <summary>The first crates of a new player.</summary>
    public static CrateScheduleSetting[] OneTimeChestSchedule => Array.FindAll(Schedule, row => row.IsOneTime);

    public static CrateScheduleSetting[] RegularChestSchedule => Array.FindAll(Schedule, row => !row.IsOneTime);

    public static CrateScheduleSetting CurrentFreeCrateSchedule => GetNextFreeCrateScheduleX(0);

    private static CrateScheduleSetting[] Schedule => GameSettingsManager.Instance.Settings.FreeChestSchedule;

    /// <summary>The row <paramref name="x"/> places after the current free crate; past the end, the last row.</summary>
    public static CrateScheduleSetting GetNextFreeCrateScheduleX(int x)
    {
        GameState state = LiveState.Required;
        CrateScheduleSetting[] oneTime = OneTimeChestSchedule;
        CrateScheduleSetting[] inUse = state.TotalFreeChestsCollected + 1 < oneTime[^1].Index ? oneTime : RegularChestSchedule;
        return inUse[Math.Min(state.FreeChestIndex + x, inUse.Length - 1)];
    }
}
