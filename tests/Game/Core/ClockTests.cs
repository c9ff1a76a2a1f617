/*
 * Tests that the clock follows the server and that the economy is given each second once, through
 * long frames, absences, ads and syncs that overlap. The fixture boots a game and sets one timer
 * to zero, and SecondsPaid reads from it how much time the economy got since then. An absence is
 * made by pausing, moving the backend's clock and resuming, either by hand or with StayAway, and
 * the resume starts a sync. The ranges leave room for the frames that run while replies are on
 * their way.
 */
using System.Text.Json.Nodes;

namespace Greenstack.Tests;

public sealed class ClockTests : IDisposable
{
    private const string Timer = "test";

    private readonly TestGame game = TestGame.Boot();

    public ClockTests() => Timers.SetTimeLeft(Timer, 0);

    private static TimerManager Timers => TimerManager.Instance;

    /// <summary>A finished timer keeps falling, so it adds up every second that the economy was given.</summary>
    private static double SecondsPaid => -Timers.GetTimeLeft(Timer);

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A frame of 4.9 seconds counts in full. One of 5.1 counts for nothing here, and neither does
    /// a second under an ad.
    /// </summary>
    [Theory]
    [InlineData(4.9, false, 4.9)]
    [InlineData(5.1, false, 0)]
    [InlineData(1, true, 0)]
    public void AFrameMovesClockAndEconomyAlikeUnlessItIsTooLongOrCoveredByAnAd(double frame, bool isSuspended, double expected)
    {
        double before = TimeManager.TimeFractional;
        TimeManager.Instance.IsTickSuspended = isSuspended;
        game.Step(frame);

        Assert.Equal(expected, TimeManager.TimeFractional - before, tolerance: 1e-5);
        Assert.Equal(expected, SecondsPaid, tolerance: 1e-5);
    }

    [Fact]
    public void AnAbsenceIsPaidOnceEvenWhenTwoSyncsOverlap()
    {
        game.Services.Backend.Clock.Offset = TimeSpan.FromHours(1);
        // No frame runs between the two resumes, so the second comes before the first sync can be
        // answered. Paying for both would give 7200 seconds.
        for (int i = 0; i < 2; i++)
        {
            game.World.SetPaused(true);
            game.World.SetPaused(false);
        }

        game.RunUntil(() => !TimeManager.IsSyncing);

        Assert.InRange(SecondsPaid, 3600, 3601);
        Assert.Equal(game.Services.Backend.Now, TimeManager.TimeFractional, tolerance: 0.2);
    }

    [Fact]
    public void ALateReplyFromBeforeAnAbsenceDoesNotSetTheClockBack()
    {
        var late = new TaskCompletionSource<HttpResponseMessage>();
        // This reply carries a time from before the hour's absence. It is held back until the sync
        // after the absence has been answered.
        string lateReply = $$"""{"data":{},"time":{{TimeManager.Time + 1}}}""";
        game.Intercept = _ => late.Task;
        game.World.SetPaused(true);
        game.World.SetPaused(false);
        game.Intercept = null;

        game.World.SetPaused(true);
        game.Services.Backend.Clock.Offset = TimeSpan.FromHours(1);
        game.World.SetPaused(false);
        game.Run(0.5);
        TestGame.Deliver(late, lateReply);
        game.Run(0.5);
        // One more sync shows the damage if there is any: had the late reply set the clock back,
        // this would pay the hour again.
        game.StayAway(TimeSpan.Zero);

        Assert.InRange(SecondsPaid, 3600, 3603);
    }

    /// <summary>
    /// The absences lie on both sides of the five seconds at which a frame is too long. The flag
    /// decides whether the server read its clock when the request was sent or when the reply left,
    /// some seconds of video later.
    /// </summary>
    [Theory]
    [InlineData(3600, true)]
    [InlineData(3600, false)]
    [InlineData(5, true)]
    [InlineData(5, false)]
    public void AVideoWatchedDuringASlowSyncIsPaidOnce(int absence, bool isReadAtOnce)
    {
        double start = game.Services.Backend.Now;
        var late = new TaskCompletionSource<HttpResponseMessage>();
        game.Intercept = request => $"{request.RequestUri}".Contains("session/time") ? late.Task : null;
        game.World.SetPaused(true);
        game.Services.Backend.Clock.Offset = TimeSpan.FromSeconds(absence);
        game.World.SetPaused(false);
        double sent = game.Services.Backend.Now;
        AdManager.Instance.ShowRewardedVideo(AdPlacements.DoubleProfit, _ => { });
        game.Run(2);
        game.WatchVideo();
        game.Intercept = null;

        TestGame.Deliver(late, $$"""{"data":{},"time":{{(isReadAtOnce ? sent : game.Services.Backend.Now)}}}""");
        game.Run(0.5);
        game.StayAway(TimeSpan.Zero);

        // Whatever the order of reply and video, the sum paid has to equal the time that passed on
        // the server.
        Assert.Equal(game.Services.Backend.Now - start, SecondsPaid, tolerance: 0.5);
        Assert.Equal(game.Services.Backend.Now, TimeManager.TimeFractional, tolerance: 0.2);
    }

    [Fact]
    public void TheTimeOfAFrameThatWasTooLongComesBackThroughOneSync()
    {
        game.Step(3600);
        game.Run(1);
        // The 3600 seconds come from the sync and at least one more from the second of play.
        Assert.InRange(SecondsPaid, 3601, 3602);

        game.StayAway(TimeSpan.Zero);
        Assert.InRange(SecondsPaid, 3601, 3602);
    }

    [Fact]
    public void AnAbsenceInMidBootIsPaidWhenThePlaySceneIsThere()
    {
        game.Restart().RunUntil(() => TimeManager.ServerTimeSetThisSession);
        game.StayAway(TimeSpan.FromHours(1));
        game.FinishBoot().Run(1);

        Assert.InRange(SecondsPaid, 3600, 3605);
    }

    [Fact]
    public void AResumeUnderAnAdSyncsOnlyAfterIt()
    {
        TimeManager.Instance.IsTickSuspended = true;
        // These ten seconds are suspended, so they are owed along with the hour. With the second
        // of play after the ad that makes 3600 + 10 + 1 = 3611.
        game.Run(10, frame: 1);
        game.StayAway(TimeSpan.FromHours(1));
        Assert.Equal(0, SecondsPaid);

        TimeManager.Instance.IsTickSuspended = false;
        game.Run(1);
        Assert.InRange(SecondsPaid, 3611, 3612);
    }

    [Fact]
    public void AnAbsenceBetweenTwoRunsIsPaidOnce()
    {
        game.Run(2);
        game.Restart(TimeSpan.FromDays(2)).FinishBoot();
        // The second restart follows at once. If the first hadn't recorded the two days as paid,
        // they would be added again here.
        game.Restart().FinishBoot();

        Assert.InRange(SecondsPaid - (2 * 86400), 2, 6);
    }

    [Fact]
    public void AServerThatIsBehindSetsTheClockBackAndPaysNothing()
    {
        long before = TimeManager.Time;
        game.Services.Backend.Clock.Offset = TimeSpan.FromHours(-1);
        game.StayAway(TimeSpan.Zero);

        Assert.InRange(before - TimeManager.Time, 3599, 3601);
        Assert.InRange(SecondsPaid, 0, 0.5);
        // The clock goes back, but the highest time seen stays, so it can still tell that this
        // time has been before.
        Assert.True(game.State.HighestClientTs >= before);
    }

    [Fact]
    public void AFailedSyncOnResumeBlocksPlayAndIsNotRepeatedBehindItsScreen()
    {
        game.Settings.Offline = true;
        game.StayAway(TimeSpan.FromHours(1));
        Assert.True(PopupController.Required.IsVisible(nameof(PopupMustBeOnline)));

        game.Settings.Offline = false;
        // The network is back, yet a resume behind the popup must not start a sync, so the hour is
        // still unpaid.
        game.StayAway(TimeSpan.FromHours(1));
        Assert.InRange(SecondsPaid, 0, 1);
    }

    [Fact]
    public void FinishedTimersStayAndNeverCountAsNext()
    {
        Timers.CountdownTimers.Clear();
        Timers.SetTimeLeft("short", 5);
        Timers.SetTimeLeft("long", 17.5);
        // This brings short to exactly 0, which counts as finished, and leaves long with 12.5.
        Timers.AdvanceTimers(5);
        Assert.True(Timers.HasFinished("short", defaultValue: false));
        Assert.Equal(12.5, Timers.TimeUntilNextTimerFinishes);

        // Now long stands at -0.5 and short at -13. With no timer running, the next finish is
        // given as -1.
        Timers.AdvanceTimers(13);
        Assert.Equal(-13, Timers.GetTimeLeft("short"));
        Assert.Equal(-1, Timers.TimeUntilNextTimerFinishes);
    }

    /// <summary>
    /// The price runs in a straight line through its band and is rounded up. For 1830 seconds that
    /// is 1 + 29 * 1770 / 3540 = 15.5, so 16. Past the last band its line goes on: 7140 seconds
    /// give 1 + 29 * 2 = 59. A negative time costs the minimum of 1.
    /// </summary>
    [Theory]
    [InlineData(-5, 1)]
    [InlineData(60, 1)]
    [InlineData(61, 2)]
    [InlineData(1830, 16)]
    [InlineData(7140, 59)]
    public void TheGemPriceOfASkipRisesWithinItsTimeBand(double seconds, int gems)
    {
        const string Bands = """
            [{ "Key": "1", "MinSeconds": 0, "MaxSeconds": 60, "MinGemTarget": 1, "MaxGemTarget": 1 },
             { "Key": "2", "MinSeconds": 60, "MaxSeconds": 3600, "MinGemTarget": 1, "MaxGemTarget": 30 }]
            """;
        game.PublishDesign(design => design["TimeSkipCosts"] = JsonNode.Parse(Bands));
        game.Restart().FinishBoot();

        Assert.Equal(gems, Timers.GemCostToSkip(seconds));
    }
}
