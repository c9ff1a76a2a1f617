/*
 * Holds one player's entry as read from the backend's JSON, for the top and surrounding lists of a
 * TournamentLeaderboardState.
 */
namespace Greenstack.Game;

/// <summary>One player on a leaderboard.</summary>
[FromOutside]
public sealed class TournamentLeaderboardRow
{
    [JsonKey("playerId")] public string PlayerId = "";
    [JsonKey("avatar")] public string Avatar = "";
    [JsonKey("name")] public string Nickname = "";
    [JsonKey("score")] public int Score;
    [JsonKey("rank")] public int Rank;
    [JsonKey("updatedTs")] public long UpdatedTs;
}
