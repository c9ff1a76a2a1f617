/*
 * Exercises the popup controller and the life of a screen: creation, stacking, closing, and the
 * taps and back key it accepts. Most tests open a Probe, which counts its shows, hides and clicks,
 * then send input through game.World and compare the counters and visibility. Closing takes time:
 * Hide makes a screen invisible at once, but it leaves the stack only after some frames, which is
 * why many checks come both before and after a Run.
 */
namespace Greenstack.Tests;

public sealed class PopupTests : IDisposable
{
    private static readonly Vector2 Outside = new(20, 200);

    private readonly TestGame game = TestGame.Boot();

    private static PopupController Popups => PopupController.Required;

    public void Dispose() => game.Dispose();

    [Fact]
    public void GetLeavesAScreenAsItIsAndCreateShowsItAgain()
    {
        // Get creates and shows the screen if there is none, hence one show. A second Get changes
        // nothing, whereas Create shows the same instance again, though without a second sound.
        Probe probe = Popups.Get<Probe>();

        Assert.Same(probe, Popups.Get<Probe>());
        Assert.Equal(1, probe.Shows);
        Assert.Same(probe, Popups.Create<Probe>());
        Assert.Equal(2, probe.Shows);
        Assert.Single(game.Sound.Played, "Pop-In");
        Assert.Null(Popups.Get("PopupNobodyMade"));
    }

    [Fact]
    public void AScreenMadeHiddenIsOnTheStackAndStillCloses()
    {
        // A hidden screen occupies the stack without being visible, so the two properties differ
        // here. Hide must still take it off, or the stack would stay occupied.
        Probe probe = Popups.Get<Probe>(ePopupAppeareance.SHOW_BUT_HIDDEN);
        Assert.True(Popups.IsSomethingBeingShown);
        Assert.False(Popups.IsPopupVisible);

        probe.Hide();
        game.Run(0.3);

        Assert.False(Popups.IsSomethingBeingShown);
    }

    [Fact]
    public void AHidingScreenTakesNoTapsAndHidesOnlyOnce()
    {
        Probe probe = Open();

        // The later tap and the second Hide fall into the closing animation. They must change
        // neither counter, and the screen stays on the stack until the animation is over.
        game.World.Tap("Close");
        game.World.Tap("label-ok");
        probe.Hide();

        Assert.Equal((0, 1), (probe.Clicks, probe.Hides));
        Assert.True(Popups.IsSomethingBeingShown);
        game.Run(0.3);
        Assert.False(probe.IsAlive);
    }

    [Fact]
    public void AScreenThatShowsItselfAgainAfterHideAllStillAnswersTheBackKey()
    {
        Probe probe = Open();
        Popups.HideAll();

        // A screen closed by HideAll can still be fetched while it closes, so this reaches the
        // same probe. No frame passes in between, and the new Show has to undo the closing
        // completely.
        Popups.Get<Probe>().Show();
        game.World.Notice(probe);
        game.World.PressKey(Key.Escape);

        Assert.False(probe.IsVisible);
        Assert.False(Popups.IsPopupVisible);
    }

    [Theory]
    [InlineData(PopupEntrance.Spring)]
    [InlineData(PopupEntrance.None)]
    public void ScreensComeAndGoWhileTimeStandsStill(PopupEntrance entrance)
    {
        // With a scale of 0, an entrance or exit that ran on scaled game time would not finish.
        FrameTime.Scale = 0;
        Probe probe = Popups.Owner.AddChildWith(new Probe { Entrance = entrance });

        probe.Show();
        game.Run(0.3);
        Assert.Equal((1, 1), (probe.Content.Alpha, probe.Content.Zoom));
        game.World.Tap("Close");
        game.Run(0.3);

        Assert.False(probe.IsAlive);
    }

    [Fact]
    public void CreateShowsAScreenAgainThatHideAllIsClosing()
    {
        Probe probe = Open();
        PopupMessage.Show("Title", "Text");

        Popups.HideAll();
        game.Step();
        Popups.Create<Probe>();
        game.Run(0.5);

        Assert.Same(probe, Popups.TopMostPopup);
        Assert.Null(Popups.Find<PopupMessage>());
        game.World.Tap("label-ok");
        Assert.Equal(1, probe.Clicks);
    }

    [Fact]
    public void AScreenHiddenByTheControllerIsReplacedByANewOneAtOnce()
    {
        Probe first = Open();

        // Unlike HideAll, hiding by name gives the screen up immediately: the next Get makes a new
        // one even though the old one may still be closing.
        Popups.Hide(nameof(Probe));

        Assert.NotSame(first, Popups.Get<Probe>());
    }

    [Fact]
    public void HideAllSparesTheNamedScreen()
    {
        Popups.Create<PopupQuitGame>();
        Probe probe = Open();
        Popups.Create<PopupMessage>();

        Popups.HideAll(nameof(Probe));
        game.Run(0.3);

        Assert.Equal([probe], Popups.Owner.FindAllBelow<BasePopup>());
    }

    [Fact]
    public void HideAllLeavesScreensThatBlockPlay()
    {
        // Neither a call that spares another name nor a forced one may remove these two, while the
        // probe opened after them goes.
        BasePopup[] blockers = [Popups.Create<PopupForceUpgrade>(), Popups.Create<PopupMustBeOnline>()];
        Open();

        Popups.HideAll("Another");
        Popups.HideAll(force: true);
        game.Run(0.3);

        Assert.Equal(blockers, Popups.Owner.FindAllBelow<BasePopup>());
    }

    [Fact]
    public void ACanvasSortedAboveItsScreenStaysBelowTheNextScreen()
    {
        int clicks = 0;
        Probe probe = Open();
        // The offset lifts the button above its own screen only. If it were applied across
        // screens, the tap would reach the button through the quit screen; after MoveToTop it
        // should.
        probe.Content.AddChild(new Canvas().Holding(new Button(() => clicks++).Stretch())
            .With(new PopupCanvasOffset { OrderOffset = 1 }));
        Popups.Create<PopupQuitGame>();
        game.Run(0.5);

        game.World.TapAt(Screen.Size / 2);
        Assert.Equal(0, clicks);

        probe.MoveToTop();
        game.Run(0.5);
        game.World.TapAt(Screen.Size / 2);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void ATapOutsideClosesAndATapOnThePaperDoesNot()
    {
        Probe probe = Open();
        game.World.Notice(probe);

        game.World.TapAt(probe.Owner.FindBelow<Window>()!.ScreenRect.Min + new Vector2(18, 40));
        Assert.True(probe.IsVisible);
        game.World.TapAt(Outside);
        Assert.False(probe.IsVisible);
    }

    [Fact]
    public void AScreenOpenedInATutorialIgnoresTheBackKeyUntilThatEndsAndTapsOutsideForGood()
    {
        GameState.TutorialControllers.Add(new Tutorial(IsTutorialControllingScene: true));
        Probe probe = Open();
        game.World.Notice(probe);
        game.World.PressKey(Key.Escape);
        // The back key works again as soon as no tutorial controls the scene. The tap outside is
        // still ignored, because that was settled when the screen opened.
        GameState.TutorialControllers.Clear();
        game.World.TapAt(Outside);
        Assert.True(probe.IsVisible);

        game.World.PressKey(Key.Escape);
        Assert.False(probe.IsVisible);
    }

    [Fact]
    public void TheBackKeyWithNothingOpenOffersToQuit()
    {
        game.World.PressKey(Key.Escape);
        game.Run(0.3);
        game.World.Tap("popup-quit-confirm");

        Assert.True(game.World.IsQuitRequested);
    }

    [Fact]
    public void AQuestionClosesWhenItsTermsOrTheDesignDataChange()
    {
        bool holds = true;
        Probe probe = Open();
        probe.HoldsWhile = () => holds;
        game.Run(0.3);
        Assert.True(probe.IsVisible);

        holds = false;
        game.Step();
        Assert.False(probe.IsVisible);

        game.Run(0.3);
        probe = Open();
        // The terms now hold permanently, so only the changed design data can close this screen.
        probe.HoldsWhile = static () => true;
        game.PublishDesign(_ => { });
        game.StayAway(TimeSpan.FromSeconds(5));
        game.Run(0.5);
        Assert.False(probe.IsVisible);
    }

    [Fact]
    public void AScreenThatNobodyAskedForTakesNoClickAndNoBackKeyInItsFirstMoment()
    {
        // A second without input makes the screen count as one the player didn't ask for. The 0.3
        // seconds inside Open are too short to unlock it; 0.3 more are enough.
        game.Run(1);
        Probe probe = Open();
        game.World.TapAt(probe.Owner.FindBelow<TextButton>()!.ScreenRect.Center);
        game.World.PressKey(Key.Escape);
        Assert.Equal((0, true), (probe.Clicks, probe.IsVisible));

        game.Run(0.3);
        game.World.Tap("label-ok");
        game.World.PressKey(Key.Escape);
        Assert.Equal((1, false), (probe.Clicks, probe.IsVisible));
    }

    [Fact]
    public void TheTimeToReadAScreenBeginsWhenItsPicturesHaveLoaded()
    {
        SpriteCatalog.Current.EnablePixels();
        game.World.FinishLoading();
        Probe probe = Popups.Create<Probe>();
        probe.Content.AddChild(new Image("brand/icon-32"));
        // Fifteen frames of 0.1 make 1.5 seconds, far longer than a screen without pictures stays
        // locked, yet the unloaded image holds the time back. After 2.5 seconds the waiting is
        // given up.
        Draw(frames: 15);
        Assert.True(probe.IsJustOpened);

        // If they take too long, it appears without them.
        Draw(frames: 10);
        Assert.False(probe.IsJustOpened);

        void Draw(int frames)
        {
            var picture = new DrawList();
            while (frames-- > 0)
                game.World.Step(0.1, picture);
        }
    }

    [Fact]
    public void LabelsOnAnOpenScreenFollowTheLanguage()
    {
        // The number stays 1, so the label can't rely on a changed value to renew its text. It has
        // to format again when the language changes.
        var number = new NumberLabel(() => 1, _ => LocalizationController.Format("popup-quit-confirm"));
        Popups.Create<PopupQuitGame>().Content.AddChild(number);
        game.Step();

        LocalizationController.Instance.SetLanguage("German");
        game.Run(0.5);

        Assert.Contains("Bleiben", Popups.Owner.Texts());
        Assert.Equal("Beenden", number.Text);
    }

    /// <summary>
    /// Returns the probe after its entrance has run, since a test that taps needs it in its final
    /// place.
    /// </summary>
    private Probe Open()
    {
        Probe probe = Popups.Create<Probe>();
        game.Run(0.3);
        return probe;
    }

    private sealed record Tutorial(bool IsTutorialControllingScene) : ITutorialController;

    /// <summary>
    /// The counters rise with each OnShow, OnHide and click, so a repeated call can be told from a
    /// single one. Its content has just the "label-ok" button; the "Close" that tests tap is not
    /// built here.
    /// </summary>
    private sealed class Probe : BasePopup
    {
        public int Shows { get; private set; }

        public int Hides { get; private set; }

        public int Clicks { get; private set; }

        public override void OnShow() => Shows++;

        public override void OnHide() => Hides++;

        protected override Widget Build() =>
            new Window(WindowFrame.Large).Holding(new TextButton(Tone.Green, "label-ok", () => Clicks++));
    }
}
