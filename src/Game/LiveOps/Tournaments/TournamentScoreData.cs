namespace Greenstack.Game;

/// <summary>Points on their way to the backend.</summary>
/// <param name="TournamentId">Where they were earned, so that a late retry can't count for the next tournament.</param>
/// <param name="TimeToComplete">The seconds of play that the goal took.</param>
public readonly record struct TournamentScoreData(
    string TournamentId, string GoalId, int Score, double TimeToComplete, int SubmitFailCount = 0);
