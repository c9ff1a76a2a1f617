/*
 * Plays the tutorial from its first step with a Pupil, which acts for the player, and checks that
 * the walk reaches its end under many disturbances. A test calls pupil.Arrive first, and again
 * after a restart of the game, and then moves on with PlayUntil, which takes a condition and,
 * where the way is long, a larger limit of deeds. The hooks Look and Mischief let a test observe
 * or disturb the game while the pupil plays. Walks that go to the end finish mostly with
 * AssertNothingIsLocked, which checks that the tutorial has given back what it held.
 */
namespace Greenstack.Tests;

public sealed class TutorialWalkTests : IDisposable
{
    /// <summary>
    /// The steps are numbered 0 to 19, so a step number of 20 means that the last one is done. The
    /// loops below run over the same range and must grow with it.
    /// </summary>
    private const int StepCount = 20;

    private readonly TestGame game = new(new AppSettings());
    private readonly Pupil pupil;

    /// <summary>
    /// The pupil needs the game, and a field initializer cannot refer to another instance field, so
    /// it is made here, after the game.
    /// </summary>
    public TutorialWalkTests() => pupil = new Pupil(game);

    private static TutorialStage Stage => TutorialStage.Required;

    private int Step => game.State.TutorialStepNumber;

    public void Dispose() => game.Dispose();

    [Fact]
    public void ANewPlayerIsLedThroughEveryStepByTapsAlone()
    {
        HashSet<string> heard = [];
        pupil.Arrive();
        // The clock is read after Arrive, so the limit of 20 seconds to 5 minutes covers only the
        // lessons up to UpgradeItem and not the boot.
        double start = FrameTime.RealNow;
        pupil.Look = () => Listen(heard);

        pupil.PlayUntil(() => Step > (int)BaseGameTutorialStepId.UpgradeItem);
        Assert.InRange(FrameTime.RealNow - start, 20, 5 * 60);
        Assert.InRange(pupil.LongestWait, 0, 20);
        Assert.Equal(1, game.State.CurrentCountryState.TotalTablesPurchased);
        pupil.PlayUntil(() => Stage.ShownLine is { TextID: "tutorial-goals2" });
        Assert.True(MainGameGoalManager.Instance.AllGoalSlots.Count(slot => slot.IsAssigned) == 3, "Diziz has no goals to show.");
        pupil.PlayUntil(() => Step == StepCount, mostDeeds: 2000);

        // GetNames lists the enum in the order of its values, so this demands one chapter event
        // for each step, in order, with none missing or sent twice.
        Assert.Equal(Enum.GetNames<BaseGameTutorialStepId>(),
            game.Analytics.Named("tutorial_chapter").Select(sent => sent["chapter"]));
        // A line in the English table that the walk never shows fails here, so a new "tutorial-"
        // text must be reached by the walk, start with "tutorial-event" or be excepted like this
        // one.
        Assert.Empty(MainLines().Except(heard).Except(["tutorial-base-step7_02"]));
        Assert.Equal(1, game.State.FindLocationState("1")?.PrestigeCount);
        AssertNothingIsLocked();
    }

    [Fact]
    public void EachUpgradeThatIsTaughtShowsInTheIncome()
    {
        pupil.Arrive();
        // The lessons have to stand in the order of their steps: the walk only goes forward, and
        // waiting for a step that has passed would not end well.
        foreach (BaseGameTutorialStepId lesson in (BaseGameTutorialStepId[])[
            BaseGameTutorialStepId.UpgradeTable, BaseGameTutorialStepId.UpgradeItem,
            BaseGameTutorialStepId.UpgradeMinecart, BaseGameTutorialStepId.UpgradeStore])
        {
            pupil.PlayUntil(() => Step == (int)lesson);
            // The income is read when the lesson begins and compared once the step has moved on.
            // It must be strictly greater, so a lesson that leaves it unchanged fails.
            double before = GameStateQuery.Instance.ProfitPerSecond;
            pupil.PlayUntil(() => Step > (int)lesson);
            Assert.True(GameStateQuery.Instance.ProfitPerSecond > before, $"{lesson} left the income at {before}.");
        }
    }

    [Fact]
    public void NoOfferShowsWhileTheAdvisorsAreStillTeaching()
    {
        pupil.Arrive();
        pupil.Look = () => Assert.Empty(OfferIconController.Required.OffersBeingShown);
        pupil.PlayUntil(() => Step > (int)BaseGameTutorialStepId.Goals);

        // The ban is lifted before the walk goes on. An offer must then appear, which proves that
        // the empty list before was not empty merely because offers never come.
        pupil.Look = null;
        pupil.PlayUntil(() => OfferIconController.Required.OffersBeingShown.Count > 0);
    }

    [Fact]
    public void AnInvitationWaitsUntilTheFirstStepsAreDone()
    {
        pupil.Arrive();
        SocialDriver.StandIns.Inbox.Put(Services.LinkKind.Opened, "https://x/?refBy=MAR-SOL");
        // The link is put in right at the start, but until BoostHUD is done the friend count must
        // stay at 0. Later steps are not restricted by this check.
        pupil.Look = () =>
            Assert.True(Step > (int)BaseGameTutorialStepId.BoostHUD || FriendStateManager.Instance.FriendCount == 0);

        pupil.PlayUntil(() => Step == StepCount, mostDeeds: 2000);
        pupil.PlayUntil(() => game.Analytics.Named("admin_reward_collected").Count > 0);

        // The player who follows an invitation gains one friend, but the count of referrals stays
        // at 0.
        Assert.Equal((1, 0), (FriendStateManager.Instance.FriendCount, game.State.TotalReferralCount));
    }

    [Fact]
    public void TheWalkSurvivesANightAwayInsideEveryStep()
    {
        pupil.Arrive();
        for (int step = 0; step < StepCount; step++)
        {
            // The first half of the condition covers a step that passes without the tutorial
            // becoming active; the second stops inside the step, so the night falls in the middle
            // of a lesson. Afterwards only 200 deeds are allowed to finish it.
            pupil.PlayUntil(() => Step > step || GameState.IsAnyTutorialActive, mostDeeds: 2000);
            game.StayAway(TimeSpan.FromHours(8));
            pupil.PlayUntil(() => Step > step, mostDeeds: 200);
        }

        AssertNothingIsLocked();
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(3, true)]
    public void TheWalkSurvivesARestartInsideEveryStep(int deedsBefore, bool killed)
    {
        pupil.Arrive();
        for (int step = 0; step < StepCount; step++)
        {
            int led = 0;
            // The postfix increment counts the checks made while a lesson is active. With
            // deedsBefore 1 the first check compares 0 and the second 1, so the restart comes at
            // the second; with 3 it comes at the fourth. The count starts anew for each step.
            pupil.PlayUntil(() => Step > step || (GameState.IsAnyTutorialActive && led++ >= deedsBefore), mostDeeds: 2000);
            game.Restart(TimeSpan.FromMinutes(2), killed);
            pupil.Arrive();
            pupil.PlayUntil(() => Step > step, mostDeeds: 2000);
        }

        AssertNothingIsLocked();
    }

    [Fact]
    public void ARestartRightAfterTheLevelUpAsksForNoSecondOne()
    {
        pupil.Arrive();
        pupil.PlayUntil(() => LevelsGained() == 1);
        // The restart comes as soon as the level is bought, when the lesson may not yet have
        // recorded it. The total must still be 1 after the lesson, so the tutorial has to
        // recognise the upgrade from the saved game.
        game.Restart(TimeSpan.FromMinutes(2));
        pupil.Arrive();
        pupil.PlayUntil(() => Step > (int)BaseGameTutorialStepId.UpgradeItem);
        Assert.Equal(1, LevelsGained());

        static int LevelsGained() => StrainStateQuery.Instance.UnlockedStrains.Sum(strain => strain.Level - 1);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void TheWalkSurvivesStrayTapsTheBackKeyAndScrolling(int seed)
    {
        // The seed makes the stray deeds repeatable, so a failing case can be run again. The limit
        // is twice the usual 2000 because mischief costs deeds without bringing the walk forward.
        var random = new Random(seed);
        pupil.Arrive();
        pupil.Mischief = () => pupil.MisbehaveWhileLed(random);

        pupil.PlayUntil(() => Step == StepCount, mostDeeds: 4000);

        AssertNothingIsLocked();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheHiringScreenStaysUntilTheManagerIsHiredOrTheTutorialEnds(bool isSkipped)
    {
        pupil.Arrive();
        pupil.PlayUntil(() => Stage.ShownLine is { TextID: "tutorial-intro-managers-step-2" }, mostDeeds: 2000);
        PopupController popups = PopupController.Required;
        PopupManagers screen = popups.Find<PopupManagers>()!;

        // Hiding the screen has no lasting effect while the lesson needs it: a second later it is
        // visible again.
        screen.Hide();
        game.Run(1);
        Assert.True(screen.IsVisible);

        if (isSkipped)
        {
            // The tutorial has to be switched off before the screen is hidden, or it would stay as
            // it did above. The other branch hides nothing itself and relies on the end of the
            // lesson.
            BaseGameTutorialController.Required.DisableTutorialController();
            screen.Hide();
        }
        else
        {
            pupil.PlayUntil(() => Step > (int)BaseGameTutorialStepId.IntroManagers);
        }

        game.Run(1);
        Assert.Null(popups.Find<PopupManagers>());
    }

    [Fact]
    public void SkippingTheTutorialOfABegunGameLeavesAShopThatSells()
    {
        pupil.Arrive();
        pupil.PlayUntil(() => Step == (int)BaseGameTutorialStepId.WendrickTalk);
        game.World.Quit();

        using var skipping = new TestGame();
        // The save is copied before FinishBoot, so the second game boots from the begun one. It
        // then runs 90 seconds in frames of 0.2, which is 450 frames.
        skipping.Preferences.SetString(GameStateSaveManager.GameDataPrefsKey,
            game.Preferences.GetString(GameStateSaveManager.GameDataPrefsKey));
        skipping.FinishBoot().Run(90, frame: 0.2);

        Assert.True(skipping.State.CurrentCountryState.Cash > 0);
        Assert.Null(Stage.ShownLine);
    }

    [Theory]
    [InlineData(BaseGameTutorialStepId.DailyDeals, "tutorial-daily-deals-step")]
    [InlineData(BaseGameTutorialStepId.IntroManagers, "tutorial-intro-managers-step-1")]
    [InlineData(BaseGameTutorialStepId.ManagerLocation, "tutorial-manager-location-step")]
    public void AdviceLeavesThePlayerFreeToDoOtherThings(BaseGameTutorialStepId step, string advice)
    {
        pupil.Arrive();
        // Waiting until no popup is open makes sure that the popup checks below see only the
        // settings screen.
        pupil.PlayUntil(() => Step == (int)step && PopupController.Required.TopMostPopup is null);
        game.RunUntil(() => Stage.ShownLine?.TextID == advice, atMostSeconds: 300);

        game.World.Tap(HUDController.Required.SettingsButton);
        game.Run(1);
        Assert.NotNull(PopupController.Visible<PopupSettings>());
        Assert.Null(Stage.ShownLine);
        game.World.PressKey(Key.Escape);
        game.Run(1);
        Assert.Null(PopupController.Required.TopMostPopup);
        // The advice gives way to the settings and returns by itself when they close. The tap on a
        // table further down, in contrast, sends it away.
        Assert.Equal(advice, Stage.ShownLine?.TextID);

        game.Run(10);
        game.World.TapAt(FirstTable);
        game.Run(1);
        Assert.Null(Stage.ShownLine);

        // It points only now and then, so that what it covers can be read in between.
        int pointed = 0;
        for (int tenths = 0; tenths < 300; tenths++)
        {
            game.Step(0.1);
            pointed += Stage.PointedAt is null ? 0 : 1;
        }

        // The loop takes 300 samples a tenth of a second apart. 20 to 40 of them with a target
        // mean that the pointer shows for 2 to 4 seconds out of 30.
        Assert.InRange(pointed, 20, 40);

        pupil.PlayUntil(() => Step > (int)step);
    }

    [Fact]
    public void ThePointerHopsWhenAnythingElseIsPressed()
    {
        pupil.Arrive();
        pupil.PlayUntil(() => Step == (int)BaseGameTutorialStepId.UpgradeMinecart && Stage.PointedAt is not null);
        TutorialPointer pointer = Stage.Owner.FindBelow<TutorialPointer>()!;
        // The tween is read right after the tap, with no time run in between. That is why a second
        // must pass between the two calls: the first hop has to end before the second result means
        // anything.
        bool HopsAt(Vector2 point)
        {
            game.World.TapAt(point);
            return pointer.IsTweening();
        }

        Assert.True(HopsAt(HUDController.Required.SettingsButton.ScreenRect.Center));
        game.Run(1);
        Assert.False(HopsAt(Stage.PointedAt!.Value));
    }

    [Fact]
    public void TheLightGoesStraightToTheNextTarget()
    {
        pupil.Arrive();
        pupil.PlayUntil(() => Stage is { ShownLine.TextID: "tutorial-base-step9", IsAwaitingTap: true });
        FocusMask mask = Stage.Owner.FindBelow<FocusMask>()!;
        game.Run(1);
        game.World.TapAt(Screen.Size / 2);
        while (Stage.PointedAt is null)
        {
            // From the tap to the next target the mask must stay fully opaque in every frame, so
            // the light does not go out and on again between the two lessons.
            Assert.Equal(1, mask.Alpha);
            game.Step();
        }

        Assert.Equal((int)BaseGameTutorialStepId.ChestFree, Step);
        game.Run(1);
        TutorialPointer pointer = Stage.Owner.FindBelow<TutorialPointer>()!;
        List<Vector2> aims = [];
        game.World.TapAt(Stage.PointedAt!.Value);
        for (int frames = 0; frames < 60; frames++)
        {
            game.Step();
            if (PopupController.Visible<PopupStore>() is not { } store)
                continue;
            // While the store is still fading in, its contents may not be in place yet, so the
            // pointer has to stay invisible.
            if (store.Content.Alpha < 1)
                Assert.Equal(0, pointer.Alpha);
            if (Stage.PointedAt is { } aim)
                aims.Add(aim);
        }

        // Without this check an empty list would pass the next one. There, each aim has to lie
        // within 20 units of the last, so the pointer takes no detour through another place.
        Assert.NotEmpty(aims);
        Assert.All(aims, aim => Assert.InRange(Vector2.Distance(aim, aims[^1]), 0, 20));
    }

    [Fact]
    public void ThePlayerSeesTheBoostThatTheFirstVideoEarned()
    {
        pupil.Arrive();
        pupil.PlayUntil(() => PopupController.Visible<PopupBoostDetails>() is not null);
        game.World.Tap("label-watch");
        game.WatchVideo();
        game.Run(3);

        Assert.NotNull(PopupController.Visible<PopupBoostDetails>());
        Assert.True(AdBoostOffer.TimeLeft > 0);
        pupil.PlayUntil(() => Step > (int)BaseGameTutorialStepId.UpgradeMinecart);
    }

    [Fact]
    public void TheBackKeyAsksWhetherToQuitAndTakesTheQuestionBack()
    {
        pupil.Arrive();
        for (int presses = 1; presses <= 4; presses++)
        {
            game.Run(1);
            game.World.PressKey(Key.Escape);
            // Odd presses open the question and even ones close it, so four presses go through the
            // cycle twice.
            Assert.Equal(presses % 2 == 1, PopupController.Visible<PopupQuitGame>() is not null);
        }
    }

    [Fact]
    public void AFreeDealThatWasClaimedEarlyHoldsNothingUp()
    {
        pupil.Arrive();
        pupil.PlayUntil(() => Step == (int)BaseGameTutorialStepId.IntroAlerts, mostDeeds: 2000);
        // The deal is claimed through its manager and not through the store, so the tutorial does
        // not see the player do it. The next advice must still come within 60 seconds.
        Assert.Equal(DailyDealClaim.Claimed, DailyDealManager.Instance.Claim(DailyDealManager.Instance.FreeDailyDeal!));

        double start = FrameTime.RealNow;
        pupil.PlayUntil(() => Stage.ShownLine is { TextID: "tutorial-intro-managers-step-1" });

        Assert.InRange(FrameTime.RealNow - start, 0, 60);
    }

    [Fact]
    public void TappingOnAndOnSkipsNoLine()
    {
        pupil.Arrive();
        pupil.PlayUntil(() => Step == (int)BaseGameTutorialStepId.TouchTable);
        game.Run(1);
        // The counter rises only once the step has passed TouchTable, starting with the click that
        // achieves this. The clicks therefore go on for eight counts, about 2.4 seconds, and the
        // line then shown must not have been dismissed by them.
        for (int surplus = 0; surplus < 8; surplus += Step > (int)BaseGameTutorialStepId.TouchTable ? 1 : 0)
            Click(Stage.Hole!.Value.Center);
        Assert.Equal("tutorial-explain-cart-step", Stage.ShownLine?.TextID);
        game.Run(1);
        Click(Screen.Size / 2);
        Assert.Equal((int)BaseGameTutorialStepId.CustomerAppears, Step);

        pupil.PlayUntil(() => Stage is { ShownLine.TextID: "tutorial-base-step8", PointedAt: not null });
        Vector2 button = Stage.PointedAt!.Value;
        // Clicking goes on until a toast appears. While it is up no line shows, and the next one
        // must be there 0.2 seconds after the toast has gone.
        while (ToastManager.Required.ActiveToastObjects.Count == 0)
            Click(button);
        Click(button);
        Assert.Null(Stage.ShownLine);
        game.RunUntil(() => ToastManager.Required.ActiveToastObjects.Count == 0);
        game.Run(0.2);
        Assert.Equal("tutorial-base-step9", Stage.ShownLine?.TextID);
    }

    /// <summary>Up to three per second.</summary>
    private void Click(Vector2 point)
    {
        game.World.TapAt(point);
        game.Run(0.3);
    }

    private static Vector2 FirstTable => new(200, 500);

    private static IEnumerable<string> MainLines() => NamedContent.TextTable(SupportedLanguage.English).Keys
        .Where(key => key.StartsWith("tutorial-", StringComparison.Ordinal)
            && !key.StartsWith("tutorial-event", StringComparison.Ordinal));

    private static void Listen(HashSet<string> heard)
    {
        Assert.False(Stage is { PointedAt: { } aim, Hole: { } hole } && !hole.Contains(aim), "The pointer aims beside the hole.");
        // Where the top popup has a close button, its centre must lie outside the hole while the
        // tutorial points at something. A popup that is no BasePopup, or has no such button,
        // passes.
        Assert.False(
            Stage is { PointedAt: not null, Hole: { } lit }
                && (PopupController.Required.TopMostPopup as BasePopup)?.CloseButton is { } way
                && lit.Contains(way.ScreenRect.Center),
            "A way out of the lesson is lit.");
        if (Stage.ShownLine is not { } line)
            return;
        heard.Add(line.TextID);
        // This comes after the line is noted, as an advisor can only be in the way while a line is
        // shown.
        Assert.False(Stage.PointedAt is { } point && Stage.Advisor.Area.Contains(point),
            $"The advisor covers the target of {line.TextID}.");
    }

    private void AssertNothingIsLocked()
    {
        // One second lets the last step release what it held. Call this only at the end of the
        // tutorial, since the completed state is itself part of the check.
        game.Run(1);
        HUDController hud = HUDController.Required;
        Assert.True(game.State.HasCompletedTutorial && !GameState.IsAnyTutorialActive);
        Assert.All((Button[])[hud.MapButton, hud.GoalsButton, hud.StoreButton, hud.SettingsButton, hud.AddGems],
            button => Assert.True(button.IsEnabled));
        Assert.All(GrowRoomController.Required.Plots,
            plot => Assert.True(plot.PBB.Button.IsEnabled && plot.PUB.Button.IsEnabled));
        Assert.False(AlertBannerController.Required.IsHoldingBack || hud.Ledge.IsHeldBack);
        Assert.Empty(game.Logged.Errors);
    }
}
