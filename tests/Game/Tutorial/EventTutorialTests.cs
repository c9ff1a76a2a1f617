namespace Greenstack.Tests;

public sealed class EventTutorialTests : EventTest
{
    private const int StepCount = 5;

    private readonly Pupil pupil;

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
        var random = new Random(mischiefSeed);
        pupil.Mischief = mischiefSeed == 0 ? null : () => pupil.MisbehaveWhileLed(random);

        pupil.PlayUntil(() => Step == StepCount);

        Assert.Equal(Enum.GetNames<EventTutorialStepId>(),
            Game.Analytics.Named("event_tutorial_chapter").Select(sent => sent["chapter"]));
        Assert.True(Game.State.HasCompletedEventTutorial && !GameState.IsAnyTutorialActive);
        Assert.True(record.LocationState.AssignedPlotCount >= 3);
    }

    [Fact]
    public void ARestartInsideEveryStepGivesNoSecondBoost()
    {
        string boost = Join().EventSetting!.TutorialBoostDropId;
        for (int step = 0; step < StepCount; step++)
        {
            pupil.PlayUntil(() => Step > step || GameState.IsAnyTutorialActive);
            Game.Restart(TimeSpan.FromMinutes(1));
            pupil.Arrive();
            pupil.PlayUntil(() => Step > step);
        }

        Assert.Equal(0, InventoryManager.Required.CountItem(boost));
        Assert.Single(Game.Analytics.Named("event_boost_activated"));
    }

    [Theory]
    [InlineData(EventTutorialStepId.Goals)]
    [InlineData(EventTutorialStepId.UnlockTable)]
    public void AnEventThatEndsInTheMiddleOfAStepLeavesNothingLockedAndTheNextTeachesAgain(EventTutorialStepId lastStep)
    {
        EventState first = Join();
        pupil.PlayUntil(() => Step == (int)lastStep && GameState.IsAnyTutorialActive);
        Assert.Equal((0, false), (Banners.Alpha, Banners.BlocksRays));

        Game.StayAway(TimeSpan.FromSeconds(first.EventSetting!.EndTimestamp - TimeManager.Time + 5));
        pupil.PlayUntil(() => first.HasCollectedRewards && !Events.IsCurrentLocationEvent && !Popups.IsSomethingBeingShown);
        Game.Run(1);

        Assert.False(GameState.IsAnyTutorialActive || Game.State.HasCompletedEventBoostTutorial);
        Assert.True(HUDController.Required.StoreButton.IsEnabled && GrowRoomController.Required.Plots[0].PBB.Button.IsEnabled);
        Assert.Equal((1, true), (Banners.Alpha, Banners.BlocksRays));
        Join();
        pupil.PlayUntil(() => TutorialStage.Required.ShownLine is { TextID: "tutorial-event-step1" }, mostDeeds: 3);
    }
}
