/*
 * Runs a booted game against a simulated tournament backend, from entry and scoring through to the
 * final prize. AwaitTournament and EnterTournament bring the game to a live tournament, and Score
 * earns crowns and waits for the reply. Faults and canned answers make the backend refuse, time
 * out, ban or send bad data, while StayAway and Restart move time on or reload the save. The tests
 * then check that points, ranks and prizes are neither lost nor paid twice.
 */
using System.Net;
using Greenstack.Services;

namespace Greenstack.Tests;

public sealed class TournamentTests : IDisposable
{
    private const string ScorePath = "tournament/score";

    private readonly TestGame game = TestGame.Boot();

    /// <summary>
    /// Looked up at each use, so a test never keeps hold of a manager from before a restart.
    /// </summary>
    private static TournamentEventManager Tournaments => TournamentEventManager.Instance;

    private static PopupController Popups => PopupController.Required;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Town 2 makes the player eligible. The refused attempt leaves an entry that has not joined,
    /// and a later attempt completes it. Only the success is logged as a join, and the generated
    /// name follows the language without counting as one the player chose.
    /// </summary>
    [Fact]
    public void AnEligiblePlayerIsEnteredEvenIfTheFirstAttemptIsRefused()
    {
        game.AwaitTournament();
        game.Run(15, frame: 0.25);
        Assert.Empty(game.State.AllTournamentState);

        game.State.Unlocked("2");
        game.State.CurrentLanguage = SupportedLanguage.German;
        game.Services.Tournaments.Fault = TournamentFault.Refuse;
        game.Run(15, frame: 0.25);
        Assert.False(Assert.Single(Tournaments.AllTournamentsWithState).HasJoinedTournament);

        game.Services.Tournaments.Fault = TournamentFault.None;
        game.RunUntil(() => Popups.IsVisible(nameof(PopupTournamentAnnounce)), atMostSeconds: 15);
        Assert.Equal(6, TournamentGoalManager.Instance.AllGoalSlots.Count(slot => slot.IsAssigned));
        Assert.StartsWith("Garten ", game.State.PlayerName);
        Assert.False(game.State.HasSetPlayerName);
        Assert.Single(game.Analytics.Named("tournament_join"));
    }

    [Fact]
    public void AnAnnouncementThatWasStillWaitingComesAfterARestart()
    {
        game.AwaitTournament();
        // An open window holds the announcement back, so the restart happens while it is still
        // waiting.
        Popups.Create<PopupGoals>();
        game.State.Unlocked("2");
        game.RunUntil(() => Tournaments.IsPlayerInActiveTournament, frame: 0.25);

        game.Restart();
        game.FinishBoot();

        game.RunUntil(() => Popups.IsVisible(nameof(PopupTournamentAnnounce)), atMostSeconds: 30, frame: 0.25);
    }

    [Fact]
    public void NobodyIsEnteredInTheLastHour()
    {
        game.AwaitTournament();
        // Leaves exactly 3600 seconds, after which becoming eligible no longer leads to entry.
        game.StayAway(TimeSpan.FromSeconds(Tournaments.LiveTournamentSetting!.TimeRemaining - 3600));

        game.State.Unlocked("2");
        game.Run(15, frame: 0.25);

        Assert.Empty(game.State.AllTournamentState);
    }

    [Fact]
    public void LevelsBoughtInABurstAllScoreAndShowAsOneAlert()
    {
        TournamentEventState tournament = game.EnterTournament();
        PlotState plot = game.State.CurrentLocationState.Plant(1, "emerald");
        game.State.CurrentCountryState.AddCash(1e6);

        // Eight purchases 0.04 seconds apart take about a third of a second, so they overlap with
        // scores still on their way. All eight must count, and the alert must add them up to +8.
        for (int i = 0; i < 8; i++)
        {
            Assert.True(plot.TryBuyLevels(1));
            game.Run(0.04);
        }

        game.Run(0.5);

        Assert.Equal((8, 8), (tournament.Points, game.State.TotalTournamentPointsEarned));
        Assert.Contains("+8", TournamentGoalProgressAlertManager.Instance.Owner.Texts());
        game.Run(3);
        Assert.False(TournamentGoalProgressAlertManager.Instance.IsAlerting);
    }

    [Fact]
    public void AnAlertKeepsClearOfTheWindowThatOpensUnderIt()
    {
        game.EnterTournament();
        Score(5);
        var plate = (Widget)TournamentGoalProgressAlertManager.Instance.ShownAlert!.Owner;
        // Screen coordinates grow downwards, so this places the plate within the lowest 200 units
        // before any window opens.
        Assert.True(plate.ScreenRect.Bottom > Screen.Height - 200);

        Window window = PopupController.Required.Create<PopupGoals>().Owner.FindBelow<Window>()!;
        game.Run(0.4);

        Assert.True(plate.ScreenRect.Top < window.ScreenRect.Bottom);

        PopupController.Required.HideAll();
        Score(5);
        PopupStore store = PopupController.Required.Create<PopupStore>();
        game.Run(0.4);

        Assert.DoesNotContain(store.Owner.FindAllBelow<StoreTab>(), tab => tab.ScreenRect.Overlaps(plate.ScreenRect));
    }

    [Fact]
    public void TheListOfPrizesPromisesWhatWillBePaidAfterNewTownsHaveOpened()
    {
        TournamentEventState tournament = game.EnterTournament();
        Score(5);
        // Range takes a start and a count, so this opens towns 3 to 8.
        foreach (int town in Enumerable.Range(3, 6))
            game.State.Unlocked($"{town}");
        game.Run(1);

        PopupTournamentRewards screen = PopupController.Required.Create<PopupTournamentRewards>();
        game.Run(0.5);

        TournamentEventRewardSetting own = screen.Owner.FindAllBelow<RankRewardListItem>()
            .Select(item => item.RewardSetting).Single(bracket => bracket.Holds(tournament.PlayerRank));
        // The brackets stored in the tournament no longer apply once new towns are open. The
        // screen has to show the same object the payment will use, not one from the stored list.
        Assert.Same(tournament.CurrentRewardSetting, own);
        Assert.DoesNotContain(own, tournament.Rewards);
    }

    /// <summary>
    /// Four minutes leave room for more attempts than six, so the exact count shows that the
    /// retries stop.
    /// </summary>
    [Fact]
    public void AFailingScoreIsTriedSixTimesAndNoMore()
    {
        TournamentEventState tournament = game.EnterTournament();
        game.Services.Tournaments.Fault = TournamentFault.Refuse;

        Score(5);
        game.Run(240, frame: 0.25);

        Assert.Equal(6, game.Analytics.Named("tournament_goal_score_error").Count);
        Assert.Equal(0, tournament.Points);
    }

    [Fact]
    public void AScoreThatTimedOutArrivesWithItsRetry()
    {
        TournamentEventState tournament = game.EnterTournament();
        game.Services.Tournaments.Fault = TournamentFault.TimeOut;
        Score(5);
        // Only the first attempt meets the fault; the retry finds a working backend. A total of
        // exactly 5 also rules out counting the same crowns twice.
        game.Services.Tournaments.Fault = TournamentFault.None;

        game.Run(65, frame: 0.25);

        Assert.Equal("Timeout", Assert.Single(game.Analytics.Named("tournament_goal_score_error"))["server_error"]);
        Assert.Equal(5, tournament.Points);
    }

    /// <summary>
    /// Covers an empty object, null, a wrong type, a score that is text and a null row in the list.
    /// Such a reply must be dropped whole: the old leaderboard object stays, and the second score
    /// adds neither points nor a cleared goal.
    /// </summary>
    [Theory]
    [InlineData("{}")]
    [InlineData("null")]
    [InlineData("\"soon\"")]
    [InlineData("""{ "playerRank": 1, "playerScore": "many" }""")]
    [InlineData("""{ "playerRank": 1, "playerScore": 9, "top": [null] }""")]
    public void AMalformedLeaderboardChangesNothing(string leaderboard)
    {
        TournamentEventState tournament = game.EnterTournament();
        Score(5);
        TournamentLeaderboardState? before = tournament.Leaderboard;

        game.Answer(ScorePath, $$"""{ "data": { "leaderboard": {{leaderboard}} } }""");
        Score(1);

        Assert.Same(before, tournament.Leaderboard);
        Assert.Equal((5, 1), (tournament.Points, tournament.TotalGoalsCleared));
    }

    [Fact]
    public void AGroupWhoseIdWouldLengthenEverySaveIsNotJoined()
    {
        game.AwaitTournament();
        game.State.Unlocked("2");
        // The id has 10,000 digits. The tournament's entry still exists afterwards, but it must
        // not count as joined.
        game.Answer("autoJoin", $$"""{ "data": { "groupId": "{{new string('9', 10_000)}}" } }""");

        game.Run(15, frame: 0.25);

        Assert.False(Assert.Single(Tournaments.AllTournamentsWithState).HasJoinedTournament);
    }

    [Fact]
    public void AnEndlessLeaderboardHardlyLengthensTheSave()
    {
        game.EnterTournament();
        // The reply carries this list twice, 20,000 rows in all. Its score of 9 is accepted, while
        // the save may grow by no more than 100,000, or five per row.
        string rows = string.Join(',', Enumerable.Repeat("{}", 10_000));
        game.Answer(ScorePath, $$"""
            { "data": { "leaderboard": { "playerRank": 2, "playerScore": 9, "top": [{{rows}}], "surrounding": [{{rows}}] } } }
            """);
        int before = GameStateSaveManager.Instance.Save()!.Length;

        Score(1);

        Assert.Equal(9, Tournaments.ActiveTournamentState!.Points);
        Assert.InRange(GameStateSaveManager.Instance.Save()!.Length - before, 1, 100_000);
    }

    [Fact]
    public void NamesFromTheBackendAreShownAsPlainText()
    {
        // Marks the name prompt as seen so that it does not come up in place of the tournament
        // screen.
        game.EnterTournament().HasSeenNamePopup = true;
        game.Answer(ScorePath, """
            { "data": { "leaderboard": { "playerRank": 2, "playerScore": 1, "top": [{ "name": "<size=99>Al", "rank": 1 }] } } }
            """);
        Popups.Create<PopupTournament>();

        Score(1);

        // The opening bracket is swapped for a look-alike character, so the text cannot act as a
        // size tag.
        Assert.Contains("‹size=99>Al", PopupController.Visible<PopupTournament>()!.Owner.Texts());
    }

    [Fact]
    public void ABanEndsTheTournamentUntilALinkLiftsIt()
    {
        game.EnterTournament();
        game.Services.Tournaments.Fault = TournamentFault.Ban;
        Score(5);
        // The backend works again from here on, so after the restart only the ban the game has
        // saved keeps the player out. Because the game was killed, that ban must have been saved
        // at once.
        game.Services.Tournaments.Fault = TournamentFault.None;
        game.Restart(killed: true).FinishBoot();
        game.Run(15, frame: 0.25);
        Assert.True(game.State.IsTournamentBanned);
        Assert.Empty(game.State.AllTournamentState);

        new TournamentBanLinkAction().Process("", new Dictionary<string, string> { ["assign"] = "0" }, "");

        game.RunUntil(() => Tournaments.IsPlayerInActiveTournament, atMostSeconds: 15);
    }

    [Theory]
    [InlineData(61)]
    [InlineData(365)]
    public void HoweverLongThePlayerWasAwayTheFinalRankPaysTheCrateOfTheFurthestTownOnce(int days)
    {
        game.EnterTournament().HasSeenNamePopup = true;
        game.State.Unlocked("3");
        // Enough for first place at this moment. The rank paid in the end lies between 11 and 25,
        // since rivals go on scoring until the close.
        Score(6000);
        Assert.Equal(1, game.State.ActiveTournamentState!.PlayerRank);
        game.Restart(TimeSpan.FromDays(days)).FinishBoot().Run(1);
        game.Restart().FinishBoot();
        game.Run(15, frame: 0.25);
        Popups.RemoveAll();
        TournamentEventState ended = Assert.Single(Tournaments.AllTournamentsWithState);
        int gems = game.State.Gems;

        // Until the backend has sent the final rank, having been first early on is worth nothing.
        foreach (TournamentFault fault in (TournamentFault[])[TournamentFault.Refuse, TournamentFault.None])
        {
            // Runs before each attempt, so on the second pass it proves that the refused claim
            // paid nothing.
            Assert.Equal(gems, game.State.Gems);
            game.Services.Tournaments.Fault = fault;
            game.World.Tap("Tournament");
            game.Run(0.5);
            game.World.Tap("tournament-claim");
            PopupController.Visible<PopupTournament>()?.Hide();
            game.Run(0.5);
        }

        // A further claim after the successful one. The gems must still be up by 20 only.
        Tournaments.CollectRewardsForTournament(ended);

        Assert.InRange(ended.PlayerRank, 11, 25);
        Assert.Equal(gems + 20, game.State.Gems);
        Assert.Contains("Your prize", PopupController.Visible<PopupCrateOpen>()!.Owner.Texts());
        Assert.Null(Tournaments.TournamentWithUncollectedRewards);
    }

    [Fact]
    public void TheFirstScoreIsWorthItsPrizeEvenIfTheGameCrashesRightAfterIt()
    {
        TournamentEventState tournament = game.EnterTournament();
        game.Run(31, frame: 0.25);
        // The kill leaves no chance to save on exit, so the score must already be on disk for the
        // prize to be waiting after the end.
        Score(5);

        game.Restart(TimeSpan.FromSeconds(tournament.TimeRemaining + 60), killed: true).FinishBoot();

        Assert.NotNull(Tournaments.TournamentWithUncollectedRewards);
    }

    [Fact]
    public void TheLastRankIsPaidOnceTheBackendHasForgottenTheGroup()
    {
        game.EnterTournament().HasSeenNamePopup = true;
        Score(6000);
        // Removes the backend's record of the group, so no final rank can be fetched. The prize
        // then rests on the last rank the game knew.
        Directory.Delete(DataFolder.Current.FileNamed("services/backend/tournaments"), recursive: true);
        game.Restart(TimeSpan.FromDays(365)).FinishBoot().Run(1);

        game.World.Tap("Tournament");
        game.Run(1);
        game.World.Tap("tournament-claim");
        game.Run(1);

        Assert.Contains("Your prize", PopupController.Visible<PopupCrateOpen>()!.Owner.Texts());
        Assert.Null(Tournaments.TournamentWithUncollectedRewards);
    }

    [Fact]
    public void AScoreSurvivesAStartWithThePackagedTables()
    {
        game.EnterTournament();
        Score(6000);
        // Without stored tables, and with the download answered by an error, the game starts on
        // the tables it ships with. The tournament must be neither dropped nor offered for
        // collection then, and its 6000 points are back once the real tables load.
        game.Preferences.Delete("ConfigData");
        game.Answer("Config.json", "", HttpStatusCode.ServiceUnavailable);

        game.Restart().FinishBoot().Run(1);

        Assert.Null(Tournaments.TournamentWithUncollectedRewards);
        game.Intercept = null;
        game.Restart().FinishBoot().Run(1);
        Assert.Equal(6000, Tournaments.ActiveTournamentState?.Points);
    }

    [Fact]
    public void ATournamentWithoutAScoreLeavesNothingToCollect()
    {
        // Taken before the restart, because the entry should be gone afterwards.
        string key = game.EnterTournament().Key;

        game.Restart(TimeSpan.FromHours(50)).FinishBoot();
        game.Run(1);

        Assert.DoesNotContain(key, game.State.AllTournamentState.Keys);
        Assert.False(GoalTournamentActiveHUD.Required.IsVisible);
    }

    [Fact]
    public void WhoWatchesTheEndWithoutAScoreIsOfferedNothing()
    {
        TournamentEventState tournament = game.EnterTournament();
        tournament.HasSeenNamePopup = true;
        game.StayAway(TimeSpan.FromSeconds(tournament.TimeRemaining - 5));
        Popups.RemoveAll();
        PopupTournament screen = Popups.Create<PopupTournament>();

        // Eight seconds in steps of 0.1 cross the end, which is 5 seconds away. Checking at each
        // step catches a Claim button that flashes up only briefly, and at the end the screen must
        // have closed by itself.
        for (int i = 0; i < 80; i++)
        {
            Assert.DoesNotContain("Claim", screen.Owner.Texts());
            game.Run(0.1);
        }

        Assert.False(screen.IsVisible);
    }

    /// <summary>
    /// Neither opening the screen just after entry nor refreshing it 35 seconds later sends a
    /// request. Opening it anew at that age sends exactly one.
    /// </summary>
    [Fact]
    public void TheScreenAsksForTheLeaderboardOnlyWhenItsOwnIsStale()
    {
        game.EnterTournament().HasSeenNamePopup = true;
        int requests = 0;
        game.Intercept = request =>
        {
            requests += $"{request.RequestUri}".Contains("tournament/leaderboard") ? 1 : 0;
            return null;
        };

        Popups.Create<PopupTournament>();
        game.Run(35, frame: 0.25);
        PopupController.Visible<PopupTournament>()!.Refresh();
        Assert.Equal(0, requests);
        Assert.Contains(game.State.PlayerName!, PopupController.Visible<PopupTournament>()!.Owner.Texts());
        Popups.Create<PopupTournament>();
        game.Run(1);

        Assert.Equal(1, requests);
    }

    /// <summary>
    /// With scores at 1 the loop does not run, so nothing can be lost and the total is 5. With 3 it
    /// earns two points, the damage costs the latest, and 1 + 5 gives 6.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(3, 2)]
    public void ADamagedEntryLosesAtMostTheLastScore(int scores, int kept)
    {
        TournamentEventState tournament = game.EnterTournament();
        for (int score = 1; score < scores; score++)
            Score(1);
        string file = Directory.GetFiles(DataFolder.Current.FileNamed("services/backend/tournaments/")).Min()!;
        // Cuts the entry to its first 20 characters, as if writing had been interrupted.
        File.WriteAllText(file, File.ReadAllText(file)[..20]);

        Score(5);

        Assert.Equal(5 + Math.Max(0, kept - 1), tournament.Points);
    }

    [Fact]
    public void RivalsOnlyEverGainAndStopAtTheEnd()
    {
        TournamentEventState tournament = game.EnterTournament();
        Score(1);
        List<int> best = [];
        for (int look = 0; look < 10; look++)
        {
            game.StayAway(TimeSpan.FromHours(6));
            // Asks the backend directly, so the answers do not depend on when the screen or the
            // manager would refresh.
            ApiRequest request = tournament.CreateRequest("/players/tournament/leaderboard");
            request.callback = response => best.Add(TournamentLeaderboardState.FromApiResponse(response)!.TopRows[0].Score);
            request.Send();
            game.Run(0.3);
        }

        // Looks are 6 hours apart. The best score never falls and more than doubles by the eighth
        // look, at about 48 hours; it is the same at 60, when the tournament is over.
        Assert.Equal(best.Order(), best);
        Assert.True(best[0] < best[7] / 2);
        Assert.Equal(best[7], best[9]);
    }

    [Fact]
    public void WaitingGoalsAndATickingTournamentLeaveNoGarbage()
    {
        game.EnterTournament();
        game.GiveGoal("find-strain");
        // Keeps a periodic save from allocating during the measured steps.
        GameStateSaveManager.Instance.Enabled = false;
        game.Run(45, frame: 0.1);
        var picture = new DrawList();
        // A warm-up whose result is ignored, so that buffers and caches filled on first use do not
        // count in the measurement below.
        Garbage.Of(() => game.World.Step(TestGame.Frame, picture), times: 1000);

        Assert.Equal(0, Garbage.Of(() => game.World.Step(TestGame.Frame, picture), times: 660));
    }

    /// <summary>Every tournament pays one crown for a level of a table.</summary>
    private void Score(int crowns)
    {
        // Raises the counter directly instead of buying levels, so no cash or table is needed.
        game.State.CurrentCountryState.TotalTablesUpgraded += crowns;
        // Long enough for the score to be sent and answered, as callers read the points right
        // afterwards.
        game.Run(0.3);
    }
}
