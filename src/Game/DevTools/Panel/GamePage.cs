/*
 * Lays out the cheats that concern the whole run, then one group for each feature that offers any.
 * Buttons made with Control work only in the shop, those made with ControlForAnyScene elsewhere
 * too. Tools and Leave need the controller itself, to close the panel or hide it for good.
 */
using static Greenstack.Game.CheatLook;

namespace Greenstack.Game;

/// <summary>The cheat panel's tab for the run as a whole, for the test tools and for every feature's own cheats.</summary>
internal static class GamePage
{
    /// <summary>
    /// Features without cheat rows are filtered out, so that no heading stands alone.
    /// </summary>
    public static Column Build(CheatController panel) => Page(
    [
        Heading("Skip"),
        Line(Intro(), Control(Tone.Blue, "Tutorial", Cheats.SkipTutorial)),
        Heading("Test groups"),
        Line(
            new Panel(Panel.Inset) { Flex = 2 }.Holding(new Label(TestGroups, TextStyles.Small) { Wrap = true }),
            Control(Tone.Violet, "Draw again", ResetCheats.ResetTestGroupAssignements)),
        Heading("Try out"),
        TryOut(),
        Tools(panel),
        Heading("Leave"),
        Leave(panel),
        .. Features.All.Where(feature => feature.CheatRows().Length > 0).Select(Group),
    ]);

    /// <summary>Opens any screen and either size of banner, in whatever scene has the controllers for them.</summary>
    public static Column TryOut()
    {
        var screens = new PopupCreationHelper(new Dropdown { Flex = 2 });
        Row choice = Line(screens.PopupDropdown, ControlForAnyScene(Tone.Violet, "Open", screens.UIE_createPopUpByDropdown));
        // The dropdown grows downwards when it unfolds. Aligned to the start, the button stays
        // beside its face.
        choice.Align = Alignment.Start;
        return Page(
            choice.With(screens),
            Line(
                ControlForAnyScene(Tone.Violet, "Big alert", AlertCreationHelper.UIE_CreateBigAlert),
                ControlForAnyScene(Tone.Violet, "Little alert", AlertCreationHelper.UIE_CreateLittleAlert),
                ControlForAnyScene(Tone.Violet, "Close screens", () => PopupController.Instance?.HideAll(force: true))));
    }

    private static TextButton Intro()
    {
        TextButton button = ControlForAnyScene(Tone.Blue, "Intro", Cheats.SkipIntro);
        // The intro runs without the shop, so the condition is the loader's: grey until a loader
        // exists and reports the intro as loaded.
        button.EnabledWhen = () => GameSceneLoader.instance is { IntroLoaded: true };
        return button;
    }

    /// <summary>
    /// Handed to the label as a function, so the text can follow a new draw. It reads like "a:1,
    /// b:0", with 1 in green for a member and 0 in red, and is empty without the shop because the
    /// settings aren't asked then.
    /// </summary>
    private static string TestGroups() => GameScene.Instance is null ? "" : string.Join(
        ", ",
        GameSettingsManager.Instance.Settings.TestGroups.Select(group =>
            $"{group.TestId}:{(TestGroupManager.IsInGroup(group.TestId) ? "<color=green>1</color>" : "<color=red>0</color>")}"));

    private static Row Tools(CheatController panel)
    {
        return Line(
            Control(Tone.Violet, "Touch the middle", () => Unseen(TouchTheMiddle)),
            Control(Tone.Violet, "Test scene", () => Unseen(QuickNavigationTmp.GoToPopupTestScene)));

        static void TouchTheMiddle() =>
            FakeTouchInputController.Required.FakeTouchAtWorldPosition(GameScene.Required.ScreenCenter);

        void Unseen(Action tool)
        {
            // The button can only be pressed while the panel is open, so this toggle closes it. It
            // must come before the tool, or the fake touch could land on the panel instead of the
            // game.
            panel.ToggleDebug();
            tool();
        }
    }

    private static Column Leave(CheatController panel)
    {
        // Hidden until "Restart the game" is pressed, so that one stray tap can't restart.
        var question = new Panel(Panel.TileRed) { Active = false };
        question.AddChild(Line(
            new Label("Restart now?", TextStyles.Name).Flexible(),
            ControlForAnyScene(Tone.Violet, "Cancel", CancelReset),
            ControlForAnyScene(Tone.Red, "Restart", Reset)));
        return Page(
            Line(
                ControlForAnyScene(Tone.Red, "Hide cheats for this run", panel.HideCheat),
                ControlForAnyScene(Tone.Red, "Restart the game", ConfirmReset)),
            question);

        void ConfirmReset() => question.Active = true;

        void CancelReset() => question.Active = false;

        void Reset()
        {
            CancelReset();
            // Saving comes before the reboot and only with the shop present. From any other scene
            // the game restarts without a save.
            if (GameScene.Instance is not null)
                GameStateSaveManager.Instance.Save();
            GameManagerController.Reboot();
        }
    }

    /// <summary>
    /// A type called ExampleSetup gets the heading "Example". Each of the feature's rows becomes
    /// one line of buttons.
    /// </summary>
    private static Column Group(FeatureSetup feature) =>
        Page(
        [
            Heading(feature.GetType().Name.Replace("Setup", "")),
            .. feature.CheatRows().Select(row => Line(Tone.Violet, row)),
        ]);
}
