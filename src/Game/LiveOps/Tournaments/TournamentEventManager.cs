namespace Greenstack.Game;

/// <summary>
/// Knows which tournament is running and whether one of the player's has a reward waiting. It enters eligible players by itself,
/// announces that once, and pays the crate for the final rank.
/// </summary>
public sealed class TournamentEventManager : BaseGameManager<TournamentEventManager>
{
    private const float JoinCheckInterval = 10;
    private const float LongestCountedFrame = 5;
    private const string DefaultTier = "1";

    private ApiRequest? joinApiRequest;
    private Routine? announcement;

    public List<TournamentEventState> AllTournamentsWithState =>
        [.. GameStateOrNull?.AllTournamentState.Values.AsEnumerable() ?? []];

    public bool IsPlayerEligible =>
        !GameState.IsTournamentBanned
        && (GameStateQuery.LocationUnlockedCount > 1
            || GameStateQuery.HighestAssignedPlotIndex >= DefaultSettings.TournamentRowUnlockRequirement);

    public TournamentEventState? TournamentWithUncollectedRewards
    {
        get
        {
            if (GameStateOrNull is not { } state)
                return null;
            foreach ((_, TournamentEventState tournament) in state.AllTournamentState)
            {
                if (tournament.HasUncollectedRewards)
                    return tournament;
            }

            return null;
        }
    }

    public TournamentEventState? ActiveTournamentState => GameStateOrNull?.ActiveTournamentState;

    /// <summary>The tournament that the screens show. While there is one, the player can't join another.</summary>
    public TournamentEventState? UncollectedOrActiveTournamentState => TournamentWithUncollectedRewards ?? ActiveTournamentState;

    public bool IsPlayerInActiveTournament => ActiveTournamentState is not null;

    public TournamentEventSetting? LiveTournamentSetting => Array.Find(Rows, static row => row.IsLive);

    /// <summary>The first tournament that hasn't begun but is close enough to be announced.</summary>
    public TournamentEventSetting? NextUpcomingTournament =>
        Array.Find(Rows, static row => row.TimeUntilStart > 0 && row.TimeUntilStart <= DefaultSettings.EventComingSoonLimit);

    public TournamentEventSetting? LiveOrUpcomingTournament => LiveTournamentSetting ?? NextUpcomingTournament;

    public TournamentEventSetting? UncollectedTournamentSetting => TournamentWithUncollectedRewards?.TournamentSetting;

    private static TournamentEventSetting[] Rows => GameSettingsManager.Settings.Tournaments;

    private bool CanAnnounce => QuietMoment.IsForInvitation && IsPlayerInActiveTournament;

    /// <summary>The tier of rewards for the furthest location that the player has now.</summary>
    /// <param name="tournament">Not its id, since the table drops old tournaments whose prize may still be waiting.</param>
    public string GetPlayerTier(TournamentEventSetting tournament)
    {
        int order = GameSettingsManager.FindLocation(GameStateQuery.HighestUnlockedLocation)?.Order ?? 0;
        return Array.Find(GameSettingsManager.Settings.TournamentRewards,
            row => row.RewardGroup == tournament.RewardGroup && row.LocationMax >= order)
            ?.RewardTier ?? DefaultTier;
    }

    /// <summary>Asks the backend for a place in a group. The callback gets the result exactly once.</summary>
    public void AutoJoinTournament(string tournamentId, Action<JoinTournamentResult>? callback = null)
    {
        if (GameSettingsManager.FindTournament(tournamentId) is not { IsLive: true } tournament)
        {
            callback?.Invoke(new JoinTournamentResult { Error = Language.Lookup("tournament_not_found") });
            return;
        }

        if (GameState.FindOrCreateTournamentState(tournamentId).HasJoinedTournament)
        {
            callback?.Invoke(new JoinTournamentResult { Error = Language.Lookup("tournament_already_join") });
            return;
        }

        string tier = GetPlayerTier(tournament);
        if (string.IsNullOrEmpty(GameState.PlayerAvatar))
            GameState.PlayerAvatar = GameState.GetRandomOwnedAvatar;
        joinApiRequest = new ApiRequest("players/tournament/autoJoin")
        {
            callback = response => OnJoinAnswered(tournamentId, tier, response, callback),
        };
        joinApiRequest.AddField("eventId", tournamentId);
        joinApiRequest.AddField("nickname", GameState.PlayerName);
        joinApiRequest.AddField("avatar", GameState.PlayerAvatar);
        joinApiRequest.AddField("facebookId", World.Find<IBackendIdentity>()?.FacebookId);
        joinApiRequest.AddField("tierId", tier);
        joinApiRequest.AddField("state", Preferences.Current.GetString(GameStateSaveManager.GameDataPrefsKey));
        joinApiRequest.Send();
    }

    /// <summary>Announces the active tournament, once, as soon as no other screen is open.</summary>
    public void CheckToShowAnnounce()
    {
        announcement?.Stop();
        announcement = StartRoutine(AnnounceWhenCalm());
    }

    /// <summary>Settles a tournament and opens the crate for its final rank. Does nothing until that rank is known.</summary>
    public void CollectRewardsForTournament(TournamentEventState? record)
    {
        if (record is not { HasCollectedRewards: false, HasFinalRank: true })
            return;

        LootBoxSetting? crate = record.GetEarnedRewardsLootBox();
        TournamentAnalytics.Claimed(record);
        record.HasCollectedRewards = true;
        if (crate is { BoxEntries.Length: > 0 })
            CrateDelivery.Give(crate);
        RemoveTournamentState(record.Key);
        GameStateManager.SaveManager.RequestSave();
    }

    public void RemoveTournamentState(string key) => GameState.AllTournamentState.Remove(key);

    public void ResetAllTournamentData() => GameState.AllTournamentState = [];

    /// <summary>Takes the player out of all tournaments, along with any reward that was waiting.</summary>
    public void OnPlayerBanned()
    {
        GameState.IsTournamentBanned = true;
        ResetAllTournamentData();
        TournamentAnalytics.BanChanged(isBanned: true);
        GameStateSaveManager.Instance.Save();
    }

    /// <summary>The records that the ban removed don't come back. The next check joins the running tournament again.</summary>
    public void LiftBan()
    {
        GameState.IsTournamentBanned = false;
        TournamentAnalytics.BanChanged(isBanned: false);
    }

    protected override void OnStart() => StartRoutine(StartUp());

    protected override void OnUpdate()
    {
        if (FrameTime.Delta <= LongestCountedFrame)
            ActiveTournamentState?.GameTimeSpentInEvent += FrameTime.Delta;
    }

    private IEnumerator<Wait> StartUp()
    {
        yield return Wait.Until(static () => GameScene is not null && GameStateOrNull is not null);
        yield return Wait.NextFrame;
        RemoveFinishedTournaments();

        // The last run may have ended before there was a quiet moment for the announcement.
        if (ActiveTournamentState is { HasSeenTournamentStartedInterstitial: false })
            CheckToShowAnnounce();
        CallRepeatedly(0, JoinCheckInterval, checkToAutoJoinAvailableTournament);
    }

    private void RemoveFinishedTournaments()
    {
        // No rows means that the design data hasn't arrived, which is no reason to take a reward away.
        if (Rows.Length == 0)
            return;
        foreach (TournamentEventState record in AllTournamentsWithState)
        {
            if (record is { TournamentSetting: null } or { HasTournamentEnded: true, HasUncollectedRewards: false })
                RemoveTournamentState(record.Key);
        }
    }

    /// <summary>Enters the running tournament, if the player is allowed to and isn't in another.</summary>
    public void checkToAutoJoinAvailableTournament()
    {
        if (joinApiRequest is null && UncollectedOrActiveTournamentState is null && IsPlayerEligible
            && LiveTournamentSetting is { IsWithinJoinWindow: true } live)
            AutoJoinTournament(live.Key);
    }

    private void OnJoinAnswered(string tournamentId, string tier, ApiResponse response, Action<JoinTournamentResult>? callback)
    {
        joinApiRequest = null;
        JoinTournamentResult result = JoinTournamentResult.FromApiResponse(response);

        // While the request was under way, a ban or a restored save may have removed the record.
        if (!result.Success || !GameState.AllTournamentState.TryGetValue(tournamentId, out TournamentEventState? record))
        {
            string? refusal = response.ContainsKey("error") ? OutsideText.Line(response.GetText("message")) : null;
            callback?.Invoke(new JoinTournamentResult { Error = refusal ?? Language.Lookup("tournament_join_error") });
            return;
        }

        record.Join(result, tier);
        TournamentAnalytics.Joined(record);
        if (!GameState.HasSetPlayerName && result.Nickname.Length > 0)
            GameState.PlayerName = OutsideText.Name(result.Nickname);
        TournamentGoalManager.Instance.AssignAvailableGoals();
        callback?.Invoke(result);
        CheckToShowAnnounce();
    }

    private IEnumerator<Wait> AnnounceWhenCalm()
    {
        yield return Wait.NextFrame;
        yield return Wait.Until(() => CanAnnounce);
        if (ActiveTournamentState is { HasSeenTournamentStartedInterstitial: false } active)
        {
            active.HasSeenTournamentStartedInterstitial = true;
            QuietMoment.NoteInvitation();
            PopupController.Required.Create<PopupTournamentAnnounce>().ShowTournamentJoin();
        }
    }
}
