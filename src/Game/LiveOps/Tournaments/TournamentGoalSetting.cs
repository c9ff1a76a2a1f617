namespace Greenstack.Game;

/// <summary>A goal that scores in the tournaments of one group.</summary>
public sealed class TournamentGoalSetting : GoalSetting
{
    [JsonKey("tgg")] public string TournamentGroupId = "";

    public TournamentGoalSetting() => IsTournamentGoal = true;
}
