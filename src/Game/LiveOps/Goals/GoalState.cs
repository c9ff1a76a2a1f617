namespace Greenstack.Game;

/// <summary>A goal that a slot holds, with the reward that was rolled for it.</summary>
public sealed class GoalState : GoalProgressState
{
    [JsonKey("goalId")] public string GoalId = "";
    [JsonKey("gpd")] public int GoalPointDrop;
    [JsonKey("ld")] public LootDropData? LootDrop;
    [JsonKey("itg")] public bool IsTournamentGoal;
    [JsonKey("iag")] public bool IsAdvisorGoal;
    [JsonKey("vlpu")] public double ValueLastProgressUpdate;
}
