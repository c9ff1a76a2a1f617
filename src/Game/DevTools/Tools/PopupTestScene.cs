/*
 * Sets up a small scene for trying out screens, banners, text keys and the inspecting components.
 * Build adds the camera and the controllers, then a sample worker, then a panel whose rows come
 * from TextKeys and Arrow. Those two create the components under test and hand them to the buttons
 * through closures, so no fields are needed.
 */
using static Greenstack.Game.CheatLook;

namespace Greenstack.Game;

/// <summary>A scene without the shop, in which screens, banners, texts and the small inspecting tools can be tried.</summary>
public static class PopupTestScene
{
    public const int BuildIndex = 2;

    private const float FadeSeconds = 0.3f;

    public static SceneDefinition Definition => new(BuildIndex, "PopupTest", Build);

    private static void Build(SceneObject scene)
    {
        scene.AddChildWith(new Camera());
        scene.AddChildWith(new PopupController());
        scene.AddChildWith(new OverlayMessageManager());
        scene.AddChildWith(new AlertBannerController());
        // Worker is passed as a factory; InstantiationDemo calls it when it starts and hangs the
        // result below its own object, which stands at this position.
        scene.AddChildWith(new InstantiationDemo(Worker)).Owner.Position = new Vector2(120, -400);

        var tools = new Panel { Width = 420, Gap = 8 };
        scene.AddChild(new Canvas(SortingLayer.Background)).AddChild(tools.Pin(Anchor.Top, 40, 150).Holding(
            Heading("Screens and banners"),
            GamePage.TryOut(),
            Heading("Text keys, answered in the log"),
            TextKeys(),
            Heading("The arrow below"),
            Arrow(scene),
            Line(ControlForAnyScene(Tone.Green, "Back to the game", QuickNavigationTmp.GoToGame))));
    }

    private static SceneObject Worker()
    {
        // The object and its outfit must get the same puppet, hence the variable.
        var puppet = new Puppet("worker");
        return new SceneObject("Worker") { Components = [puppet, new Outfit(puppet)] };
    }

    private static Row TextKeys()
    {
        InputField keys = Field("Keys", "label-ok");
        var tester = new LocKeyTester();
        return Line(keys, ControlForAnyScene(Tone.Violet, "Look up", LookUp)).With(tester);

        void LookUp()
        {
            // Spaces and commas both separate, and empty pieces are dropped: "label-ok, label-day"
            // gives two keys. A blank field gives none, and nothing is logged.
            tester.Keys = keys.Text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
            tester.Refresh();
        }
    }

    private static Column Arrow(SceneObject scene)
    {
        var picture = new SpriteRenderer(SpriteCatalog.Current.Get("ui/pointer-arrow"));
        SceneObject arrow =
            scene.AddChild(new SceneObject("Arrow") { Position = new Vector2(-100, -340), Components = [picture] });
        // This inspector puts the arrow back at GlobalPositionSet on each update, so the button
        // below has to change that value; a move of the object itself would be undone. One press
        // takes the height from -340 to -320. The screen inspector keeps its default of only
        // reading, so the two don't compete over the position.
        var inWorld = arrow.Add(new GlobalPositionInspector());
        var onScreen = arrow.Add(new ScreenPositionInspector());
        var bounds = arrow.Add(new DisplayBounds());
        // The animator is added to the arrow first, and the tester then gets that same instance to
        // flip its flag.
        var tester = arrow.Add(new PopupTester(arrow.Add(Fading(picture))));
        return Page(
            new Label(Facts, TextStyles.Small),
            Line(
                ControlForAnyScene(Tone.Violet, "Move up", () => inWorld.GlobalPositionSet += new Vector2(0, 20)),
                ControlForAnyScene(Tone.Violet, "Show or dim", tester.ToggleShow)));

        string Facts() => $"world {inWorld.GlobalPosition:0}, screen {onScreen.ScreenPosition:0}, width {bounds.Width:0}";
    }

    private static Animator Fading(SpriteRenderer picture)
    {
        // Each clip starts at the alpha where the other ends, 0.3 or 1, so a finished fade turns
        // round without a jump.
        var animator = new Animator(
            new AnimationClip("Dim", FadeSeconds).Track(1, 0.3f, Ease.Linear, alpha => picture.Alpha = alpha),
            new AnimationClip("Shown", FadeSeconds).Track(0.3f, 1, Ease.Linear, alpha => picture.Alpha = alpha));
        // The tester's flag picks the direction: true leads from Dim to Shown, false from Shown
        // back to Dim.
        return animator
            .When(() => animator.GetBool(PopupTester.ShowFlag), "Shown", from: "Dim")
            .When(() => !animator.GetBool(PopupTester.ShowFlag), "Dim", from: "Shown");
    }
}
