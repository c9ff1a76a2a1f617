using System.Globalization;

namespace Greenstack.Game;

/// <summary>The design row of a goal.</summary>
public class GoalSetting : BaseNonComponent
{
    public const string AdvisorCategory = "Advisor";

    [JsonKey("id")] public string GoalId = "";
    [JsonKey("c")] public string Category = "";

    /// <summary>The country in which an advisor goal is offered.</summary>
    [JsonKey("cty")] public string Country = "";

    /// <summary>One of <see cref="GoalTypes"/>.</summary>
    [JsonKey("gtp")] public string GoalType = "";

    [JsonKey("gt")] public string GoalTarget = "";
    [JsonKey("gt2")] public string GoalTarget2 = "";
    [JsonKey("mrc")] public int MinRowCount;
    [JsonKey("gcmn")] public int GoalCountMinBase;
    [JsonKey("gcmx")] public int GoalCountMaxBase;
    [JsonKey("gpmn")] public int GoalPointMin;
    [JsonKey("gpmx")] public int GoalPointMax;

    /// <summary>Above 1, it scales the count with the number of unlocked locations.</summary>
    [JsonKey("lm")] public float LocationMultiplierBase;

    [JsonKey("ml")] public int MinLocation;
    [JsonKey("itg")] public bool IsTournamentGoal;
    [JsonKey("tk")] public string TitleKey = "";
    [JsonKey("stk")] public string SubTitleKey = "";
    [JsonKey("ico")] public string IconName = "";

    /// <summary>The weight in the draw. Advisor goals are offered in this order.</summary>
    [JsonKey("w")] public float Weight;

    [JsonKey("ltid")] public string LootTableId = "";

    public bool IsAdvisorGoal => Category == AdvisorCategory;

    /// <summary>The renovation or table that an advisor goal asks for; out of reach if it isn't a number.</summary>
    public int GoalTarget2Number =>
        int.TryParse(GoalTarget2, CultureInfo.InvariantCulture, out int number) ? number : int.MaxValue;

    public float GoalCountLocationMultiplier =>
        LocationMultiplierBase > 1 ? LocationMultiplierBase * GameStateQuery.LocationUnlockedCount : 1;

    public int GoalCountMin => (int)MathF.Round(GoalCountLocationMultiplier * GoalCountMinBase);

    /// <summary>The draw excludes this number, unless it equals the minimum.</summary>
    public int GoalCountMax => (int)MathF.Ceiling(GoalCountLocationMultiplier * GoalCountMaxBase);

    /// <summary>Still contains "{count}".</summary>
    public string Title => LocalizationController.Format(TitleKey);

    public string Subtitle => (SubTitleKey, CostOfTarget) switch
    {
        ("", _) => "",
        (_, { } cost) => LocalizationController.Format(SubTitleKey, cost.ToFigure()),
        _ => LocalizationController.Format(SubTitleKey),
    };

    public Sprite? IconSprite => AssetManager.FindSprite(IconName);

    /// <summary>What the advisor's suggestion costs; null for kinds without a price.</summary>
    private double? CostOfTarget => GoalType switch
    {
        GoalTypes.AdvisorLocation => GameSettingsManager.FindLocation(GoalTarget)?.UnlockCost ?? 0,
        GoalTypes.AdvisorCountry => GameSettingsManager.FindCountry(GoalTarget)?.UnlockCost ?? 0,
        GoalTypes.AdvisorPrestige => GameSettingsManager.FindLocationPrestige(
            GoalTarget, (GameState.FindLocationState(GoalTarget)?.PrestigeCount ?? 0) + 1)?.Cost ?? 0,
        _ => null,
    };
}
