/*
 * Shows the opening story as a stack of pictures with a caption, and fades itself out at the end.
 * OnAttach builds the canvas, and OnStart starts the music and turns to the first picture. From
 * then on, taps on the picture or the arrow call NextPanelEasy, while the skip and start buttons
 * call EndScene, which unloads the intro. The panel number, counted from 1, decides the picture,
 * the caption, the dots and which buttons are visible.
 */
namespace Greenstack.Game;

/// <summary>The story that a new player sees first: five pictures, each of which waits for a tap.</summary>
public sealed class IntroManager : BaseComponent
{
    private const int PanelCount = 5;
    private const float FadeSeconds = 0.35f;

    /// <summary>Plays until the play scene starts the shop's own track.</summary>
    private const string Theme = "Map-Theme";

    /// <summary>The second click of a double click mustn't turn another page.</summary>
    private const double ShortestLook = 0.3;

    private readonly Canvas canvas = new(SortingLayer.Overlay, OverlayOrder.Intro);
    private readonly Widget pictures = new Widget().Stretch();
    private readonly UILocSheet caption = new(null, TextStyles.OnPaper(19, FontWeight.SemiBold)) { Wrap = true };
    private readonly Image captionFrame =
        new("ui/frame-small") { Padding = new Edges(30, 20, 30, 24), Width = 516, MinHeight = 122 };
    private AtlasHold? art;
    private int panel;
    private double turnedAt;

    public static SceneDefinition Definition =>
        new(3, GameSceneLoader.IntroSceneName, scene => scene.AddChildWith(new IntroManager()));

    private bool IsLast => panel == PanelCount;

    public void NextPanelEasy()
    {
        // The first call comes from OnStart with panel at 0 and skips the time check. Later, a tap
        // 0.2 seconds after a turn is ignored and one after 0.4 seconds counts. On the last
        // picture nothing turns, so panel never exceeds PanelCount.
        if (IsLast || (panel > 0 && FrameTime.WatchedNow - turnedAt < ShortestLook))
            return;
        panel++;
        turnedAt = FrameTime.WatchedNow;

        // The next picture loads while the player looks at this one.
        AtlasHold? before = art;
        // On panel 2 this holds pictures 2 and 3; on panel 5, Math.Min keeps it from asking for a
        // sixth. The new hold is taken before the old one is disposed, so that art needed by both
        // is held throughout.
        art = SpriteCatalog.Current.Hold(PictureName(panel), PictureName(Math.Min(panel + 1, PanelCount)), "advisors");
        before?.Dispose();

        // Must be read before the new picture is added, which then becomes the last child. The old
        // picture stays underneath until the new one has faded in, so no gap shows between them.
        SceneObject? previous = pictures.Children is [.., var last] ? last : null;
        Image picture = pictures.AddChild(new Image(PictureName(panel)).Pin(Anchor.Center));
        picture.TweenFade(1, FadeSeconds).From(0).OnComplete(() => previous?.Destroy());
        picture.TweenZoom(1.06f, 6).Eased(Ease.OutSine);
        caption.SetText($"intro-panel-{panel}");
        caption.Align = IsLast ? TextAlign.Center : TextAlign.Left;
        // The caption's fade ends 0.55 seconds after a turn, 0.2 waiting and 0.35 fading, but the
        // next turn is allowed after 0.3. A fade still running must stop before the new one
        // starts.
        caption.KillTweens();
        caption.Alpha = 0;
        Tweens.Sequence(caption).AppendInterval(0.2f).Append(caption.TweenFade(1, FadeSeconds));
    }

    public void EndScene()
    {
        // Comes before the fade, so that taps during it don't turn pages or end the scene again.
        canvas.BlocksRays = false;
        canvas.TweenFade(0, FadeSeconds).OnComplete(static () => GameSceneLoader.instance?.UnloadIntro());
    }

    protected override void OnAttach()
    {
        var forward = new TextButton(Tone.Green, null, NextPanelEasy, "ui/sym-arrow-right") { Name = "Next panel" };
        forward.Caption.Active = false;
        forward.Icon.Sized(34);
        Owner.AddChild(canvas).AddChild(new Curtain { FadeSeconds = FadeSeconds }.Stretch()).Holding(
            new GameButton(NextPanelEasy) { Name = "Intro picture", PressedZoom = 1, ClickSound = "Card-Flip" }.Stretch(),
            pictures,
            BuildDots().At(16, 24),
            new TextButton(Tone.Violet, "intro-skip", EndScene, "ui/sym-skip") { TextSize = 17, MinWidth = 116 }
                .Tall(48).Pin(Anchor.TopRight, -16, 17).ShownWhen(() => !IsLast),
            captionFrame.Pin(Anchor.Bottom, 0, -16).Holding(new Column { Gap = 14, Justify = Alignment.Center }.Holding(
                new Row { Gap = 14 }.Holding(caption.Flexible(), forward.Sized(84, 64).ShownWhen(() => !IsLast)),
                new Row { Justify = Alignment.Center }.ShownWhen(() => IsLast).Holding(
                    new TextButton(Tone.Green, "intro-start", EndScene) { TextSize = 23 }.Sized(270, 60)))));
    }

    protected override void OnStart()
    {
        SoundManager.PlayTheme(Theme);
        NextPanelEasy();
    }

    /// <summary>
    /// Turning a page disposes only the hold before it, so the last one is released here; art is
    /// null if no page was ever turned.
    /// </summary>
    protected override void OnDestroy() => art?.Dispose();

    private static string PictureName(int number) => $"intro/panel-{number}";

    /// <summary>
    /// A dot stays lit once its picture has been reached: on panel 3, dots 1 to 3 are lit.
    /// </summary>
    private Image BuildDots() => new Image(Pill.Dark) { Padding = new Edges(12, 7) }.Holding(
        new Row { Gap = 8 }.Holding([.. Enumerable.Range(1, PanelCount).Select(number =>
            new Icon("ui/dot", 14).Holding(new Icon("ui/dot-on", 17).Pin(Anchor.Center).ShownWhen(() => panel >= number)))]));
}
