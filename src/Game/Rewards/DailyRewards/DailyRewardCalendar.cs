namespace Greenstack.Game;

/// <summary>The thirty days of gifts. They are collected in order, at most one a day, and then start again.</summary>
public sealed class DailyRewardCalendar : BaseNonComponent
{
    /// <summary>A little less than a day, so that whoever plays at the same hour every day finds the gift ready.</summary>
    public const long SecondsBetweenGifts = 86200;

    private const string Source = "Daily Reward";

    /// <summary>Null when the design data lacks the day.</summary>
    public static DailyRewardSetting? NextReward =>
        Array.Find(GameSettingsManager.Settings.DailyRewards, static row => row.Day == GameState.GetDailyRewardIndex);

    public static long SecondsLeft => GameState.LastDailyRewardCollectTime + SecondsBetweenGifts - TimeManager.Time;

    public static bool HasTimerExpired => SecondsLeft <= 0;

    /// <summary>Pays the next day's gift if it is due, and returns its row.</summary>
    public static DailyRewardSetting? TryCollect()
    {
        if (!HasTimerExpired || NextReward is not { } day)
            return null;
        AnalyticsManager.Send("daily_reward_collect", new() { ["reward_id"] = day.Key });
        GameState.DailyRewardCollectIndex = day.Day + 1;
        GameState.LastDailyRewardCollectTime = TimeManager.Time;
        Grant(day);
        GameStateManager.SaveManager.RequestSave();
        return day;
    }

    private static void Grant(DailyRewardSetting day)
    {
        if (day.RewardType == RewardDropTypes.Buds)
            GameState.AddTokins(day.Quantity, Source);
        else if (day.RewardType == RewardDropTypes.Gems)
            GameState.AddGems(day.Quantity, arePaid: false, Source);
        else if (day.Boost is { } boost)
            InventoryManager.AddItem(boost.Key, day.Quantity);
        else if (day.Crate is { } crate)
            CrateDelivery.Give(crate);
        else
            Log.Error($"Daily reward {day.Key} gives nothing");
    }
}
