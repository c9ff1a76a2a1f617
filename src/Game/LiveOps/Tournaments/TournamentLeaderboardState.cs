namespace Greenstack.Game;

/// <summary>A snapshot of the player's leaderboard group, saved as the backend sends it.</summary>
public sealed class TournamentLeaderboardState
{
    [JsonKey("ts")] public long UpdatedTs;
    [JsonKey("top")] public List<TournamentLeaderboardRow> TopRows = [];
    [JsonKey("surrounding")] public List<TournamentLeaderboardRow> SurroundingRows = [];
    [JsonKey("playerRank")] public int PlayerRank;
    [JsonKey("playerScore")] public int PlayerScore;
}
