/*
 * Drives the cheat panel and the developer tools around it in a booted TestGame and checks that
 * they do their work without logging errors. OpenPanel installs the panel and returns its root
 * object; Press then clicks named buttons below a root one after another. The remaining tests
 * start cheats, popups or the fake finger directly and let the game run until their effect shows.
 */
namespace Greenstack.Tests;

public sealed class CheatPanelTests
{
    /// <summary>
    /// Each row gives a tab and the buttons to press on it, in that order. The tab button itself is
    /// named after the tab with " tab" added, and it has to come first so that the others can be
    /// found.
    /// </summary>
    [Theory]
    [InlineData("Give", "Cash,Gems,Elixir,Points,Set cash,Set gems,All to 0,Strain cards,Staff all rooms")]
    [InlineData("Time", "+1 min,All goals,All cooldowns,Reset goals,Deliveries,Referral crates,Events and inventory")]
    [InlineData("Game", "Tutorial,Draw again,Big alert,Little alert,Dropdown,Dropdown,Touch the middle")]
    [InlineData("Stand-ins", "Texts fail,+1 day,Reset")]
    [InlineData("Log", "Reminders,All,Clear")]
    public void EveryTabWorksWithoutAFault(string tab, string buttons)
    {
        using TestGame game = TestGame.Boot();
        Press(game, OpenPanel(game), [$"{tab} tab", .. buttons.Split(',')]);
        Assert.Empty(game.Logged.Errors);
    }

    [Fact]
    public void EveryScreenSurvivesBeingOpenedWithNothingToShow()
    {
        using TestGame game = TestGame.Boot();
        for (int index = 0; index < PopupController.GamePopups.Count; index++)
        {
            PopupController.Required.Create(index, ePopupAppeareance.APPEAR);
            game.Run(0.5, frame: 0.1);
            game.World.Draw(new DrawList());
            // Hiding and then removing the popups leaves the next index to start without screens
            // from the one before. The run in between gives the hiding time to play.
            PopupController.Required.HideAll(force: true);
            game.Run(0.3, frame: 0.1);
            PopupController.Required.RemoveAll();
        }

        Assert.Empty(game.Logged.Errors);
    }

    [Fact]
    public void TheCrateWalkLevelsUpWhatItCanAndLeavesNoScreenOpen()
    {
        using TestGame game = TestGame.Boot();
        CollectionCheats.UnlockNextStrain();
        CollectionCheats.AddStrainCards();
        Cheats.SetTokins(1_000_000);
        List<StrainState> strains = StrainStateQuery.Instance.UnlockedStrains;
        // The levels are copied as numbers before the walk, because the strain objects themselves
        // change during it.
        int[] before = [.. strains.Select(strain => strain.Level)];

        bool isDone = false;
        CoroutineManager.Spawn(Walk());
        game.RunUntil(() => isDone, atMostSeconds: 120);

        // Each strain that was unlocked at the start must have gained exactly one level. Take
        // leaves out entries that may have joined the end of the list since.
        Assert.Equal(before.Select(level => level + 1), strains.Take(before.Length).Select(strain => strain.Level));
        Assert.False(PopupController.Required.IsSomethingBeingShownAndActive);

        // OpenAndUpgrade is a routine, so it is wrapped in another one that sets the flag after it
        // has finished; RunUntil waits for that flag.
        IEnumerator<Wait> Walk()
        {
            yield return Wait.For(CrateWalk.OpenAndUpgrade(CrateSkinType.Crate3));
            isDone = true;
        }
    }

    [Fact]
    public void SkippingTheTutorialOpensTheShopForGood()
    {
        using TestGame game = TestGame.Boot();
        game.State.TutorialStepNumber = 1;
        game.State.HasCompletedTutorial = false;
        // The tutorial has to be running for the cheat to have something to skip, so the setting
        // that would skip it is turned off before the game scene is loaded again. The locked map
        // button then confirms it.
        World.Provide(AppSettings.Current with { SkipTutorial = false });
        QuickNavigationTmp.GoToGame();
        game.Run(3);
        Assert.False(HUDController.Required.MapButton.FindBelow<Button>()!.Interactable);

        Press(game, OpenPanel(game), "Game tab", "Tutorial");

        Assert.False(GameState.IsAnyTutorialActive);
        Assert.Equal(20, game.State.TutorialStepNumber);
        Assert.True(HUDController.Required.MapButton.FindBelow<Button>()!.Interactable);
    }

    [Fact]
    public void TheTestSceneLeadsBackToTheShop()
    {
        using TestGame game = TestGame.Boot();
        Press(game, OpenPanel(game), "Game tab", "Test scene");
        game.Run(40, frame: 0.1);
        Assert.Null(GameScene.Instance);

        // The panel belongs to the scene that was left, so the buttons are now looked up below the
        // root of the active scene.
        Press(game, game.World.Scenes.ActiveRoot, "Big alert", "Show or dim", "Back to the game");

        game.RunUntil(() => GameScene.Instance is not null);
        Assert.Empty(game.Logged.Errors);
    }

    [Fact]
    public void AFakeTouchClicksTheButtonUnderItAndEndsInTwoSteps()
    {
        using TestGame game = TestGame.Boot();
        CheatController.Install();
        game.Run(1);
        FakeTouchInputController finger = FakeTouchInputController.Required;

        finger.FakeTouchAtScreenPosition(HUDController.Required.StrainsButton.ScreenRect.Center);
        game.Run(0.5);

        Assert.IsType<PopupStrains>(PopupController.Required.TopPopup);
        // Half a second after the touch its phase is Ended, but the finger still holds it. Only
        // EndTouch clears it, which is the second step.
        Assert.Equal(TouchPhase.Ended, finger.FakeTouch?.Phase);
        finger.EndTouch();
        Assert.False(finger.HasFakeTouch);
    }

    private static SceneObject OpenPanel(TestGame game)
    {
        CheatController panel = CheatController.Install();
        panel.ToggleDebug();
        game.Run(0.1);
        return panel.Owner;
    }

    private static void Press(TestGame game, SceneObject root, params string[] names)
    {
        // Each button is looked up just before its click, because the click before may have built
        // it, as a tab does. First throws if no button has the name, and a disabled button fails
        // with its name as the message.
        foreach (string name in names)
        {
            Button button = root.FindAllBelow<Button>().First(candidate => candidate.Name == name);
            Assert.True(button.IsEnabled, name);
            button.Click();
            game.Run(0.2);
        }
    }
}
