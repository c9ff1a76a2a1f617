namespace Greenstack.Game;

/// <summary>The player's record of one tournament.</summary>
public sealed class TournamentEventState(string key) : BaseNonComponent
{
    [JsonKey("k")] public string Key = key;

    /// <summary>When the backend accepted the join; 0 until then.</summary>
    [JsonKey("sts")] public long JoinedTimestamp;

    [JsonKey("hcr")] public bool HasCollectedRewards;
    [JsonKey("gs")] public List<GoalSlotState> GoalSlots = [];
    [JsonKey("hst")] public bool HasSeenTutorial;
    [JsonKey("hsn")] public bool HasSeenNamePopup;
    [JsonKey("hseci")] public bool HasSeenEventCountdownInterstitial;
    [JsonKey("hstsi")] public bool HasSeenTournamentStartedInterstitial;
    [JsonKey("scs")] public int SessionCountAtStart;
    [JsonKey("gtsie")] public float GameTimeSpentInEvent;
    [JsonKey("gsie")] public int GemsSpentInEvent;
    [JsonKey("tgc")] public int TotalGoalsCleared;
    [JsonKey("p")] public int Points;
    [JsonKey("at")] public string? AssignedTier;
    [JsonKey("li")] public string? LeaderboardId;
    [JsonKey("lb")] public TournamentLeaderboardState? Leaderboard;

    public TournamentEventState()
        : this("")
    {
    }

    [Saved]
    public int PlayerRank => Leaderboard?.PlayerRank ?? 0;

    public TournamentEventSetting? TournamentSetting => GameSettingsManager.FindTournament(Key);

    public bool HasJoinedTournament => JoinedTimestamp > 0;

    public bool IsLive => TournamentSetting is { IsLive: true };
}
