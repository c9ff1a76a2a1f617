using System.Text.Json;

namespace Greenstack.Game;

/// <summary>A snapshot of the player's leaderboard group, saved as the backend sends it.</summary>
public sealed class TournamentLeaderboardState
{
    [JsonKey("ts")] public long UpdatedTs;
    [JsonKey("top")] public List<TournamentLeaderboardRow> TopRows = [];
    [JsonKey("surrounding")] public List<TournamentLeaderboardRow> SurroundingRows = [];
    [JsonKey("playerRank")] public int PlayerRank;
    [JsonKey("playerScore")] public int PlayerScore;

    /// <summary>The reply's snapshot; null if it has none, or one that doesn't include the player's place.</summary>
    public static TournamentLeaderboardState? FromApiResponse(ApiResponse response) =>
        response.Get("leaderboard") is JsonElement { ValueKind: JsonValueKind.Object } json
        && json.TryGetProperty("playerScore", out _)
        && GameJson.TryRead(json.GetRawText(), out TournamentLeaderboardState? snapshot)
        && snapshot is { PlayerRank: >= 0, PlayerScore: >= 0 }
            ? snapshot
            : null;
}
