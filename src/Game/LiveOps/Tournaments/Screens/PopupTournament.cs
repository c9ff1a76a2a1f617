/*
 * Draws the leaderboard snapshot that the shown tournament has stored, and asks the backend for a
 * newer one when that snapshot is stale. OnShow starts the fetch and then calls Refresh, which
 * reads everything from the tournament's state; the request's callback calls Refresh again once a
 * new snapshot is stored. While leaderboardApiRequest is set, a fetch is under way: no second one
 * starts, and the list gives way to its spinner. OnUpdate compares the state with the panel on
 * display and runs OnShow again when they disagree, which brings up the claim panel after the end.
 */
namespace Greenstack.Game;

/// <summary>The leaderboard, with the reward for the player's rank and, after the end, the button that claims it.</summary>
public sealed class PopupTournament : BasePopup
{
    /// <summary>
    /// Compared with &lt;=, so a snapshot that is exactly 30 seconds old still counts as fresh.
    /// </summary>
    private const long FreshSeconds = 30;
    /// <summary>
    /// The toggles pick a child by its name, so these four must stay the same as the names given
    /// with Named in the Build methods.
    /// </summary>
    private const string Loading = "Loading";
    private const string Loaded = "Loaded";
    private const string Running = "Active";
    private const string Ended = "Ended";

    private readonly Window window = new(WindowFrame.Full);
    /// <summary>
    /// Index 0 is place 1, which is why Build looks up place - 1 for each step of the podium.
    /// </summary>
    private readonly TournamentLeaderboardRowUI[] Top3 =
        [.. Podium.Steps.Select((step, i) => TournamentLeaderboardRowUI.OnStep(i + 1, step.Height))];

    private readonly TournamentLeaderboardRowUI[] Surrounding =
        [.. Enumerable.Range(0, 5).Select(_ => TournamentLeaderboardRowUI.Line())];
    private readonly RankRewardsUI CurrentRewards = new("tournament-your-reward", isOwn: true);
    private readonly RankRewardsUI NextRewards = new("tournament-next-reward", isOwn: false);
    private readonly FinalRewardsDisplay FinalRewardsDisplay = new();
    private readonly TransformToggle LeaderboardLoadingToggle = new();
    private readonly TransformToggle ActiveEndedToggle = new();
    private ApiRequest? leaderboardApiRequest;

    public PopupTournament() => ShowTopBar();

    public override void OnShow()
    {
        // The fetch comes before Refresh, so that Refresh sees the pending request and shows the
        // spinner, not a list that is about to be replaced.
        if (TournamentLook.Shown is { } tournament)
        {
            OfferNameChange(tournament);
            FetchLeaderboardIfStale(tournament);
        }

        Refresh();
    }

    /// <summary>Shows the stored snapshot. If there is no tournament, the screen closes.</summary>
    public void Refresh()
    {
        if (TournamentLook.Shown is not { } tournament)
        {
            Hide();
            return;
        }

        window.Title.text = tournament.TournamentSetting?.Title;

        // A list that is already showing stays even when it gets old.
        bool isUsable = IsFresh(tournament) || LeaderboardLoadingToggle.activeContentName == Loaded;
        // A pending request outweighs both conditions: the snapshot is null, the spinner shows and
        // all rows are emptied. With no request, a snapshot of 45 seconds stays if the list is
        // already loaded, but isn't used if the spinner is showing.
        TournamentLeaderboardState? snapshot = leaderboardApiRequest is null && isUsable ? tournament.Leaderboard : null;
        LeaderboardLoadingToggle.Show(snapshot is null ? Loading : Loaded);
        ShowRows(Top3, snapshot?.TopRows);
        ShowRows(Surrounding, snapshot?.SurroundingRows);

        // Without a score there is nothing to claim, and the screen is about to close.
        ActiveEndedToggle.Show(tournament.HasUncollectedRewards ? Ended : Running);
        FinalRewardsDisplay.Active = tournament.HasFinalRank;
        FinalRewardsDisplay.SetRewardData(tournament.CurrentRewardSetting);
        CurrentRewards.AssignRewardSetting(tournament.CurrentRewardSetting,
            tournament.PlayerScore > 0 ? RankRewardsUI.RewardUIState.Available : RankRewardsUI.RewardUIState.NoPoints);
        // Rank 1 has nothing better to aim for. A rank of 0 means that there is none yet; it
        // counts as Available, and the tile then decides by whether there is a bracket.
        NextRewards.AssignRewardSetting(tournament.NextRewardSetting,
            tournament.PlayerRank == 1 ? RankRewardsUI.RewardUIState.AtMax : RankRewardsUI.RewardUIState.Available);
    }

    public void MissionRewardsBtnPressed() => popupController.Create<PopupTournamentRewards>();

    /// <summary>If the final rank isn't known yet, this asks the backend for it once more.</summary>
    public void ClaimRewards()
    {
        // Since the tournament must have ended to get past this test, a fresh snapshot can't hold
        // back the fetch below; a request that is already under way can.
        if (TournamentLook.Shown is not { HasTournamentEnded: true } tournament)
            return;
        if (!tournament.HasFinalRank)
        {
            FetchLeaderboardIfStale(tournament);
            return;
        }

        TournamentEventManager.Instance.CollectRewardsForTournament(tournament);
        Hide();
    }

    protected override Widget Build()
    {
        var stage = new Widget { Clips = true }.At(0, 97, Screen.Width, 232).Holding(
            new Image("ui/backdrop-rare") { KeepsProportions = false }.At(-40, -230, 620, 620),
            new Rays(760) { Alpha = 0.3f }.CenterAt(270, 70),
            new Podium(place => Top3[place - 1]).CenterAt(270, 232));
        var list = new Widget().At(15, 342, 510, 282).With(LeaderboardLoadingToggle).Holding(
            new Spinner(56).Pin(Anchor.Center).Named(Loading),
            new Column { Gap = 8 }.Holding(Surrounding).Stretch().Named(Loaded));
        Widget[] parts =
        [
            stage,
            TournamentLook.SimulationBand().At(0, 65),
            TournamentLook.Clock().At(14, 18),
            list,
            TournamentLook.SimulationBand(hasWords: false).At(0, 636),
            new Widget().At(15, 682, 510, 204).With(ActiveEndedToggle).Holding(BuildRunning(), BuildEnded()),
        ];
        return window.Holding(parts);
    }

    /// <summary>
    /// "is var" also matches null, so the null test has to follow. While the tournament runs, false
    /// is compared with false and nothing happens; once there is a reward to collect, true differs
    /// from false and OnShow switches the panel, after which both sides agree again.
    /// </summary>
    protected override void OnUpdate()
    {
        // The tournament may have ended while the screen was open, or the player may have been banned.
        if (IsVisible && TournamentLook.Shown is var tournament
            && (tournament is null || tournament.HasUncollectedRewards != (ActiveEndedToggle.activeContentName == Ended)))
            OnShow();
    }

    private static bool IsFresh(TournamentEventState tournament) =>
        TimeManager.TimeSince(tournament.LastLeaderboardUpdateTs) <= FreshSeconds;

    /// <summary>
    /// Null rows, or fewer rows than views, leave a view without a row, and its Refresh hides it.
    /// Three rows for five lines fill the first three and hide two; rows beyond the last view are
    /// left out.
    /// </summary>
    private static void ShowRows(TournamentLeaderboardRowUI[] views, List<TournamentLeaderboardRow>? rows)
    {
        foreach ((int i, TournamentLeaderboardRowUI view) in views.Index())
        {
            view.Row = rows?.ElementAtOrDefault(i);
            view.Refresh();
        }
    }

    private Widget BuildRunning() => new Widget().Stretch().Named(Running).Holding(
        CurrentRewards.At(0, 0),
        NextRewards.At(262, 0),
        new TextButton(Tone.Violet, "tournament-goals-and-rewards", MissionRewardsBtnPressed, "ui/sym-list")
            .At(86, 142, 338, 58));

    private Widget BuildEnded() => new Widget().Stretch().Named(Ended).Holding(
        FinalRewardsDisplay.At(0, 0),
        new TextButton(Tone.Violet, "tournament-goals-and-rewards", MissionRewardsBtnPressed) { TextSize = 16 }
            .At(0, 142, 198, 58),
        new TextButton(Tone.Green, "tournament-claim", ClaimRewards)
        {
            TextSize = 24,
            GreyWhen = static () => TournamentLook.Shown is not { HasFinalRank: true },
        }
            .At(212, 142, 298, 58));

    private void OfferNameChange(TournamentEventState tournament)
    {
        if (tournament.HasSeenNamePopup || GameState.HasSetPlayerName)
            return;
        // Set before the popup is created, because OnUpdate can run OnShow again and would
        // otherwise offer the change twice.
        tournament.HasSeenNamePopup = true;
        popupController.Create<PopupTournamentName>();
    }

    /// <summary>The leaderboard of an ended tournament is always fetched, so that the claim uses the final rank.</summary>
    private void FetchLeaderboardIfStale(TournamentEventState tournament)
    {
        if (leaderboardApiRequest is not null || (IsFresh(tournament) && !tournament.HasTournamentEnded))
            return;
        // The callback keeps this tournament, so the answer is stored where it belongs even if
        // Shown has moved on to another one.
        leaderboardApiRequest = tournament.CreateRequest(TournamentEventState.LeaderboardPath);
        leaderboardApiRequest.callback = response =>
        {
            // Cleared first, since Refresh shows the spinner for as long as a request is set. The
            // answer may arrive after the screen has closed; it is stored all the same, but
            // nothing is redrawn.
            leaderboardApiRequest = null;
            if (!tournament.UpdateLeaderboardFromServer(response))
                OverlayMessage?.Show(Language.Lookup("tournament_leaderboard_error"));
            else if (IsAlive && IsVisible)
                Refresh();
        };
        leaderboardApiRequest.Send();
    }
}
