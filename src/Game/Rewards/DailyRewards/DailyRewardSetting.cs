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

    /// <summary>
    /// Null unless the day pays a crate. A misspelt name gives a plain one, since the calendar would otherwise get stuck there.
    /// </summary>
    public CrateSkinType? Crate =>
        RewardType == RewardDropTypes.Crate ? CrateSettingsQuery.ParseCrateSkin(RewardValue) : null;

    public ConsumableBoostSetting? Boost =>
        RewardType == RewardDropTypes.Boost ? GameSettingsManager.FindConsumableBoost(RewardValue) : null;

    public string DayLabel => LocalizationController.Format("label-dayNum-wData", Day);

    public string RewardLabel => RewardType switch
    {
        RewardDropTypes.Buds => LocalizationController.Format("label-elixirCount-wData", Quantity),
        RewardDropTypes.Gems => LocalizationController.Format("label-gemCount-wData", Quantity),
        RewardDropTypes.Boost => Boost?.ShortDescription ?? LocalizationController.Format("label-boost"),
        _ => Crate switch
        {
            CrateSkinType.Crate1 => LocalizationController.Format("label-wood-chest"),
            { } crate => CrateSettingsQuery.GetName(crate),
            null => LocalizationController.Format("label-reward"),
        },
    };

    public Sprite? IconSprite => RewardType switch
    {
        RewardDropTypes.Buds => AssetManager.FindSprite("Tokins-3"),
        RewardDropTypes.Gems => AssetManager.FindSprite("UI_Body_Gems"),
        RewardDropTypes.Boost => Boost?.IconSprite ?? AssetManager.FindSprite("Lightning"),
        _ => Crate is { } crate ? CrateSkinsPrefab.FindIcon(crate) : null,
    };
}
