/*
 * Turns the state of a tournament into analytics events and sends them at once, keeping nothing
 * itself. Figures are read from the record at the moment of the call, so a caller has to update
 * the record first if the report is to hold the new rank or points. A missing tier or leaderboard
 * is sent as empty text, which keeps its key in each event.
 */
namespace Greenstack.Game;

/// <summary>What tournaments report. The order of the parameters matters to those who read the reports.</summary>
internal static class TournamentAnalytics
{
    private static AnalyticsManager Analytics => AnalyticsManager.Instance;

    public static void Joined(TournamentEventState record)
    {
        Dictionary<string, object> parameters = new()
        {
            ["tournament_id"] = record.Key,
            ["tournament_tier"] = record.AssignedTier ?? "",
            ["tournament_time_left"] = record.EventTimeLeftWhenJoined,
            ["tournament_leaderboard"] = record.LeaderboardId ?? "",
        };
        // The levels by rarity go in after the leaderboard and before the location. Moving either
        // statement would change the order in which the parameters are added.
        parameters.AddByRarity("highest_level_{0}", StrainStateQuery.Instance.GetHighestLevelByRarity);
        parameters["highest_location"] = GameStateQuery.Instance.HighestUnlockedLocation;
        Analytics.Send("tournament_join", parameters);
    }

    /// <summary>
    /// The goal and its time come from the score, while the other figures describe the tournament
    /// as a whole. This event sends Points as "tournament_points", whereas Claimed sends
    /// PlayerScore as "tournament_score".
    /// </summary>
    public static void Scored(TournamentEventState record, TournamentScoreData score) =>
        Analytics.Send("tournament_goal_score", new()
        {
            ["goal_id"] = score.GoalId,
            ["gametime_to_finish"] = score.TimeToComplete,
            ["tournament_goals_cleared"] = record.TotalGoalsCleared,
            ["tournament_id"] = record.Key,
            ["tournament_tier"] = record.AssignedTier ?? "",
            ["tournament_leaderboard"] = record.LeaderboardId ?? "",
            ["tournament_session_count"] = record.EventSessionNumber,
            ["tournament_gems_spent"] = record.GemsSpentInEvent,
            ["tournament_rank"] = record.PlayerRank,
            ["tournament_points"] = record.Points,
        });

    /// <summary>
    /// The body may be null and is then sent as empty text; the error is sent as text too.
    /// </summary>
    public static void ScoreFailed(TournamentEventState record, TournamentScoreData score, ApiResponse response) =>
        Analytics.Send("tournament_goal_score_error", new()
        {
            ["goal_id"] = score.GoalId,
            ["server_message"] = response.body ?? "",
            ["server_error"] = response.error.ToString(),
            ["tournament_id"] = record.Key,
            ["tournament_tier"] = record.AssignedTier ?? "",
            ["tournament_leaderboard"] = record.LeaderboardId ?? "",
        });

    public static void Claimed(TournamentEventState record) => Analytics.Send("tournament_end_claim", new()
    {
        ["tournament_id"] = record.Key,
        ["tournament_tier"] = record.AssignedTier ?? "",
        ["tournament_leaderboard"] = record.LeaderboardId ?? "",
        ["tournament_session_count"] = record.EventSessionNumber,
        ["tournament_game_time"] = record.GameTimeSpentInEvent,
        ["tournament_gems_spent"] = record.GemsSpentInEvent,
        ["tournament_time_remain_at_join"] = record.EventTimeLeftWhenJoined,
        ["tournament_goals_cleared"] = record.TotalGoalsCleared,
        ["tournament_score"] = record.PlayerScore,
        ["tournament_rank"] = record.PlayerRank,
    });

    /// <summary>
    /// This sets a property of the user and sends no event. The value is text, "True" or "False".
    /// </summary>
    public static void BanChanged(bool isBanned) => Analytics.SetUserProperty("tournament_banned", isBanned.ToString());
}
