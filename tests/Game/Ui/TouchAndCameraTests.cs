/*
 * Checks how touches are told apart as taps or scrolls, and how the shop camera glides, springs
 * back and obeys the wheel. A Target under a fixed screen spot counts the touches that reach it,
 * while the camera's height shows whether the view moved. Input goes in through simulated drags,
 * taps and presses, and frames must run before its effect can be read. The target stays put in the
 * world when the camera moves, so a test that moves the view has to place it under the spot again.
 */
namespace Greenstack.Tests;

public sealed class TouchAndCameraTests : IDisposable
{
    private static readonly Vector2 Spot = new(200, 400);

    /// <summary>
    /// Field initialisers run in the order they are written, and the camera below can be looked up
    /// only once this boot has made the scene.
    /// </summary>
    private readonly TestGame game = TestGame.Boot();
    private readonly DraggableCamera camera = GameScene.Required.DraggableCamera;
    private readonly Target target = new();

    public TouchAndCameraTests()
    {
        game.Run(1);
        game.World.Scenes.ActiveRoot.AddChildWith(target).Owner.Position = camera.Camera.ScreenToWorld(Spot);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A finger that moves one unit less than ScrollMoveDelta still taps. In each case the target
    /// hears the touch start, so Starts is 1 even when the touch becomes a scroll.
    /// </summary>
    [Theory]
    [InlineData(0, 1, false)]
    [InlineData(TouchController.ScrollMoveDelta - 1, 1, false)]
    [InlineData(60, 0, true)]
    public void AFingerTapsOrScrollsButNeverBoth(float way, int taps, bool scrolls)
    {
        float before = camera.Owner.Y;

        game.World.Drag(Spot, Spot - new Vector2(0, way));

        Assert.Equal((1, taps, scrolls), (target.Starts, target.Taps, TouchController.DidScrollLastTouch));
        Assert.Equal(scrolls, camera.Owner.Y > before);
    }

    /// <summary>
    /// A tap during a glide or a scroll by code only halts the view, so Taps stays 0. Movement from
    /// the wheel doesn't swallow the tap. Once the view is at rest, a second tap counts in each
    /// case.
    /// </summary>
    [Theory]
    [InlineData("glide", 0)]
    [InlineData("journey", 0)]
    [InlineData("wheel", 1)]
    public void ATapThatStopsTheViewPressesNothing(string movement, int taps)
    {
        camera.Owner.Y = 100;
        if (movement == "glide")
            camera.currentMomentum = new Vector2(0, 900);
        else if (movement == "journey")
            camera.ScrollTo(camera.CameraMaxY, 10);
        else
            camera.TurnWheel(1);
        game.Run(0.1);
        target.Owner.Position = camera.Camera.ScreenToWorld(Spot);

        game.World.TapAt(Spot);
        Assert.Equal(taps, target.Taps);

        game.Run(1);
        target.Owner.Position = camera.Camera.ScreenToWorld(Spot);
        game.World.TapAt(Spot);
        Assert.Equal(taps + 1, target.Taps);
    }

    /// <summary>
    /// The finger goes down on the popup and comes up after Escape has closed it. The target below
    /// must see neither a start nor a tap from that touch, but must answer the next one.
    /// </summary>
    [Fact]
    public void TheTapThatClosesAScreenDoesNotFallThroughIt()
    {
        PopupController.Required.Get<PopupQuitGame>();
        game.Run(0.5);
        InputState.Current.Press(0, Spot);
        game.Step();

        game.World.PressKey(Key.Escape);
        game.Run(0.5);
        InputState.Current.Release(0, Spot);
        game.Run(0.1);
        Assert.Equal((0, 0), (target.Starts, target.Taps));

        game.World.TapAt(Spot);
        Assert.Equal(1, target.Taps);
    }

    [Fact]
    public void AFlickGlidesOnAndComesToRest()
    {
        game.World.Drag(Spot, Spot - new Vector2(0, 60), frames: 8);
        float released = camera.Owner.Y;

        game.Run(4);
        float rested = camera.Owner.Y;
        game.Run(1);

        // The view has to travel at least 50 further after the release, stay below the roof, and
        // then stand exactly still for a second.
        Assert.InRange(rested, released + 50, camera.CameraMaxY);
        Assert.Equal(rested, camera.Owner.Y);
    }

    /// <summary>
    /// With frames of 0.1 seconds there is a single move between press and release, so the scroll
    /// must be recognised from very few samples.
    /// </summary>
    [Fact]
    public void AFlickThatLastsOnlyThreeFramesAlsoScrolls()
    {
        float before = camera.Owner.Y;
        InputState.Current.Press(0, Spot);
        game.Step(0.1);
        InputState.Current.Move(0, Spot - new Vector2(0, 40));
        game.Step(0.1);
        InputState.Current.Release(0, Spot - new Vector2(0, 80));
        game.Run(4, frame: 0.1);

        Assert.InRange(camera.Owner.Y, before + 50, camera.CameraMaxY);
    }

    /// <summary>
    /// The finger travels 800, but the view may pass its lower end by no more than
    /// MaxScrollPastEdge, and by at least 40 to show that it gives way.
    /// </summary>
    [Fact]
    public void TheViewGivesWayALittleAtItsEndAndSpringsBack()
    {
        game.World.Drag(new Vector2(200, 150), new Vector2(200, 950), frames: 40, release: false);
        Assert.InRange(camera.Owner.Y, camera.CameraMinY - DraggableCamera.MaxScrollPastEdge, camera.CameraMinY - 40);

        InputState.Current.Release(0, new Vector2(200, 950));
        game.Run(2);

        Assert.Equal(camera.CameraMinY, camera.Owner.Y);
    }

    [Fact]
    public void AScrollByCodeOutlastsTheSpring()
    {
        camera.Owner.Y = camera.CameraMinY - 100;
        // This frame lets the spring start pulling back, so that ScrollTo has something to
        // override.
        game.Step();

        camera.ScrollTo(camera.CameraMaxY, 0.5f);
        game.Run(2);

        Assert.Equal(camera.CameraMaxY, camera.Owner.Y);
    }

    [Fact]
    public void TheWheelIsIgnoredWhileAFingerDrags()
    {
        camera.Press(true);
        camera.TurnWheel(1);
        // Moved after the wheel turn, so any wheel movement still pending would carry the view
        // away from 560.
        camera.Owner.Y = 560;
        game.Run(2);

        Assert.Equal(560, camera.Owner.Y);
    }

    [Fact]
    public void TheWheelStopsAtTheRoofWhichRisesWithANewRoom()
    {
        InputState.Current.MousePosition = Spot;
        InputState.Current.TurnWheel(100);
        game.Run(2);
        float top = camera.Owner.Y;
        Assert.Equal(camera.CameraMaxY, top);

        // Changing the count alone tells the camera nothing; the event that follows makes it work
        // out CameraMaxY anew.
        game.State.CurrentLocationState!.ExpansionsAdded++;
        GameEvents.Trigger_GrowRoomExpanded();

        Assert.Equal(top + ShopLayout.GroupHeight(5), camera.CameraMaxY);
    }

    /// <summary>
    /// The player is in shop 1. Renovating that shop takes the view away from the roof, while
    /// renovating shop 2 leaves it there.
    /// </summary>
    [Theory]
    [InlineData("1", false)]
    [InlineData("2", true)]
    public void ARenovationMovesTheViewOnlyInTheShopThatIsRenovated(string renovated, bool stays)
    {
        game.State.CurrentLocationState.ExpansionsAdded = 1;
        GameEvents.Trigger_GrowRoomExpanded();
        camera.Owner.Y = camera.CameraMaxY;

        game.State.Unlocked(renovated).Prestige();
        game.Run(1);

        Assert.Equal(stays, camera.Owner.Y == camera.CameraMaxY);
    }

    /// <summary>
    /// With no time passing, a speed worked out as distance over time would be infinite or not a
    /// number. NaN compares below any number, so the range check would catch that too.
    /// </summary>
    [Fact]
    public void ADragWhileTimeStandsStillDoesNotLoseTheCamera()
    {
        FrameTime.Scale = 0;
        game.World.Drag(Spot, Spot - new Vector2(0, 100));
        FrameTime.Scale = 1;
        game.Run(1);

        Assert.InRange(camera.Owner.Y, camera.CameraMinY, camera.CameraMaxY);
    }

    /// <summary>
    /// Counts starts and taps apart, because a touch can start here and still end as a scroll.
    /// </summary>
    private sealed class Target : TouchableObject
    {
        public int Starts { get; private set; }

        public int Taps { get; private set; }

        public override void TouchStarted(Touch touch) => Starts++;

        public override void Tapped(Touch touch) => Taps++;

        protected override void OnAttach()
        {
            Owner.Add(new SortingGroup { Layer = SortingLayer.Foreground });
            AddTouchArea(Rect.Around(Vector2.Zero, new Vector2(200)));
        }
    }
}
