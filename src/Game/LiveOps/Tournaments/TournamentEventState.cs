namespace Greenstack.Game;

/// <summary>The player's record of one tournament.</summary>
public sealed class TournamentEventState(string key) : BaseNonComponent
{
    public const string LeaderboardPath = "/players/tournament/leaderboard";

    [JsonKey("k")] public string Key = key;

    /// <summary>When the backend accepted the join; 0 until then.</summary>
    [JsonKey("sts")] public long JoinedTimestamp;

    /// <summary>The design row as it was last listed, for <see cref="TournamentSetting"/>.</summary>
    [JsonKey("row")] public TournamentEventSetting? ListedRow;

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

    private TournamentEventSetting[]? rowTable;

    public TournamentEventState()
        : this("")
    {
    }

    public string TournamentId => Key;

    [Saved]
    public int PlayerRank => Leaderboard?.PlayerRank ?? 0;

    /// <summary>
    /// This is asked many times per frame, and the table lists months of tournaments. So the row is cached, together with the
    /// table it came from. The cache is saved, so that players can collect a prize however late they return.
    /// </summary>
    public TournamentEventSetting? TournamentSetting
    {
        get
        {
            if (rowTable != GameSettingsManager.Settings.Tournaments)
            {
                rowTable = GameSettingsManager.Settings.Tournaments;
                ListedRow = GameSettingsManager.FindTournament(Key) ?? ListedRow;
            }

            return ListedRow;
        }
    }

    public bool HasJoinedTournament => JoinedTimestamp > 0;

    public bool IsLive => TournamentSetting is { IsLive: true };

    /// <summary>A tournament that the current design data doesn't list may still be running.</summary>
    public bool HasTournamentEnded => TournamentSetting is { HasEnded: true };

    public long EndTimestamp => TournamentSetting?.EndTimestamp ?? TimeManager.MinTimeValue;

    public long TimeRemaining => TournamentSetting?.TimeRemaining ?? 0;

    public long EventTimeLeftWhenJoined => EndTimestamp - JoinedTimestamp;

    public int EventSessionNumber => GameState.SessionCount - SessionCountAtStart + 1;

    public int PlayerScore => Leaderboard?.PlayerScore ?? 0;

    public long LastLeaderboardUpdateTs => Leaderboard?.UpdatedTs ?? 0;

    /// <summary>
    /// The stored leaderboard is from after the end. In an earlier one, the player's rank may have dropped since.
    /// </summary>
    public bool HasFinalRank => HasTournamentEnded && LastLeaderboardUpdateTs >= EndTimestamp;

    /// <summary>Players who never scored have nothing to collect.</summary>
    public bool HasUncollectedRewards =>
        HasJoinedTournament && !HasCollectedRewards && PlayerScore > 0 && HasTournamentEnded;

    /// <summary>
    /// The brackets of the tier in which the player joined. The crate, however, depends on the tier that they have reached since.
    /// </summary>
    public TournamentEventRewardSetting[] Rewards =>
        TournamentSetting is { } row ? GameSettingsManager.FindTournamentRewardsByTier(row.RewardGroup, AssignedTier) : [];

    /// <summary>The bracket that holds the player's rank.</summary>
    public TournamentEventRewardSetting? CurrentRewardSetting => BracketAbovePlayer(0);

    public TournamentEventRewardSetting? NextRewardSetting => BracketAbovePlayer(1);

    public TournamentEventRewardSetting? FirstRewardSetting => TournamentSetting?.Rewards.FirstOrDefault();

    public TournamentEventRewardSetting? LastRewardSetting => TournamentSetting?.Rewards.LastOrDefault();

    /// <summary>The look of the crate that the rank wins, with cups for the podium.</summary>
    public CrateSkinType RankCrate => PlayerRank switch
    {
        1 => CrateSkinType.Trophy3,
        2 => CrateSkinType.Trophy2,
        3 => CrateSkinType.Trophy1,
        _ => CrateSkinType.Crate3,
    };

    /// <summary>Notes that the backend has given the player a place.</summary>
    public void Join(JoinTournamentResult result, string tier)
    {
        JoinedTimestamp = TimeManager.Time;
        LeaderboardId = result.AssignedLeaderboardId;
        Leaderboard = result.Leaderboard;
        SessionCountAtStart = GameState.SessionCount;
        GameTimeSpentInEvent = 0;
        TotalGoalsCleared = 0;
        HasSeenTutorial = false;
        AssignedTier = tier;
    }

    /// <summary>A request about the player's group. Pass its reply to <see cref="UpdateLeaderboardFromServer"/>.</summary>
    public ApiRequest CreateRequest(string path)
    {
        var request = new ApiRequest(path);
        request.AddField("eventId", Key);
        request.AddField("leaderboardId", LeaderboardId);
        return request;
    }

    /// <summary>Stores the reply's snapshot, or carries out the ban that it contains. False if nothing was stored.</summary>
    public bool UpdateLeaderboardFromServer(ApiResponse? response)
    {
        if (response is null)
            return false;
        if (response.ContainsKey("banned"))
        {
            TournamentEventManager.Instance.OnPlayerBanned();
            return false;
        }

        TournamentLeaderboardState? snapshot = TournamentLeaderboardState.FromApiResponse(response);

        // The backend forgets old groups. Then the last rank that it told is final, or the prize would block later tournaments.
        if (snapshot is null && HasTournamentEnded && response.GetText("error") == "not_joined")
            snapshot = Leaderboard;
        if (snapshot is null)
            return false;
        snapshot.UpdatedTs = TimeManager.Time;
        Leaderboard = snapshot;
        Points = snapshot.PlayerScore;
        return true;
    }

    /// <summary>The crate for the player's rank; null without a score or a bracket.</summary>
    public LootBoxSetting? GetEarnedRewardsLootBox() =>
        PlayerScore > 0 && CurrentRewardSetting is { } bracket
            ? LootBoxSetting.FromRewards(Key, bracket.Rewards, RankCrate)
            : null;

    private TournamentEventRewardSetting? BracketAbovePlayer(int steps)
    {
        TournamentEventRewardSetting[] brackets = Leaderboard is null ? [] : TournamentSetting?.Rewards ?? [];
        return brackets.ElementAtOrDefault(Array.FindIndex(brackets, bracket => bracket.Holds(PlayerRank)) - steps);
    }
}
