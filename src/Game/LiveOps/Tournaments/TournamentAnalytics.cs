namespace Greenstack.Game;

/// <summary>What tournaments report.</summary>
internal static class TournamentAnalytics
{
    private static AnalyticsManager Analytics => AnalyticsManager.Instance;

    public static void Joined(TournamentEventState record)
    {
        Dictionary<string, object> parameters = new()
        {
            ["tournament_time_left"] = record.EventTimeLeftWhenJoined,
            ["highest_location"] = GameStateQuery.Instance.HighestUnlockedLocation,
        };
        parameters.AddByRarity("highest_level_{0}", StrainStateQuery.Instance.GetHighestLevelByRarity);
        Send("tournament_join", record, parameters);
    }

    public static void Scored(TournamentEventState record, TournamentScoreData score) =>
        Send("tournament_goal_score", record, new()
        {
            ["goal_id"] = score.GoalId,
            ["gametime_to_finish"] = score.TimeToComplete,
            ["tournament_goals_cleared"] = record.TotalGoalsCleared,
            ["tournament_session_count"] = record.EventSessionNumber,
            ["tournament_gems_spent"] = record.GemsSpentInEvent,
            ["tournament_rank"] = record.PlayerRank,
            ["tournament_points"] = record.Points,
        });

    public static void ScoreFailed(TournamentEventState record, TournamentScoreData score, ApiResponse response) =>
        Send("tournament_goal_score_error", record, new()
        {
            ["goal_id"] = score.GoalId,
            ["server_message"] = response.body ?? "",
            ["server_error"] = response.error.ToString(),
        });

    public static void Claimed(TournamentEventState record) => Send("tournament_end_claim", record, new()
    {
        ["tournament_session_count"] = record.EventSessionNumber,
        ["tournament_game_time"] = record.GameTimeSpentInEvent,
        ["tournament_gems_spent"] = record.GemsSpentInEvent,
        ["tournament_time_remain_at_join"] = record.EventTimeLeftWhenJoined,
        ["tournament_goals_cleared"] = record.TotalGoalsCleared,
        ["tournament_score"] = record.PlayerScore,
        ["tournament_rank"] = record.PlayerRank,
    });

    public static void BanChanged(bool isBanned) => Analytics.SetUserProperty("tournament_banned", isBanned.ToString());

    private static void Send(string eventName, TournamentEventState record, Dictionary<string, object> parameters)
    {
        parameters["tournament_id"] = record.Key;
        parameters["tournament_tier"] = record.AssignedTier ?? "";
        parameters["tournament_leaderboard"] = record.LeaderboardId ?? "";
        Analytics.Send(eventName, parameters);
    }
}
