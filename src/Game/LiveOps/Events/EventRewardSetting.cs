/*
 * Describes one goal row of an event: its target, its title, its rewards and which players it
 * applies to. Targets and flags arrive as text, and the properties interpret them on demand. Only
 * the numeric target is cached, so GoalTarget must be filled in before GoalTargetDouble or a cash
 * Title is first read.
 */
using System.Globalization;

namespace Greenstack.Game;

/// <summary>A goal within an event, and what clearing it adds to the crate at the end.</summary>
public sealed class EventRewardSetting : BaseNonComponent
{
    [JsonKey("k")] public string Key = "";
    [JsonKey("g")] public string RewardGroup = "";
    [JsonKey("o")] public int Order;
    [JsonKey("tph")] public string TrophyName = "";

    /// <summary>One of <see cref="EventObjectiveGoalTypes"/>.</summary>
    [JsonKey("gtp")] public string GoalType = "";

    [JsonKey("gt")] public string GoalTarget = "";
    [JsonKey("gt2")] public string GoalTarget2 = "";
    [JsonKey("tk")] public string TitleKey = "";
    [JsonKey("r")] public EventRewardDrop[] Rewards = [];
    [JsonKey("nl")] public string _requiresNoLegendaryValue = "";
    [JsonKey("rl")] public string _requiresLegendaryValue = "";

    private double? _goalTargetDouble;

    /// <summary>
    /// Parsed independently of the device's language, so "2.5" is always 2.5; text that isn't a
    /// number gives 0, which is cached too.
    /// </summary>
    public double GoalTargetDouble =>
        _goalTargetDouble ??= double.TryParse(GoalTarget, CultureInfo.InvariantCulture, out double target) ? target : 0;

    /// <summary>
    /// Only the first letter counts: "TRUE" and "t" are true, "1" and empty text false.
    /// </summary>
    public bool RequiresLegendary => _requiresLegendaryValue is ['t' or 'T', ..];

    public bool RequiresNoLegendary => _requiresNoLegendaryValue is ['t' or 'T', ..];

    public bool AwardsTrophy => TrophyName.Length > 0;

    public Sprite? TrophySprite => AssetManager.FindSprite(TrophyName);

    /// <summary>
    /// Looks at the first drop alone; AwardedStrain relies on this when it reads Rewards[0].
    /// </summary>
    public bool AwardsStrain => Rewards is [{ RewardType: RewardDropTypes.Strain }, ..];

    public string Title => LocalizationController.Format(
        TitleKey, GoalType == EventObjectiveGoalTypes.Cash ? GoalTargetDouble.ToFigure() : GoalTarget, GoalTarget2);

    /// <summary>The strain that the goal gives, if the design data has it.</summary>
    public StrainSetting? AwardedStrain => AwardsStrain ? GameSettingsManager.FindStrain(Rewards[0].StrainId) : null;

    /// <summary>
    /// A row with neither flag applies to everyone, one with both to nobody.
    /// </summary>
    public bool AppliesTo(bool isLegendaryEligible) => isLegendaryEligible ? !RequiresNoLegendary : !RequiresLegendary;
}
