/*
 * Plays the event tutorial with a Pupil, who follows the pointer and otherwise tends the shop, and
 * disturbs it with stray input, departures, messages, restarts and an event that runs out. A test
 * typically joins an event, lets the pupil play until a given step or line, interferes there, and
 * checks the step number, the tutorial flags or the controls. PlayUntil fails once its allowance
 * of deeds is spent, so a tutorial that gets stuck ends the test.
 */
namespace Greenstack.Tests;

public sealed class EventTutorialTests : EventTest
{
    /// <summary>
    /// Step reaches this number when the lessons are finished, as it counts from 0.
    /// </summary>
    private const int StepCount = 5;

    private readonly Pupil pupil;

    /// <summary>
    /// The pupil needs the base class's Game, which a field initializer can't use, so it is made in
    /// the constructor body.
    /// </summary>
    public EventTutorialTests()
        : base(teachesEvents: true) => pupil = new Pupil(Game);

    private static Column Banners => AlertBannerController.Required.Owner.FindBelow<Column>()!;

    private int Step => Game.State.TutorialEventStepNumber;

    [Theory]
    [InlineData(EventGoalTypes.Cash, 0)]
    [InlineData(EventGoalTypes.Cash, 1)]
    [InlineData(EventGoalTypes.Objective, 2)]
    public void TheFiveStepsLeadThroughWhateverThePlayerDoesBesides(string goalType, int mischiefSeed)
    {
        EventState record = Join(goalType);
        // A fixed seed makes the stray moves repeatable; 0 leaves the pupil undisturbed.
        var random = new Random(mischiefSeed);
        if (mischiefSeed > 0)
            pupil.Mischief = Misbehave;

        pupil.PlayUntil(() => Step == StepCount);

        // Comparing whole sequences also catches a chapter that is reported twice or out of order.
        Assert.Equal(Enum.GetNames<EventTutorialStepId>(),
            Game.Analytics.Named("event_tutorial_chapter").Select(sent => sent["chapter"]));
        Assert.True(Game.State.HasCompletedEventTutorial && !GameState.IsAnyTutorialActive);
        Assert.True(record.LocationState.AssignedPlotCount >= 3);

        // A stray tap may hit the way home.
        void Misbehave()
        {
            if (!Events.IsCurrentLocationEvent && !TravelManager.Instance.IsTraveling)
                Events.ResumeEvent(record);
            else
                pupil.MisbehaveWhileLed(random);
        }
    }

    [Theory]
    [InlineData("LeaveEvent")]
    [InlineData("feature-map")]
    public void TheWayHomeIsOpenDuringTheLessons(string way)
    {
        Join();
        pupil.PlayUntil(() => TutorialStage.Required.ShownLine is { TextID: "tutorial-event-step2a" });
        Game.Run(1);

        Game.World.Tap(way);
        Game.Run(1);
        // The map button only opens the map, so a tile still has to be chosen; LeaveEvent needs no
        // further choice.
        if (way == "feature-map")
            Popups.Find<PopupMap>()!.Owner.FindAllBelow<PopupMapTile>()[^1].OnClicked();
        ArriveAt("1");

        Assert.False(GameState.IsAnyTutorialActive || Popups.IsSomethingBeingShown);
        Assert.True(HUDController.Required.StoreButton.IsEnabled);
    }

    [Fact]
    public void NoStrainIsPromisedToAPlayerWhoHasIt()
    {
        StrainSetting prize = Join().EventAwardStrain!.AwardedStrain!;
        // Level 1 makes the prize strain count as owned before the tutorial speaks of prizes.
        SeedBag.Owned(prize).Level = 1;

        pupil.PlayUntil(() => TutorialStage.Required.ShownLine is { TextID: "tutorial-event-prizes" });

        pupil.PlayUntil(() => Step > (int)EventTutorialStepId.Goals, mostDeeds: 3);
    }

    [Fact]
    public void TheNextLessonWaitsWhileThePlayerReadsAMessage()
    {
        Join();
        pupil.PlayUntil(() => Step == (int)EventTutorialStepId.UnlockTable);
        CloseScreens();
        OverlayMessageManager.Required.Show("The cart is too slow");
        // Planting clears the way for the boost lesson, which the message must hold back until it
        // is gone.
        Game.State.CurrentLocationState.Plant(2, "emerald");
        Game.Run(1);
        Assert.Equal((false, "The cart is too slow"), (GameState.IsAnyTutorialActive, OverlayMessageManager.Required.ShownText));

        Game.RunUntil(() => TutorialStage.Required.ShownLine is { TextID: "event-tutorial-boost" });
    }

    [Fact]
    public void TheReplantingButtonEndsItsOwnLessonHoweverSoonItIsPressed()
    {
        Join();
        pupil.PlayUntil(() => Step == (int)EventTutorialStepId.SwapItem);
        Popups.HideAll();
        Game.RunUntil(() => TutorialStage.Required.PointedAt is not null);

        // Tapping directly skips the half second that the pupil would wait. No frame is run before
        // the check either, so the tap itself must complete the step.
        Game.World.TapAt(TutorialStage.Required.PointedAt!.Value);

        Assert.Equal((true, StepCount), (ReplantingModeManager.Instance.IsReplanting, Step));
    }

    [Fact]
    public void ARestartInsideEveryStepGivesNoSecondBoost()
    {
        string boost = Join().EventSetting!.TutorialBoostDropId;
        for (int step = 0; step < StepCount; step++)
        {
            // Stops inside the lesson where it can be caught; a step that has already passed ends
            // the wait too.
            pupil.PlayUntil(() => Step > step || GameState.IsAnyTutorialActive);
            Game.Restart(TimeSpan.FromMinutes(1));
            pupil.Arrive();
            pupil.PlayUntil(() => Step > step);
        }

        Assert.Equal(0, InventoryManager.Required.CountItem(boost));
        // One activation and none left over: the restarts neither lost the boost nor handed out
        // another.
        Assert.Single(Game.Analytics.Named("event_boost_activated"));
    }

    [Theory]
    [InlineData(EventTutorialStepId.Goals)]
    [InlineData(EventTutorialStepId.UnlockTable)]
    public void AnEventThatEndsInTheMiddleOfAStepLeavesNothingLockedAndTheNextTeachesAgain(EventTutorialStepId lastStep)
    {
        EventState first = Join();
        pupil.PlayUntil(() => Step == (int)lastStep && GameState.IsAnyTutorialActive);
        // During a lesson the banners are invisible and let taps through; both must be undone
        // after the event.
        Assert.Equal((0, false), (Banners.Alpha, Banners.BlocksRays));

        // Ends five seconds after the event does: with 600 seconds left, the absence lasts 605.
        Game.StayAway(TimeSpan.FromSeconds(first.EventSetting!.EndTimestamp - TimeManager.Time + 5));
        pupil.PlayUntil(() => first.HasCollectedRewards && !Events.IsCurrentLocationEvent && !Popups.IsSomethingBeingShown);
        Game.Run(1);

        // The interrupted tutorial must not count as completed, or the event joined below would
        // not teach again.
        Assert.False(GameState.IsAnyTutorialActive || Game.State.HasCompletedEventBoostTutorial);
        Assert.True(HUDController.Required.StoreButton.IsEnabled && GrowRoomController.Required.Plots[0].PBB.Button.IsEnabled);
        Assert.Equal((1, true), (Banners.Alpha, Banners.BlocksRays));
        Join();
        pupil.PlayUntil(() => TutorialStage.Required.ShownLine is { TextID: "tutorial-event-step1" }, mostDeeds: 3);
    }
}
