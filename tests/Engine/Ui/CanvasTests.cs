/*
 * Checks the drawing order, updating, memory use and keyboard input of canvases. Tests build a
 * small canvas under World.Root and step the world. Where drawing matters they pass picture, whose
 * SpriteLog notes each sprite drawn, and Drawn turns that into names from back to front.
 */
namespace Greenstack.Tests;

public sealed class CanvasTests : WorldTest
{
    /// <summary>
    /// SpriteLog has to be set for Drawn to have anything to read.
    /// </summary>
    private readonly DrawList picture = new() { SpriteLog = [] };

    [Fact]
    public void ArtBelowAWidgetIsDrawnInItsPlaceWithItsClipAndAlpha()
    {
        // The camera looks far away, so the art shows up only if it is drawn with the canvas and
        // not as part of the world.
        World.Root.AddChildWith(new Camera()).Owner.Position = new Vector2(5000);
        // The Overlay layer must have no effect here: the art stays between its widget's
        // neighbours.
        var art = new SceneObject { Components = [new SpriteRenderer(Square("art")) { Layer = SortingLayer.Overlay }] };
        var frame = new Widget { Clips = true, Alpha = 0.5f, Children = [art] }.Sized(6);
        World.Root.AddChild(new Canvas { Children = [new Image(Square("behind")), frame, new Image(Square("before"))] });

        World.Step(FrameSeconds, picture);

        Assert.Equal(["behind", "art", "before"], Drawn());
        Assert.Equal(frame.ScreenRect, picture.Batches[1].Clip);
        // Half of 255 is 127.5, rounded to 128.
        Assert.Equal(128, picture.Quads[1].Color.A);
    }

    [Fact]
    public void ANestedCanvasSortsByItsOwnLayer()
    {
        var lifted = new Canvas(SortingLayer.Overlay) { Children = [new Image(Square("lifted"))] };
        World.Root.AddChild(new Canvas(SortingLayer.Popup) { Children = [new Image(Square("popup"))] });
        // The nested canvas leaves its parent's place and is drawn after the popup, which lies
        // above the HUD.
        World.Root.AddChild(new Canvas(SortingLayer.Hud) { Children = [lifted, new Image(Square("hud"))] });

        World.Step(FrameSeconds, picture);

        Assert.Equal(["hud", "popup", "lifted"], Drawn());
    }

    [Fact]
    public void ACanvasOutOfSightIsUpdatedOnlyWhenTheCameraArrives()
    {
        Camera camera = World.Root.AddChildWith(new Camera());
        int asked = 0;
        // The label shows how often its source was asked. Asking at each of the eleven steps would
        // lead to a much higher number than 2.
        var label = new NumberLabel(() => ++asked, number => $"{number}");
        World.Root.AddChild(new WorldCanvas(100, 100) { Y = 3000, Children = [label] });

        Step(10);
        camera.Owner.Y = 3000;
        Step();

        Assert.Equal("2", label.Text);
    }

    [Fact]
    public void AQuietFrameLeavesNoGarbage()
    {
        World.Root.AddChild(new Canvas().Holding(new ScrollView(new Column().Holding(
            new NumberLabel(() => 5, number => $"{number}").ShownWhen(() => true),
            new Button("ui/btn-green") { EnabledWhen = () => true, Children = [new Label(() => "Go")] },
            new Image("ui/bar-thin-green") { FillSource = () => 0.5f },
            new TextInput(new TextStyle())))));
        // A list without a SpriteLog, since a growing log would allocate memory too. The five
        // frames before the measurement let one-time allocations happen first.
        var plain = new DrawList();
        for (int i = 0; i < 5; i++)
            World.Step(FrameSeconds, plain);

        Assert.Equal(0, Garbage.Of(() => World.Step(FrameSeconds, plain), times: 100));
    }

    [Fact]
    public void AFieldTakesTheKeyboardFromATapUntilEnter()
    {
        string? submitted = null;
        TextInput field = new TextInput(new TextStyle()) { MaxLength = 4 }.Sized(200, 40);
        field.Submitted += text => submitted = text;
        World.Root.AddChild(new Canvas { Children = [field] });

        World.Tap(field);
        // The "<" is refused and MaxLength cuts the rest to "Mira". Left moves the caret before
        // the "a", and Backspace removes the "r". Enter ends the input, so the second Backspace
        // changes nothing.
        InputState.Current.Type("M<iraculous");
        World.PressKey(Key.Left);
        World.PressKey(Key.Backspace);
        World.PressKey(Key.Enter);
        World.PressKey(Key.Backspace);

        Assert.Equal(("Mia", "Mia"), (submitted, field.Text));

        // On a slow computer, the last letter may come together with a click elsewhere.
        World.Tap(field);
        // Nothing steps the world between the letter and the tap, so the letter must reach the
        // field before the tap takes the keyboard away.
        InputState.Current.Type("m");
        World.TapAt(new Vector2(400, 400));
        Assert.Equal("Miam", field.Text);
    }

    /// <summary>
    /// Ten by ten pixels of four bytes each.
    /// </summary>
    private static Sprite Square(string name) => Sprite.FromPixels(name, 10, 10, new byte[400]);

    private IEnumerable<string> Drawn() => picture.SpriteLog!.Select(entry => entry.Sprite.Name);
}
