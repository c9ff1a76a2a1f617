/*
 * Follows rewarded videos from the request to the reward: profit boosts, paid time, late or failed
 * videos, and the other things a video can buy. Tests start one either through a button of the
 * game, whose reward then shows in the game state, or through Ask, which collects the raw answers.
 * WatchVideo plays it to the end, while Run with a video open lets only part of it pass. Restarts,
 * absences and closed screens are put between these steps to show that a reward is neither lost
 * nor given twice.
 */
using Greenstack.Services;

namespace Greenstack.Tests;

public sealed class VideoTests : SpendingTest
{
    /// <summary>
    /// Receives one entry for each answer to Ask, so its length also reveals a request that was
    /// answered twice.
    /// </summary>
    private readonly List<bool> answers = [];

    private static AdManager Ads => AdManager.Instance;

    private static double BoostLeft => GlobalAdBoostManager.Instance.LocationBoostTimeRemaining("1");

    [Fact]
    public void AFinishedVideoBoostsTheCountryAndSurvivesAKill()
    {
        // Shop 2 lies in the same country as shop 1 and shop 3 does not, hence the expected
        // multipliers 2, 2 and 1 after the restart.
        Game.State.Unlocked("2");
        Game.State.Unlocked("3");
        PlantTables(1);
        double plainRate = GameStateQuery.Instance.ProfitPerSecond;

        Tap("Boost");
        Tap("label-watch");
        Game.WatchVideo();

        Assert.Equal(2 * plainRate, GameStateQuery.Instance.ProfitPerSecond, tolerance: 1);
        Assert.Equal(AdPlacements.DoubleProfit, Assert.Single(Game.Analytics.Named("ad_view"))["source"]);
        // A killed game gets no chance to save on the way out, so the boost and the view count
        // must have been stored when the reward was given.
        Game.Restart(killed: true).FinishBoot();
        Assert.Equal([2f, 2f, 1f], ((string[])["1", "2", "3"]).Select(GlobalAdBoostManager.Instance.ActiveProfitMultiplier));
        Assert.Equal(1, Game.State.TotalAdsViewed);
    }

    [Fact]
    public void EverySecondOfAVideoIsPaidOnceAlsoAfterTheNextSync()
    {
        Defaults.DispensaryCustomerRate = 0.5f;
        GrowLocationState other = Game.OpenShop("2");
        // An absence of no length settles the other shop's income, so that the cash and the clock
        // read next belong to the same moment.
        Game.StayAway(TimeSpan.Zero);
        double before = other.UncollectedCash;
        double start = FrameTime.RealNow;

        Ask();
        Game.Run(5, frame: 0.25);
        // While the video is open the game stands still and pays nothing; the time is made up for
        // afterwards.
        Assert.Equal((before, 0f), (other.UncollectedCash, FrameTime.Scale));
        Game.WatchVideo();
        Game.StayAway(TimeSpan.Zero);

        // Cash divided by the rate gives the seconds that were paid. They must match the real time
        // passed, so a second sync that paid the video again would roughly double them.
        Assert.Equal(FrameTime.RealNow - start, (other.UncollectedCash - before) / other.Rate(), tolerance: 1.1);
        Assert.Equal((1f, AppBackgroundReason.Unknown), (FrameTime.Scale, GameStateManager.LostFocusReason));
    }

    [Fact]
    public void TheTimeOfAVideoIsNotCountedAgainByTheNextStart()
    {
        Defaults.DispensaryCustomerRate = 0.5f;
        GrowLocationState other = Game.OpenShop("2");
        GlobalAdBoostManager.Instance.ExtendLocationBoost("1", 1000);
        // This save predates the video. If the next start still reckoned from it, the 200 seconds
        // would be paid and taken off the boost a second time.
        GameStateSaveManager.Instance.SaveRespectively(doLocalSave: true, doCloudSave: false);
        Ask();
        Game.Run(200, frame: 0.25);
        Game.World.Tap("label-done");
        Game.Run(1);
        (double boost, double seconds) = (BoostLeft, other.UncollectedCash / other.Rate());

        Game.Restart(killed: true).FinishBoot();

        other = Game.State.FindOrCreateLocationState("2");
        Assert.Equal(boost, BoostLeft, tolerance: 5);
        Assert.Equal(seconds, other.UncollectedCash / other.Rate(), tolerance: 5);
    }

    [Fact]
    public void AnAbsenceDuringAVideoDoesNotUseUpItsBoost()
    {
        // Holds back the answer of the time server until the video has ended, so that the long
        // absence becomes known only after the boost was given.
        TaskCompletionSource<HttpResponseMessage> time = new();
        Game.Intercept = request => $"{request.RequestUri}".Contains("session/time") ? time.Task : null;
        Tap("Boost");
        Tap("label-watch");
        Game.StayAway(TimeSpan.FromHours(8));

        Game.WatchVideo();
        // The answer is eight hours ahead of the game's clock. A boost counted from before the
        // jump would lose those hours, and so it must still have its full length.
        TestGame.Deliver(time, $$"""{ "data": {}, "time": {{TimeManager.Time + (8 * 3600)}} }""");
        Game.Run(1);

        Assert.Equal(Defaults.AdViewMultiplierBoostTimePerAd, BoostLeft, tolerance: 5);
    }

    /// <summary>
    /// The reward normally precedes the close. After an early close the game waits five seconds for
    /// it, so 3 is in time and 5.5 is too late.
    /// </summary>
    [Theory]
    [InlineData(3, true)]
    [InlineData(5.5, false)]
    public void ARewardThatComesAfterTheCloseCountsOnlyWithinFiveSeconds(double delay, bool counts)
    {
        int viewEvents = 0;
        GameEvents.OnAdViewed.Add(_ => viewEvents++, Ads);
        Ask();
        Game.World.Notice(Popups.TopPopup);
        Game.World.PressKey(Key.Escape);

        Game.Run(delay, frame: 0.1);
        Ads.RewardedVideoAdRewardedEvent(null);
        // Runs well past the five seconds, so that a second answer from the expired wait would
        // show up in the list.
        Game.Run(6, frame: 0.1);

        Assert.Equal([counts], answers);
        // The view event is raised once in both cases, but the total grows only when the reward
        // counts.
        Assert.Equal((counts ? 1 : 0, 1), (Game.State.TotalAdsViewed, viewEvents));
        Assert.False(SoundPlayer.Current.IsMusicPaused);
    }

    [Fact]
    public void TheWaitAfterABrokenOffVideoDoesNotEndTheNextOne()
    {
        Ask();
        Game.World.Notice(Popups.TopPopup);
        Game.World.PressKey(Key.Escape);
        Game.Run(1);

        // Asks again one second into the wait for the first video, whose five seconds therefore
        // run out during or after the second.
        Ask();
        Game.WatchVideo();
        // Takes the clock past the end of the first wait; if that still acted, it would add
        // another false after the true.
        Game.Run(6, frame: 0.25);

        Assert.Equal([false, true], answers);
    }

    [Fact]
    public void AVideoThatFailsSaysSoAndLeavesTheGameRunning()
    {
        Game.Services.Ads.Fails = true;
        Tap("Boost");
        Tap("label-watch");

        Assert.Equal(LocalizationController.Format("there-was-problem-ad"), Message);
        Assert.Single(Game.Analytics.Named("ad_view_failed"));
        // A failure must undo what showing a video sets up, or the game would stay frozen with its
        // ticks suspended.
        Assert.Equal((0, 1f, false), (BoostLeft, FrameTime.Scale, TimeManager.Instance.IsTickSuspended));
        Assert.False(((WatchButton)Game.World.FindWidget("label-watch")).IsWaiting);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AVideoThatComesLateStartsOnlyIfItsScreenIsStillOpen(bool closesScreen)
    {
        Game.Services.Ads.HasNoVideo = true;
        Tap("Boost");
        Tap("label-watch");
        if (closesScreen)
            Game.World.PressKey(Key.Escape);
        Game.Run(1);

        // The video becomes available here, and the check follows without another frame, so the
        // waiting request has to react to the change itself.
        Game.Services.Ads.HasNoVideo = false;

        Assert.Equal(!closesScreen, Popups.IsVisible(nameof(PopupTestVideo)));
    }

    [Fact]
    public void AVideoPaysAlthoughItsScreenIsGone()
    {
        Tap("Boost");
        Tap("label-watch");
        // Removes the screen that asked, so the reward can't depend on that popup still being
        // there.
        Popups.Hide(nameof(PopupBoostDetails));

        Game.WatchVideo();

        Assert.Equal(Defaults.AdViewMultiplierBoostTimePerAd, BoostLeft, tolerance: 1);
    }

    /// <summary>
    /// One second short of the full length earns nothing and one second past it does, although the
    /// video was not closed in either case before the game quit.
    /// </summary>
    [Theory]
    [InlineData(TestAdNetwork.VideoSeconds - 1, false)]
    [InlineData(TestAdNetwork.VideoSeconds + 1, true)]
    public void QuittingDuringAVideoKeepsTheRewardOnlyIfItWasEarned(double watched, bool isBoosted)
    {
        Tap("Boost");
        Tap("label-watch");
        Game.Run(watched, frame: 0.25);

        Game.Restart().FinishBoot();

        Assert.Equal(isBoosted, BoostLeft > 0);
    }

    [Fact]
    public void ABoostGoesToTheCountryForWhichItsVideoWasWatched()
    {
        Game.State.Unlocked("3");
        Tap("Boost");
        Tap("label-watch");
        // Keeping the popups leaves the video open while the current country changes under it.
        TravelManager.Instance.finishTravelTo("3", hideAllPopups: false);
        Game.WatchVideo();

        GlobalAdBoostManager boosts = GlobalAdBoostManager.Instance;
        Assert.Equal((true, false), (boosts.LocationBoostTimeRemaining("1") > 0, boosts.LocationBoostTimeRemaining("3") > 0));
        Assert.Equal("Your shops in Solmere are boosted!", Message);
    }

    /// <summary>
    /// The room is the distance to the longest boost allowed. 3601 seconds are just enough and 3600
    /// are not, and with 9 gems the price of 10 can't be paid, so time and gems stay as they were.
    /// </summary>
    [Theory]
    [InlineData(3601, 10, true)]
    [InlineData(3600, 10, false)]
    [InlineData(3601, 9, false)]
    public void GemsExtendTheBoostOnlyWhileMoreThanAnHourOfRoomIsLeft(double room, int gems, bool extends)
    {
        Defaults.GemCostProfitBoost = 10;
        Cheats.SetGems(gems);
        double left = Defaults.AdViewMultiplierBoostMaxTime - room;
        GlobalAdBoostManager.Instance.ExtendLocationBoost("1", left);

        AdBoostOffer.BuyBoostPressed();

        // An accepted purchase adds the whole time of one video to what was left; a refused one
        // still shows a message.
        Assert.Equal(extends ? (left + Defaults.AdViewMultiplierBoostTimePerAd, 0) : (left, gems), (BoostLeft, Game.State.Gems));
        Assert.NotNull(Message);
    }

    [Fact]
    public void TheOfferNamesTheOtherShopIfTheBoostHereIsFull()
    {
        Game.State.Unlocked("2");
        GlobalAdBoostManager boosts = GlobalAdBoostManager.Instance;
        boosts.ExtendLocationBoost("1", Defaults.AdViewMultiplierBoostMaxTime);
        Tap("Boost");
        Assert.Contains("Full here! Your other shop in Solmere gets 2 hours.", Popups.Owner.Texts());
        Assert.Equal("ui/btn-blue", OfferLook());

        // Once both shops of the country are full there is nothing left to offer, so the text goes
        // and the open popup turns its button grey in the next frame.
        boosts.ExtendLocationBoost("2", Defaults.AdViewMultiplierBoostMaxTime);
        Game.Step();

        Assert.DoesNotContain(Popups.Owner.Texts(), text => text.Contains("2 hours."));
        Assert.Equal("ui/btn-grey", OfferLook());

        string? OfferLook() => ((ColorButton)Game.World.FindWidget("label-watch")).Sprite?.Name;
    }

    [Fact]
    public void TheDailyCountOfVideosStartsAnewAfterTwentyFourHours()
    {
        Game.Run(31, frame: 0.25);
        Ask();
        Game.WatchVideo();
        Game.Run(31, frame: 0.25);
        Assert.Equal(1, Game.State.TotalAdsViewedLast24);

        Game.StayAway(TimeSpan.FromDays(1));
        Game.Run(31, frame: 0.25);

        // The lifetime count keeps the video, and only the count for the last day drops back to 0.
        Assert.Equal((1, 0), (Game.State.TotalAdsViewed, Game.State.TotalAdsViewedLast24));
    }

    [Fact]
    public void AVideoTakesHalfAnHourOffTheBuildingOfARoomButIsNotOfferedForItsLastSeconds()
    {
        PlantTables(1, 1, 1, 1, 1);
        TimerManager.Instance.SetTimeLeft(Home.ExpansionTimerKey, 5000);
        Game.Step();

        WatchButton video = Roof.Owner.FindBelow<WatchButton>(includeInactive: true)!;
        Press(video);
        Game.WatchVideo();

        // The timer goes on running during the video, so its length comes off in addition to the
        // time granted.
        Assert.Equal(5000 - GrowLocationState.ExpansionSecondsPerVideo - TestAdNetwork.VideoSeconds, Roof.TimeLeft, tolerance: 2);

        // With no more time left than a video lasts, the room would be finished before the reward
        // came, so the button is hidden.
        TimerManager.Instance.SetTimeLeft(Home.ExpansionTimerKey, TestAdNetwork.VideoSeconds);
        Game.Step();
        Assert.False(video.IsActiveInScene);
    }

    [Fact]
    public void AVideoSortsTheTablesDuringTheCooldownWithoutRestartingIt()
    {
        Home.Plant(1, "frost");
        // The emerald at level 50 starts on table 2 and the frost on table 1, so finding frost on
        // table 2 proves that the sort swapped them.
        Home.Plant(2, "emerald", level: 50);
        Arrive();
        TimerManager.Instance.SetTimeLeft(TimerIds.AUTO_REPLANT_AD_COOLDOWN, 1000);
        // Shows that the free sort is really blocked by the cooldown, so the later change can only
        // come from the video.
        Assert.False(Home.GrowRoom.TrySort(isPaid: false));
        Popups.Create<PopupAutoSort>();

        Tap("Sort for a video");
        Game.WatchVideo();

        Assert.Equal("frost", Home.FindOrCreatePlot(2).StrainKey);
        // The timer has merely run on from 1000 by the length of the video.
        Assert.InRange(TimerManager.Instance.GetTimeLeft(TimerIds.AUTO_REPLANT_AD_COOLDOWN), 900, 1000);
    }

    [Fact]
    public void ARunningBoostAndAWaitingHostLeaveNoGarbage()
    {
        GlobalAdBoostManager.Instance.ExtendLocationBoost("1", 1000);
        AdOfferManager.Instance.PickNextAdOffer();
        // Gives the boost and the offer time to settle, so that one-off work at their start isn't
        // measured as garbage of the ordinary frames.
        Game.Run(8);

        Assert.Equal(0, Garbage.Of(() => Game.Step(), times: 130));
    }

    private void Ask() => Ads.ShowRewardedVideo(AdPlacements.GoalReplace, answers.Add);
}
