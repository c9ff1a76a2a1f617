namespace Greenstack.Game;

/// <summary>The design row of a goal.</summary>
public class GoalSetting : BaseNonComponent
{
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

    /// <summary>The weight in the draw; advisor goals are offered in the order of it.</summary>
    [JsonKey("w")] public float Weight;

    [JsonKey("ltid")] public string LootTableId = "";

    public bool IsAdvisorGoal => Category == "Advisor";
}
