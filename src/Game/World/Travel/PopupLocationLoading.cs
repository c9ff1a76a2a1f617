/*
 * Covers the screen with an airship, drifting clouds and three blinking dots while a journey runs.
 * Show fades it in and Hide fades it out, both through one tween, and TravelManager waits for
 * IsFading to end before it loads the new look. Clouds and dots are worked out afresh from Age,
 * the real time since the popup was created, so they keep no state of their own.
 */
namespace Greenstack.Game;

/// <summary>The airship above the clouds, which covers the screen during a journey.</summary>
public sealed class PopupLocationLoading : BasePopup
{
    private const float FaintestAlpha = 0.2f;
    private const int DotCount = 3;
    private const float DotsPerSecond = 4;

    /// <summary>Where each cloud starts, its size, and its speed in units per second.</summary>
    private static readonly (string Sprite, float X, float Y, float Zoom, float Speed)[] Clouds =
    [
        ("map/cloud-c", 380, 92, 0.6f, 70),
        ("map/cloud-c", 94, 146, 0.9f, 110),
        ("map/cloud-b", 452, 236, 0.8f, 140),
        ("map/cloud-c", 60, 556, 0.8f, 120),
        ("map/cloud-b", 500, 606, 0.95f, 190),
        ("map/cloud-a", 270, 840, 1.2f, 60),
        ("map/cloud-a", 40, 810, 1.5f, 60),
        ("map/cloud-a", 510, 800, 1.4f, 60),
        ("map/cloud-a", 760, 830, 1.4f, 60),
        ("map/cloud-a", 110, 930, 1.7f, 110),
        ("map/cloud-a", 430, 940, 1.7f, 110),
        ("map/cloud-a", 740, 925, 1.7f, 110),
    ];

    private readonly double shownAt = FrameTime.RealNow;
    private Tween fade;

    public PopupLocationLoading()
    {
        Entrance = PopupEntrance.None;
        TapAnywhereToHide = false;
        Overlay.SetSprite("outdoor/sky-day");
        Overlay.Color = Color.White;
    }

    public float FadeDuration { get; init; } = 0.3f;

    public bool IsFading => fade.IsRunning;

    private float Age => (float)(FrameTime.RealNow - shownAt);

    public override void Show()
    {
        base.Show();
        fade.Kill();
        fade = RootCanvas.TweenFade(1, FadeDuration).From(FaintestAlpha).Unscaled();
    }

    public override void Hide(bool force)
    {
        // A call during a running fade does nothing, so a repeated Hide doesn't start the fade
        // again. Fading out takes twice FadeDuration, 0.6 seconds by default, and the popup is
        // really hidden only when that ends.
        if (!IsFading)
            fade = RootCanvas.TweenFade(FaintestAlpha, 2 * FadeDuration).Eased(Ease.InCubic).Unscaled().OnComplete(Leave);
    }

    protected override Widget Build() => new Widget().Stretch().Holding(
    [
        new Icon("ui/glow", 620) { Alpha = 0.45f }.CenterAt(270, 420),
        .. Clouds.Select(Cloud),
        new Airship(zoom: 2.4f).CenterAt(280, 400),
        new UILocSheet("popup-travel-title", TextStyles.Title with { Size = 30 }).CenterAt(270, 630),
        .. Enumerable.Range(0, DotCount).Select(Dot),
    ]);

    /// <summary>
    /// Goes to the base class, because this class's own Hide would fade instead of closing.
    /// </summary>
    private void Leave() => base.Hide(force: false);

    private Widget Cloud((string Sprite, float X, float Y, float Zoom, float Speed) cloud)
    {
        const float Margin = 220;
        const float Lap = Screen.Width + (2 * Margin);
        Image image = new Image(cloud.Sprite) { Zoom = cloud.Zoom }.CenterAt(Screen.Width + Margin, cloud.Y);
        // Each cloud rests 220 units beyond the right edge and is shifted left from there, at age
        // 0 just far enough to stand at its X. The remainder sends it back to the right once it is
        // 220 units past the left edge. A cloud at 452 with speed 140 is at 172 after two seconds
        // and wraps after 672 / 140 = 4.8.
        image.OnRefresh = () => image.Offset = new Vector2(-((Screen.Width + Margin - cloud.X + (Age * cloud.Speed)) % Lap), 0);
        return image;
    }

    private Widget Dot(int index)
    {
        Icon dot = new Icon("ui/dot", 20).CenterAt(242 + (28 * index), 680);
        // The lit dot moves on every quarter of a second. At age 0.6, 2.4 is cut to 2, which
        // lights the third dot.
        dot.OnRefresh = () => dot.SetSprite((int)(Age * DotsPerSecond) % DotCount == index ? "ui/dot-on" : "ui/dot");
        return dot;
    }
}
