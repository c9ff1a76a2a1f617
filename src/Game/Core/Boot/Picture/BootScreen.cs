/*
 * Draws the boot by polling PreloaderScene every frame, so the loaders need not know about this
 * screen. OnAttach lays out the picture under a veil, which OnUpdate fades once the art is there.
 * Run copies progress, message and error to the widgets while the boot scene lives; afterwards
 * Leave plays the transition if the play scene exists and the town was seen, and otherwise the
 * screen goes at once. Taps and OnUpdate share secondsToStay, which Leave waits for.
 */
namespace Greenstack.Game;

/// <summary>
/// What the player sees of the boot. It outlives the boot scene by a moment: the play scene starts behind it as soon as it
/// can, and then the view dives into the little house.
/// </summary>
public sealed class BootScreen(PreloaderScene boot) : Singleton<BootScreen>
{
    /// <summary>A picture that disappeared any sooner would only flicker. A tap cuts the wait short.</summary>
    private const float ShortestStaySeconds = 1.1f;
    private const float UnveilSeconds = 0.25f;
    private const float LeaveSeconds = 0.45f;
    private const float LeaveZoom = 1.7f;

    private static readonly TextStyle MessageStyle =
        TextStyles.Outlined(17, Palette.DarkOutline) with { Weight = FontWeight.SemiBold };

    private static readonly TextStyle CornerStyle = MessageStyle with { Size = 12, Outline = 2.4f };

    private static readonly ParticleStyle TapSparks = new()
    {
        Sprites = ["plants/bud-emerald", "plants/bud-violet", "plants/bud-amber", "ui/spark", "ui/spark-small"],
        Burst = 10,
        Speed = (120, 260),
        Direction = (20, 160),
        Zoom = (0.5f, 0.9f),
        Spin = (-240, 240),
        Gravity = 620,
    };

    /// <summary>
    /// Keeps these atlases in use for as long as the screen exists; OnDestroy gives the hold back.
    /// </summary>
    private readonly AtlasHold art = SpriteCatalog.Current.Hold("boot", "look-1", "outdoor", "outdoor/skyline-1", "shop");
    private readonly Canvas canvas = new();
    private readonly BootTown town = new();
    private readonly Image logo = new("brand/logo");
    private readonly BootBar bar = new();
    private readonly Label message = new("", MessageStyle);
    private readonly UILocSheet playerId = new(null, CornerStyle);
    private readonly ParticleEmitter sparks = new(TapSparks);

    /// <summary>Covers the art until all of it has loaded.</summary>
    private readonly ColorFill veil = new(Palette.Hex(0x58bdf0));

    private BootErrorPanel? errorPanel;
    /// <summary>
    /// Counts down from the moment the art has loaded, not from the start of the boot, so slow
    /// loading doesn't use up the time the picture is visible.
    /// </summary>
    private float secondsToStay = ShortestStaySeconds;

    protected override void OnAttach()
    {
        var tapArea = new Button { Name = "Boot picture", PressedZoom = 1 };
        tapArea.Pressed += AnswerTap;
        veil.Alpha = art.IsDone ? 0 : 1;
        // Without this the screen would go with the boot scene, and Run could never reach Leave.
        Owner.Add(new KeepAcrossScenes());
        // The order is the layering: the veil lies over town, logo and bar, while message, id and
        // version come after it and stay readable during loading.
        Owner.AddChild(canvas).Holding(
            tapArea.Stretch(),
            new Widget().At(0, Screen.Height, 0, 0).Holding(new SceneObject().With(town)),
            logo.CenterAt(270, 122),
            bar.At(36, 888).Wide(468),
            veil.Stretch(),
            message.CenterAt(270, 931).Wide(440),
            playerId.At(14, 949, Anchor.Left),
            new Label(PreloaderScene.VersionText, CornerStyle).At(526, 949, Anchor.Right),
            new Widget().Stretch().Holding(new SceneObject().With(sparks)));
    }

    protected override void OnStart() => StartRoutine(Run());

    protected override void OnUpdate()
    {
        if (!art.IsDone)
            return;

        // A long frame mustn't swallow the whole fade.
        float seconds = Math.Min(FrameTime.Delta, 0.05f);
        // With the step capped at 0.05 of 0.25 seconds, one frame takes away at most a fifth of
        // the veil.
        veil.Alpha = Math.Max(0, veil.Alpha - (seconds / UnveilSeconds));
        secondsToStay -= FrameTime.Delta;
    }

    protected override void OnDestroy() => art.Dispose();

    private IEnumerator<Wait> Run()
    {
        // By then the player's options and id have been loaded.
        yield return Wait.EndOfFrame;
        SoundManager.PlayBootMusic();
        if (boot.PlayerIDText is { Length: > 0 } id)
            playerId.SetText("label-gameID-wData", $" {id}");

        while (boot.IsAlive)
        {
            ShowBoot();
            yield return Wait.NextFrame;
        }

        // After a retry a new boot screen has taken over.
        if (GameScene.Instance is not null && town.WasSeen)
            yield return Wait.For(Leave());
        Owner.DestroyNow();
    }

    private void ShowBoot()
    {
        bar.Progress = boot.ProgressBarProgress;
        message.Active = boot.Error is null;
        // The panel is made once, at the first frame with an error. An empty step text is skipped
        // below, so the previous message stays until the next step has something to say.
        if (boot.Error is not null)
            errorPanel ??= canvas.AddChild(new BootErrorPanel(boot));
        else if (boot.ProgressText is { Length: > 0 } step)
            message.Text = step;
    }

    private IEnumerator<Wait> Leave()
    {
        // The play scene is already there, so the canvas moves to the overlay layer to stay in
        // front of it.
        canvas.Layer = SortingLayer.Overlay;
        canvas.Order = OverlayOrder.BootScreen;
        errorPanel?.Active = false;
        // The boot scene can vanish before its last progress report, so the bar is sent to the end
        // here. From 0.8 it takes 0.2 / 1.6 = 0.125 seconds.
        bar.Progress = 1;
        yield return Wait.Until(() => bar.HasArrived);
        message.Text = LocalizationController.Format("preload-done");
        // A tap shortens just the first condition; the location's art must be complete in any
        // case.
        yield return Wait.Until(() => secondsToStay <= 0 && LocationSkinManager.Instance.ArtProgress >= 1);

        // From here on touches may pass through to the play scene, although the picture is still
        // fading.
        canvas.BlocksRays = false;
        canvas.TweenZoom(LeaveZoom, LeaveSeconds).Eased(Ease.InQuad).Unscaled();
        Tween fade = canvas.TweenFade(0, LeaveSeconds).Eased(Ease.InOutSine).Unscaled();
        yield return Wait.Until(() => !fade.IsRunning);
    }

    private void AnswerTap()
    {
        // While the boot still runs, a tap is mere play and leaves the minimum stay untouched.
        if (!boot.IsAlive)
            secondsToStay = 0;
        // Sparks move to the finger if there is exactly one touch; otherwise they burst where they
        // last were.
        if (InputState.Current.Touches is [Touch touch])
            sparks.Owner.WorldPosition = touch.Position;
        sparks.Play();
        // Finishing the running punch first puts the logo back to its normal size, so quick taps
        // don't add up.
        logo.KillTweens(complete: true);
        logo.PunchZoom(0.05f, 0.35f, vibrato: 4);
        town.House.Cheer();
        SoundManager.Play("Customer-Tap");
    }
}
