namespace Greenstack.Game;

/// <summary>How an attempt to join a tournament ended.</summary>
public sealed record JoinTournamentResult
{
    public string AssignedLeaderboardId { get; init; } = "";

    /// <summary>The name that the backend lists the player under.</summary>
    public string Nickname { get; init; } = "";

    public TournamentLeaderboardState? Leaderboard { get; init; }

    /// <summary>Plain text, which may come from the backend.</summary>
    public string? Error { get; init; }

    public bool Success => AssignedLeaderboardId.Length > 0;

    public static JoinTournamentResult FromApiResponse(ApiResponse response) => new()
    {
        AssignedLeaderboardId = response.Get("groupId") is string { Length: <= OutsideText.LongestLine } or long
            ? response.GetText("groupId")!
            : "",
        Nickname = response.Get("nickname") as string ?? "",
        Leaderboard = TournamentLeaderboardState.FromApiResponse(response),
        Error = response.success
            ? null
            : response.GetText("error") ?? Language.Lookup("tournament_join_error"),
    };
}
