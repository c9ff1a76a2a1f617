namespace Greenstack.Game;

/// <summary>One day of the calendar of daily rewards.</summary>
public sealed class DailyRewardSetting : BaseNonComponent
{
    [JsonKey("k")] public string Key = "";
    [JsonKey("d")] public int Day;
    [JsonKey("rc")] public string RarityColor = "";

    /// <summary>"Buds", "Gems", "Crate" or "Boost".</summary>
    [JsonKey("rt")] public string RewardType = "";

    [JsonKey("rv")] public string RewardValue = "";
    [JsonKey("qu")] public int Quantity;
}
