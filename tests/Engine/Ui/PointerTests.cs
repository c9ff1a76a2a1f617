/*
 * Checks how touches, clicks, drags and the wheel find their widget, and when a click is held
 * back. Logging makes buttons that write their name into the shared log when clicked, and Show
 * lays widgets out on a new canvas, where those without a place of their own lie over each other
 * in the middle. Tests then send input through World or InputState and compare the log with the
 * clicks expected. Later children lie in front of earlier ones.
 */
namespace Greenstack.Tests;

public sealed class PointerTests : WorldTest
{
    private static readonly Vector2 Middle = Screen.Size / 2;

    private readonly List<string> log = [];

    [Fact]
    public void AClickNeedsAReleaseOverTheButtonAndComesBeforeTheReleasedEvent()
    {
        Button button = Logging("click");
        button.Pressed += () => log.Add("down");
        button.Released += () => log.Add("up");
        Show(button);

        // The button reaches 50 to each side: a release 30 away is still over it, one 200 away is
        // not.
        World.Drag(Middle, Middle + new Vector2(30, 0));
        World.Drag(Middle, Middle + new Vector2(200, 0));

        Assert.Equal(["down", "click", "up", "down", "up"], log);
    }

    [Fact]
    public void APressWhoseReleaseWasLostEndsWithoutAClickAtTheNextPress()
    {
        Button first = Logging("first");
        first.Released += () => log.Add("up");
        Show(first, Logging("second").CenterAt(100, 100));

        // The finger goes down and its release never arrives. The next press must first end this
        // one, with "up" but without a click.
        World.Drag(Middle, Middle, release: false);
        // CenterAt counts from the top and TapAt from the bottom, hence the subtraction.
        World.TapAt(new Vector2(100, Screen.Height - 100));
        Step();

        Assert.Equal(["up", "second"], log);
    }

    [Fact]
    public void AButtonThatRemovesItselfWhenPressedDoesNotSpoilTheNextTap()
    {
        Button doomed = Logging("doomed");
        // The button vanishes in the middle of handling its own press, so no click may follow,
        // neither for it nor for the one behind. A later tap has to work as usual.
        doomed.Pressed += doomed.DestroyNow;
        Show(Logging("behind"), doomed);

        World.TapAt(Middle);
        Step(30);
        World.TapAt(Middle);

        Assert.Equal(["behind"], log);
    }

    /// <summary>
    /// With the cover shown, a second click on the same spot is dropped, even if one long frame of
    /// 2 seconds lies between. A click 20 away counts as one of its own and reaches the cover.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 0.1, "first first")]
    [InlineData(true, 0, 0.1, "first")]
    [InlineData(true, 0, 2, "first")]
    [InlineData(true, 20, 0.1, "first cover")]
    public void ADoubleClickDoesNotPressAButtonThatItsFirstClickBroughtUp(
        bool isCovered, float movedBy, double nextFrame, string clicks)
    {
        Button first = Logging("first"), cover = Logging("cover");
        cover.Active = false;
        first.Clicked += () => cover.Active = isCovered;
        Show(first, cover);

        World.TapAt(Middle);
        World.Step(nextFrame);
        World.TapAt(Middle + new Vector2(movedBy, 0));

        Assert.Equal(clicks.Split(' '), log);
    }

    [Theory]
    [InlineData(0.1)]
    [InlineData(0.2)]
    [InlineData(0.4)]
    public void ARunOfClicksPaysForNothingThatComesUnderThePointer(double pace)
    {
        Button first = Logging("first"), price = Logging("price");
        (price.Pays, price.Active) = (true, false);
        first.Clicked += () => price.Active = true;
        Show(first, price);

        for (int clicks = 0; clicks < 12; clicks++)
        {
            // The taps wander by 0, 5 and 10, which is too little to count as separate clicks.
            World.TapAt(Middle + new Vector2(5 * (clicks % 3), 0));
            // Two frames are taken off for the tap itself, so that clicks follow each other at the
            // given pace. At 0.4 the run lasts almost five seconds, so the protection must be
            // renewed by each click and not run out after the button appears.
            Advance(pace - (2 * FrameSeconds));
        }

        Assert.Equal(["first"], log);
        // A pause of half a second, longer than any pace tested, ends the run, and the next tap
        // pays.
        Advance(0.5);
        World.TapAt(Middle);
        Assert.Equal(["first", "price"], log);
    }

    [Theory]
    [InlineData(true, 4)]
    [InlineData(false, 1)]
    public void OnlyARepeatablePurchaseIsMadeAtEveryClickOfARun(bool isRepeatable, int purchases)
    {
        var price = new Button(() => log.Add("price")) { Pays = true, IsRepeatable = isRepeatable };
        Show(price.Sized(100));

        for (int clicks = 0; clicks < 4; clicks++)
            World.TapAt(Middle);

        Assert.Equal(purchases, log.Count);
    }

    [Fact]
    public void AButtonEnabledDuringARunOfClicksSellsOnceAndVisiblyRefusesTheRest()
    {
        bool isForSale = false;
        var price = new Button(() => log.Add("price")) { Pays = true, EnabledWhen = () => isForSale };
        Show(price.Sized(100));

        for (int clicks = 0; clicks < 6; clicks++)
        {
            // The first two clicks meet a disabled button and the third buys. The others leave the
            // count at 1 but set off a tween, which is the visible refusal.
            isForSale = clicks >= 2;
            World.TapAt(Middle);
            Assert.Equal((clicks >= 2 ? 1 : 0, clicks > 2), (log.Count, price.IsTweening()));
        }
    }

    [Fact]
    public void ADisabledButtonSaysWhyUnlessItsWholeCanvasIsDisabled()
    {
        Button button = Logging("click");
        (button.EnabledWhen, button.OnForbiddenClick) = (() => false, () => log.Add("why"));
        Canvas canvas = Show(button);

        World.TapAt(Middle);
        // With the whole canvas disabled the second tap gives no reason, yet it still counts as
        // taken by the interface.
        canvas.Interactable = false;
        World.TapAt(Middle);

        Assert.Equal(["why"], log);
        Assert.True(UiPointer.Current.TookTouch);
    }

    [Fact]
    public void RaysRunFrontToBackThroughCanvasesAndGroups()
    {
        // Only three buttons can be hit. The overlay canvas comes first although it is the first
        // child. BlocksRays = false also holds for a canvas nested below, the clipped button shows
        // only in a far corner, and zoom 0 leaves no area.
        Show(
            new Canvas(SortingLayer.Overlay) { Children = [Logging("lifted")] },
            Logging("back"),
            Logging("front"),
            new Widget { BlocksRays = false, Children = [Logging("passed"), new Canvas { Children = [Logging("passed too")] }] },
            new Widget { Clips = true, Children = [Logging("clipped").Sized(2000)] }.At(0, 0, 10, 10),
            new Widget { Zoom = 0, Children = [Logging("shrunk")] });

        Assert.Equal(["lifted", "front", "back"], UiPointer.Current.Raycast(Middle).Select(hit => hit.Name));
    }

    [Fact]
    public void AButtonInTheWorldIsFoundThroughTheCameraAndLeavesTheTouchToTheWorld()
    {
        World.Root.AddChildWith(new Camera()).Owner.Position = new Vector2(0, 3000);
        World.Root.AddChild(new WorldCanvas(100, 100) { Position = new Vector2(100, 3200), Children = [Logging("table")] });
        Step();

        // The canvas lies (100, 200) from the camera's position, so it appears that far from the
        // middle of the screen.
        World.TapAt(Middle + new Vector2(100, 200));

        Assert.Equal(["table"], log);
        // Unlike a button on a screen canvas, this one is clicked without claiming the touch.
        Assert.False(UiPointer.Current.TookTouch);
    }

    [Fact]
    public void AScrollViewTakesTheDragFromItsButtonAndGlidesOn()
    {
        ScrollView view = ShowList();

        World.Drag(Middle, Middle + new Vector2(0, 100));
        float released = view.Scroll.Y;
        Advance(1);

        // The drag began on the button but was taken over by the view, so no click follows.
        Assert.Empty(log);
        // The content follows the finger, give or take a little, and then glides at least another
        // 100 without it.
        Assert.InRange(released, 95, 115);
        Assert.True(view.Scroll.Y > released + 100);
    }

    [Fact]
    public void TheSoftEdgeResistsAndSpringsBack()
    {
        ScrollView view = ShowList();

        World.Drag(Middle, Middle - new Vector2(0, 100));
        // At the start of the list there is nothing to pull in, so a drag of 100 moves it by only
        // 20 to 60. It then returns exactly to the start, where VerticalPosition is 1.
        Assert.InRange(view.Scroll.Y, -60, -20);
        Advance(1);

        Assert.Equal(1, view.VerticalPosition);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(-700, false)]
    [InlineData(700, false)]
    public void TheWheelScrollsToTheEndAndNoFurtherAlsoBesideTheGame(float fromMiddle, bool isTaken)
    {
        ScrollView view = ShowList();
        InputState.Current.MousePosition = Middle + new Vector2(fromMiddle, 0);

        // Far more than the list is long, so the scrolling must stop at the end, which is 0.
        // Beside the game the list scrolls too, but TookWheel stays false.
        InputState.Current.TurnWheel(-100);
        Step();
        Assert.Equal(isTaken, UiPointer.Current.TookWheel);
        Advance(1);

        Assert.Equal(0, view.VerticalPosition, 0.001);
    }

    [Fact]
    public void TheWheelMovesNothingThatAFingerHoldsNorAfterItHasLetGo()
    {
        ScrollView view = ShowList();
        World.Drag(Middle, Middle + new Vector2(0, 100), release: false);
        InputState.Current.MousePosition = Middle;

        InputState.Current.TurnWheel(-3);
        Advance(1);
        // Lets go where the finger has rested for a second, so there is no speed left to glide on.
        // The wheel turn made meanwhile must not be caught up on either.
        InputState.Current.Release(0, Middle + new Vector2(0, 100));
        Advance(1);

        Assert.InRange(view.Scroll.Y, 95, 115);
    }

    [Fact]
    public void ASliderKeepsItsDragInsideAScrollView()
    {
        var slider = new Slider(new Image(), new Widget()) { Min = 1, Max = 5, Step = 1 };
        var view = new ScrollView(new Widget { Height = 2000, Children = [slider.At(0, 190, 400, 20)] });
        Show(view.Sized(400));

        World.Drag(Middle, Middle + new Vector2(90, 150));

        // Five values over a width of 400 lie 100 apart and the middle is 3, so 90 to the right
        // gives 3.9, rounded to 4. The 150 upwards must not scroll the view.
        Assert.Equal((4, 0), (slider.Value, view.Scroll.Y));
    }

    private ScrollView ShowList()
    {
        // The row is one large button of 2000 in a view of 400, so each drag from the middle
        // starts on a button and there are 1600 to scroll.
        ScrollView view = new ScrollView(new Column { Children = [Logging("row").Sized(400, 2000)] }).Sized(400);
        Show(view);
        return view;
    }

    private Button Logging(string name) => new Button(() => log.Add(name)).Named(name).Sized(100);

    private Canvas Show(params Widget[] widgets)
    {
        Canvas canvas = World.Root.AddChild(new Canvas().Holding(widgets));
        // Places the widgets. Without this step, the input that follows would have no laid-out
        // buttons to hit.
        Step();
        return canvas;
    }
}
