/*
 * Draws a room's manager from two sources. The room's controller calls Show with the manager's
 * settings and switches the ribbons, ring and badge, while Poll reads the slot itself for what
 * changes with time: grey while resting, a glow while the ability runs, and the beat of badge and
 * ribbons. Aura is not a child of the banner, so the owner has to add it to the canvas, before the
 * banner, to get it behind.
 */
namespace Greenstack.Game;

/// <summary>A room's banner: empty, or with a manager's portrait, which is grey while the manager rests.</summary>
internal sealed class ManagerBanner : GameButton
{
    private const float UnfurlSeconds = 0.45f;

    /// <summary>
    /// A function and not a fixed slot, so that Poll follows when the room gets another manager.
    /// </summary>
    private readonly Func<ManagerLocationState?> slot;
    private readonly Icon ManagerIcon = new Icon(null, 34).Pin(Anchor.Center, 0, -1);
    private readonly Icon BoostIcon = new Icon(null, 24).Pin(Anchor.Center, -25, 11);
    private readonly Icon ring = new Icon("ui/ring-gold", 44) { Active = false }.Pin(Anchor.Center, 0, -1);
    private readonly Image BoostActive = new Icon("ui/glow", 130) { Color = Palette.Gold }.Pin(Anchor.Center);
    private readonly Image LegendaryBoostActive = new Rays(130) { Color = Palette.Gold }.Pin(Anchor.Center);
    private readonly Icon badge = new Icon("ui/badge-alert", 22) { Active = false }.Pin(Anchor.Center, -25, -16);
    /// <summary>
    /// The manager shown last. It starts as null, which matches the empty sprite given to the base
    /// constructor.
    /// </summary>
    private ManagerSetting? setting;

    public ManagerBanner(Func<ManagerLocationState?> slot)
        : base("growroom/manager-banner-empty")
    {
        this.slot = slot;
        TouchMargin = new Edges(8, 4, 8, 16);
        this.Holding(
            ring, ManagerIcon, BoostIcon, badge,
            HireManagerRoot.Pin(Anchor.Center, 0, 33), SummonRoot.Pin(Anchor.Center, 0, 33));
        Aura = new Widget { Children = [BoostActive, LegendaryBoostActive] }.Pin(Anchor.Center);
    }

    /// <summary>The light of a running ability. It belongs behind the banner.</summary>
    public Widget Aura { get; }

    public Ribbon HireManagerRoot { get; } = Ribbon.Small("label-hire", Tone.Orange, Palette.Orange, minWidth: 66);

    /// <summary>Shown when somebody on the staff can come free of charge.</summary>
    public Ribbon SummonRoot { get; } = Ribbon.Small("label-summon", Tone.Green, Palette.Green, minWidth: 66);

    /// <summary>Shows a red mark that hops in the corner.</summary>
    public bool CallsForAttention { get => badge.Active; set => badge.Active = value; }

    /// <summary>Gives the portrait the gold ring of a manager who has been put to work.</summary>
    public bool IsFilled { get => ring.Active; set => ring.Active = value; }

    public void Show(ManagerSetting? manager)
    {
        // The controller calls this whenever it reads the records, so the sprites are set only
        // when the manager differs.
        if (manager == setting)
            return;

        setting = manager;
        SetSprite(manager is null ? "growroom/manager-banner-empty" : "growroom/manager-banner");
        ManagerIcon.Sprite = manager?.HeadSprite;
        BoostIcon.Sprite = manager?.BoostIcon(1);
    }

    public void Unfurl()
    {
        // Brings a running animation to its end first, so that an interrupted swing doesn't leave
        // the banner tilted.
        this.KillTweens(complete: true);
        this.TweenScale(Vector2.One, UnfurlSeconds).From(new Vector2(1, 0.4f)).Eased(Ease.OutBack);
    }

    public void Swing() => this.PunchRotation(6, 0.6f, vibrato: 7);

    protected override void Poll()
    {
        ManagerLocationState? manager = slot();
        bool isRunning = manager is { IsBoostActive: true };
        // An empty banner has no rarity and counts as not legendary, so at most one of the two
        // lights is on.
        bool isLegendary = setting?.Rarity == RarityLevels.Legendary;
        IsGrey = manager is { IsCooldownActive: true };
        ManagerIcon.IsGrey = IsGrey;
        BoostIcon.IsGrey = IsGrey;
        BoostActive.Active = isRunning && !isLegendary;
        LegendaryBoostActive.Active = isRunning && isLegendary;
        Aura.Alpha = ButtonShine.GlowAlpha;

        // Swings between -1 and 1, 0.8 times a second, which makes one beat 1.25 seconds long.
        float beat = (float)Math.Sin(FrameTime.Now * Math.Tau * 0.8);
        // Cutting off the negative half makes the badge hop by up to 5 and then rest for the other
        // half of the beat.
        badge.Offset = new Vector2(0, 5 * Math.Max(0, beat));
        // The ribbons pulse between 0.95 and 1.05, and go back to exactly 1 when the call for
        // attention ends.
        HireManagerRoot.Zoom = SummonRoot.Zoom = CallsForAttention ? 1 + (0.05f * beat) : 1;
    }
}
