/*
 * Celebrates one boost over the whole screen. Whoever creates the popup must call ShowBoost, which
 * fills the widgets that Build lays out, sets the time to count down and starts the animation for
 * the boost's kind. OnUpdate then lowers m_boostDuration, which the clock reads. That count is the
 * screen's own copy, so changing it doesn't touch the boosts that are running.
 */
namespace Greenstack.Game;

/// <summary>Covers the store with the boost that has just been used, and counts its time down.</summary>
public sealed class PopupStorePurchasedItem : BasePopup
{
    /// <summary>High enough to stay clear of the message that follows a purchase.</summary>
    private const float IconY = 332;
    private const float BounceSeconds = 0.4f;

    private static readonly ParticleStyle Leaves = new()
    {
        Sprites = ["ui/sym-leaf"],
        Colors = [Palette.Green, Palette.GainOnDark],
        Burst = 30,
        Lifetime = (1.2f, 1.9f),
        Speed = (260, 720),
        Spin = (-300, 300),
        Gravity = 420,
        Drag = 2,
    };

    private static readonly ParticleStyle Rain = new()
    {
        Sprites = ["icons/cash"],
        Rate = 24,
        Zoom = (0.5f, 0.75f),
        StreamSeconds = 1.5f,
        Area = new Vector2(Screen.Width, 40),
        Lifetime = (1.6f, 2.2f),
        Speed = (200, 380),
        Direction = (260, 280),
        Rotation = (0, 360),
        Spin = (-200, 200),
        Gravity = 260,
    };

    private readonly Image backdrop = new() { KeepsProportions = false };
    private readonly Icon iconImage = new(null, 212);
    private readonly Icon halo = new("ui/halo", 240);
    private readonly Confetti confetti = new(500, 600);
    private readonly Widget effects = new Widget().Stretch();
    private readonly UILocSheet upperBanner = new(null, TextStyles.Title with { Size = 30 });
    private readonly UILabel descriptionLabel = new() { Wrap = true };
    private readonly Pill countDown;
    /// <summary>
    /// In seconds. It may fall below zero while the screen stays open; the clock does the clamping.
    /// </summary>
    private double m_boostDuration;

    public PopupStorePurchasedItem()
    {
        Entrance = PopupEntrance.Fade;
        TapAnywhereToHide = false;
        // Rounding up keeps the last second in view: 0.3 left reads as 1s, and 0s appears only
        // when the time is up.
        var clock =
            new NumberLabel(() => Math.Ceiling(Math.Max(0, m_boostDuration)), FormatTime, Bar.TextStyle with { Size = 18 });
        countDown = new Pill(clock, "icons/timer", iconSize: 42).Sized(244, 32);
    }

    public void ShowBoost(ConsumableBoostSetting boost)
    {
        bool isIncome = boost.BoostType == ConsumableBoostType.InstantIncome;
        backdrop.Sprite = RarityFrames.LookupBackdrop(boost.Rarity);
        // Prefers a sprite named like the boost's picture with "-close-up" at the end, and falls
        // back to the picture itself.
        iconImage.Sprite = SpriteCatalog.Current.Find($"{boost.LargePicture?.Name}-close-up") ?? boost.LargePicture;
        halo.Color = boost.FrameColor;
        upperBanner.SetText("label-activatedElement", LocalizationController.Format("label-boost"));
        descriptionLabel.text = isIncome ? $"+{boost.BaseIncome.ToFigure()}" : boost.Description;
        descriptionLabel.Style = isIncome ? TextStyles.Gain with { Size = 34 } : TextStyles.Figure with { Size = 19 };
        // Instant income has no time to run, so it shows its amount and no clock.
        countDown.Active = !isIncome;
        // Running profit boosts with the same multiplier are added up: records with 600 and 1800
        // seconds left start the clock at 2400. The sum comes from the active boosts, so the new
        // one must have been started before this call, or its time is missing. Other kinds show
        // just their own length.
        m_boostDuration = boost.BoostType == ConsumableBoostType.ProfitMultiplier
            ? GameState.ActiveConsumableBoosts.Where(record => record.Setting?.Multiplier == boost.Multiplier)
                .Sum(record => record.TimeLeft)
            : boost.UsableSeconds;
        PlayAnimation(boost.BoostType);
    }

    /// <summary>
    /// The icon springs up from a tenth of its size in 0.4 seconds, while the halo takes 0.8 to
    /// grow and fade out. What comes on top depends on the kind.
    /// </summary>
    public void PlayAnimation(ConsumableBoostType kind)
    {
        iconImage.TweenZoom(1, BounceSeconds).From(0.1f).Eased(Ease.OutBack);
        halo.TweenZoom(2.4f, 2 * BounceSeconds).From(0.5f);
        halo.TweenFade(0, 2 * BounceSeconds).From(1);
        switch (kind)
        {
            case ConsumableBoostType.ProfitMultiplier:
                // A white flash that starts at 0.8 opacity and is gone when the icon has settled.
                effects.AddChild(new ColorFill(Color.White).Stretch()).TweenFade(0, BounceSeconds).From(0.8f);
                confetti.Burst();
                break;
            case ConsumableBoostType.GrowthMultiplier:
                Emit(Leaves, IconY);
                break;
            default:
                // Instant income, and any kind without a case. The with expression makes a copy,
                // so the shared style keeps its own sprite. At y -30 the notes start above the top
                // edge and fall into view.
                Emit(Rain with { Sprites = [Money.CashIcon().Name] }, y: -30);
                break;
        }
    }

    protected override Widget Build() => new Widget().Stretch().Holding(
        backdrop.Stretch(),
        new Rays(1100) { Alpha = 0.6f }.CenterAt(270, IconY),
        confetti.CenterAt(270, IconY),
        halo.CenterAt(270, IconY),
        iconImage.CenterAt(270, IconY),
        Banner("ui/title-ribbon", upperBanner, minWidth: 340).CenterAt(270, 138),
        new Panel("ui/frame-small") { Gap = 12, MinHeight = 150, Padding = new Edges(26, 42, 26, 28) }.Wide(360)
            .At(270, 558, Anchor.Top).Holding(
            descriptionLabel,
            countDown,
            Banner("ui/title-ribbon-violet", new UILocSheet("label-boost", TextStyles.Title with { Size = 24 }), minWidth: 180)
                .Pin(Anchor.Top, handle: Anchor.Center)),
        new TextButton(Tone.Green, "label-great") { TextSize = 22 }.Sized(260, 62).CenterAt(270, 800)
            .With(new HidePopupButton(StoreBoostController.HidePurchaseOverlay)),
        effects);

    /// <summary>
    /// Uses the game's delta, not the unscaled one that the test video counts with.
    /// </summary>
    protected override void OnUpdate() => m_boostDuration -= FrameTime.Delta;

    private static TitleRibbon Banner(string sprite, Label words, float minWidth) =>
        new TitleRibbon(sprite, minWidth) { MaxWidth = 500 }.Holding(words);

    /// <summary>
    /// Parts that are zero are written too: 75 seconds give 0 days, 0h 1m 15s, and 93784 give 1
    /// day, 2h 3m 4s.
    /// </summary>
    private static string FormatTime(double seconds)
    {
        TimeSpan left = seconds.ToDuration();
        return $"{left.Days}{QuendleTimespanExtensions.DayLetter} {left.Hours}h {left.Minutes}m {left.Seconds}s";
    }

    /// <summary>
    /// The emitter starts by itself when it is enabled, so adding it is enough.
    /// </summary>
    private void Emit(ParticleStyle style, float y) =>
        effects.AddChild(new Widget().CenterAt(270, y).With(new ParticleEmitter(style) { PlaysOnEnable = true }));
}
