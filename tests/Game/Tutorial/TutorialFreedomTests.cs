/*
 * Puts the tutorial in front of players who tap early, hold buttons, turn away or already own what
 * a lesson would sell, and checks that it yields to them. xUnit builds a new instance of the class
 * for each test case, so the game is fresh and Dispose ends it. A test calls Begin, directly or
 * through FollowUntilATapIsAwaited, to boot the game at a chosen step. It then lets simulated time
 * run, taps through game.World, and reads the outcome from Stage, the step number, the view or the
 * game state.
 */
namespace Greenstack.Tests;

/// <summary>Players who are ahead of the lessons, have other plans, or are in too much of a hurry to listen.</summary>
public sealed class TutorialFreedomTests : IDisposable
{
    private const string Odda = "manager-02";

    private readonly TestGame game = new(new AppSettings());

    private static TutorialStage Stage => TutorialStage.Required;

    private static Vector2 FirstTable => new(200, 500);

    /// <summary>
    /// The camera's vertical place tells whether the tutorial has scrolled: a test keeps an early
    /// value and compares it later. Assigning that same Y puts the view back as a player would.
    /// </summary>
    private static float ViewHeight => GameScene.Required.DraggableCamera.Owner.Y;

    private int Step => game.State.TutorialStepNumber;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(BaseGameTutorialStepId.BoostStore)]
    [InlineData(BaseGameTutorialStepId.IntroAlerts)]
    [InlineData(BaseGameTutorialStepId.UnlockVarrowmere)]
    public void ATapOnWhatIsShownIsObeyedHoweverQuickItIs(BaseGameTutorialStepId step)
    {
        FollowUntilATapIsAwaited(step);
        game.Run(0.3);
        game.World.TapAt(Stage.PointedAt!.Value);
        game.Step();

        Assert.False(Stage.IsAwaitingTap);
    }

    [Fact]
    public void AGiftIsNotTakenUnreadByClicksThatWereMeantForWhatLiesBesideIt()
    {
        Begin(BaseGameTutorialStepId.BoostStore);
        game.RunUntil(() => Stage.ShownLine is not null);
        // The left edge of the button around the card divides the two clicks: the first lands 8
        // units outside, the second 8 units inside and only about 0.17 seconds later. So soon
        // after the first, the second must not count as consent, and the tap is still awaited.
        float leftEdge = Stage.Owner.FindBelow<BoostCard>()!.FindAbove<Button>()!.ScreenRect.Left;

        Click(new Vector2(leftEdge - 8, 670));
        Click(new Vector2(leftEdge + 8, 670));

        Assert.True(Stage.IsAwaitingTap);
    }

    [Fact]
    public void ALeavingAdvisorDoesNotCoverTheButtonThatIsShownNext()
    {
        Begin(BaseGameTutorialStepId.BoostStore);
        game.Run(1);
        game.World.TapAt(Stage.PointedAt!.Value);
        // A tenth of a second is meant to catch the advisor while it leaves. No assertion follows
        // the tap on the store button, so the test fails only if one of its calls throws.
        game.Run(0.1);

        game.World.Tap(HUDController.Required.StoreButton);
    }

    [Fact]
    public void TheSignsLessonMakesWayForTheQuestionWhetherToQuit()
    {
        Begin(BaseGameTutorialStepId.IntroAlerts);
        game.RunUntil(() => Stage.IsAwaitingTap);

        game.World.PressKey(Key.Escape);
        game.Run(0.5);

        Assert.NotNull(PopupController.Visible<PopupQuitGame>());
        Assert.Null(Stage.ShownLine);
    }

    [Theory]
    [InlineData(BaseGameTutorialStepId.IntroAlerts)]
    [InlineData(BaseGameTutorialStepId.UnlockVarrowmere)]
    public void ALessonThatAwaitsATapMakesWayForAMessage(BaseGameTutorialStepId step)
    {
        FollowUntilATapIsAwaited(step);
        PopupMessage.Show("", "");

        game.World.Tap("label-ok");
    }

    [Theory]
    [InlineData(Odda, 1)]
    [InlineData(Odda, 2)]
    [InlineData("manager-01", 1)]
    public void WhoeverHasHiredAManagerAnywhereIsLeftAlone(string manager, int room)
    {
        GrowLocationState home = Begin(BaseGameTutorialStepId.IntroManagers);
        home.CountryState.AddCash(1e9);
        home.Hire(manager, room).ActivateBoost();
        // No time runs between the hiring and this reading. Within six seconds the step must have
        // gone on to ManagerLocation, with the camera still at this height.
        float view = ViewHeight;

        game.Run(6);

        Assert.Equal(((int)BaseGameTutorialStepId.ManagerLocation, view), (Step, ViewHeight));
    }

    [Fact]
    public void NobodyIsMadeToPayForAManager()
    {
        // The row is found by the text of its Key. The design is published before Begin boots the
        // game, so the lesson meets the Cost of 5 from the start.
        game.PublishDesign(tables => tables["Managers"]!.AsArray().First(row => $"{row!["Key"]}" == Odda)!["Cost"] = 5);
        Begin(BaseGameTutorialStepId.IntroManagers).CountryState.AddCash(1e9);
        game.Run(5);
        PopupController.Required.Create<PopupManagers>()
            .ShowForRole(ManagerRoles.GrowRoom, GrowRoomController.Required.PlotGroups[0].PlotGroupId);
        game.Run(1);

        game.World.PressKey(Key.Escape);

        Assert.Null(PopupController.Visible<PopupManagers>());
    }

    [Fact]
    public void ARoomWithoutPlantsNeedsNoManager()
    {
        // Begin plants only in the first location, so location 2 is current but empty. Six seconds
        // pass without a line; planting there is what brings the first advice.
        GrowLocationState second = Begin(BaseGameTutorialStepId.IntroManagers, at: "2");
        game.Run(6);
        Assert.Null(Stage.ShownLine);

        second.Plant(1, "emerald");
        game.RunUntil(() => Stage.ShownLine is { TextID: "tutorial-intro-managers-step-1" });
    }

    [Fact]
    public void TheViewStaysWhereThePlayerIsBusy()
    {
        Begin(BaseGameTutorialStepId.IntroManagers);
        float view = ViewHeight;
        // The clicks go on until the advice appears and then until it goes away again; the camera
        // must not have moved by the end of the two phases.
        while (Stage.ShownLine is null)
            Click(FirstTable);
        while (Stage.ShownLine is not null)
            Click(FirstTable);
        Assert.Equal(view, ViewHeight);

        // The advice comes again where it can be followed, even if another click stops the view on its way there.
        game.Run(1);
        Click(FirstTable);
        game.Run(32);
        Assert.NotNull(Stage.ShownLine);
        Assert.InRange(Stage.PointedAt!.Value.Y, 400, 800);

        // Whoever goes away again is left alone for some minutes.
        GameScene.Required.DraggableCamera.Owner.Y = view;
        // The quiet lasts more than 240 seconds but is over by 302 (240 + 62), when the pointer's
        // target again lies between 400 and 800.
        game.Run(240);
        Assert.Equal(view, ViewHeight);
        game.Run(62);
        Assert.InRange(Stage.PointedAt!.Value.Y, 400, 800);
    }

    [Fact]
    public void WhoeverTurnsBackWithAMovingHandIsLeftAloneToo()
    {
        Begin(BaseGameTutorialStepId.IntroManagers);
        float view = ViewHeight;
        game.RunUntil(() => ViewHeight != view);
        // The view has just begun to scroll. For two seconds the mouse moves one unit every tenth
        // of a second without a press, so the return that follows has to be respected although the
        // hand was never still.
        for (int i = 0; i < 20; i++)
        {
            InputState.Current.MousePosition = new Vector2(200 + i, 500);
            game.Run(0.1);
        }

        GameScene.Required.DraggableCamera.Owner.Y = view;
        game.Run(60);
        Assert.Equal(view, ViewHeight);
    }

    [Fact]
    public void WhoeverHoldsTheButtonBuysOnlyTheLevelsOfTheLesson()
    {
        GrowLocationState shop = Begin(BaseGameTutorialStepId.UpgradeMinecart);
        Purse.Fill(game);
        game.RunUntil(() => Stage.PointedAt is not null);
        game.World.TapAt(Stage.PointedAt!.Value);
        game.Run(1);

        // The button goes down and is not released, so the four seconds are one long hold. The
        // level must end at exactly 5, neither short of it nor beyond.
        InputState.Current.Press(0, Stage.PointedAt!.Value);
        game.Run(4);

        Assert.Equal(5, shop.ProcessingRoom.Level);
    }

    [Fact]
    public void WhoeverOpensTheStoreForSomethingElseIsNotDraggedToTheDeals()
    {
        Begin(BaseGameTutorialStepId.DailyDeals);
        game.RunUntil(() => Stage.ShownLine is not null);
        game.World.Tap(HUDController.Required.AddGems);
        game.Run(1);
        Assert.Null(Stage.PointedAt);

        game.World.Tap("store-tab-deals");
        game.Run(1);
        Assert.NotNull(Stage.PointedAt);
    }

    [Fact]
    public void WhoeverCouldPayForManyLevelsIsAskedForOne()
    {
        Begin(BaseGameTutorialStepId.UpgradeItem);
        Purse.Fill(game);

        new Pupil(game).PlayUntil(() => Step > (int)BaseGameTutorialStepId.UpgradeItem);

        // Strains start at level 1, so level 2 means that exactly one upgrade was bought.
        Assert.Equal(2, game.State.FindStrainState("emerald")!.Level);
    }

    [Fact]
    public void TheBoostsThatThePlayerIsSavingStayUntouched()
    {
        Begin(BaseGameTutorialStepId.BoostStore);
        InventoryManager.Required.AddItem("profit-10x-1h", 2);

        new Pupil(game).PlayUntil(() => Step > (int)BaseGameTutorialStepId.BoostStore);

        Assert.Equal(2, InventoryManager.Required.CountItem("profit-10x-1h"));
    }

    [Theory]
    [InlineData("the cross")]
    [InlineData("the back key")]
    [InlineData("a tap outside")]
    public void TheFirstRenovationIsAnOfferThatCanBeDeclined(string way)
    {
        CountryState country = Begin(BaseGameTutorialStepId.MapRenovate, at: "2").CountryState;
        country.AddCash(1e20);
        new Pupil(game).PlayUntil(() => PopupController.Visible<PopupPrestige>() is not null);
        game.Run(1);

        // Anything but the first two texts is treated as the tap outside, so a further way needs a
        // branch of its own before the else.
        if (way == "the cross")
            game.World.Tap(PopupController.Visible<PopupPrestige>()!.CloseButton!);
        else if (way == "the back key")
            game.World.PressKey(Key.Escape);
        else
            game.World.TapAt(new Vector2(20, 200));
        game.Run(1);

        Assert.True(game.State.HasCompletedTutorial && !GameState.IsAnyTutorialActive);
        // The cash is only checked from below, because a running shop may add to the 1e20 while
        // the popup is open.
        Assert.True(country.Cash >= 1e20);
    }

    /// <summary>Starts the game with a planted shop, at a step that the player has reached in some other way.</summary>
    private GrowLocationState Begin(BaseGameTutorialStepId step, string at = GameState.FirstLocationId)
    {
        // The state can be written once LiveState is set, so the game runs until then. Step,
        // plants and location are put in before FinishBoot, so that the rest of the boot already
        // finds them.
        game.RunUntil(() => LiveState.OrNull is not null);
        game.State.TutorialStepNumber = (int)step;
        // The first location is planted even when the game starts elsewhere. The shop returned is
        // the one at the chosen location, which then has no plants from here.
        game.State.FindOrCreateLocationState(GameState.FirstLocationId).Plant(1, "emerald");
        game.State.CurrentLocationId = at;
        GrowLocationState shop = game.State.Unlocked(at);
        game.FinishBoot();
        return shop;
    }

    private void FollowUntilATapIsAwaited(BaseGameTutorialStepId step)
    {
        Begin(step).CountryState.AddCash(1e15);
        game.RunUntil(() =>
        {
            // This predicate acts as well as checks. While the stage points somewhere without
            // awaiting a tap, it taps there; once a tap is awaited it only returns true, which
            // leaves that tap to the caller.
            if (Stage is { IsAwaitingTap: false, PointedAt: { } way })
                game.World.TapAt(way);
            return Stage is { IsAwaitingTap: true, PointedAt: not null };
        });
    }

    /// <summary>Five times a second.</summary>
    private void Click(Vector2 point)
    {
        game.World.TapAt(point);
        game.Run(0.17);
    }
}
