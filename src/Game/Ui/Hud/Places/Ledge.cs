namespace Greenstack.Game;

/// <summary>
/// The second bar, below the balances, and at an event the goal strip below that. Every piece has a spot of its own, which
/// stays empty when it isn't there, so that nothing moves when pieces come and go.
/// </summary>
public sealed class Ledge : Widget
{
    public const float BarHeight = 56;
    public const float StripHeight = 62;
    public const float TournamentX = 284;

    private const float SlideSeconds = 0.25f;

    /// <summary>Far enough to hide the bar's shadow behind the top bar too.</summary>
    private const float ShadowHeight = 8;

    private float? openness;

    public Ledge()
    {
        this.At(0, HUDController.TopBarHeight, Screen.Width, BarHeight).ShownWhen(() => !IsHeldBack || openness > 0);
        Row sidebar = new Row { Justify = Alignment.End, Components = [Sidebar] }.At(400, 0, 135, BarHeight);
        this.Holding(
            EventStrip.Holding(new Image("hud/ledge-event").At(0, 0)).ShownWhen(IsAtEvent),
            new Image("hud/ledge").At(0, 0),
            new Widget { CatchesPointer = true }.Stretch(),
            PlaceSpot,
            BoostSpot,
            EventSpot,
            TournamentSpot,
            sidebar.ShownWhen(() => !IsAtEvent()),
            EventExitSpot.ShownWhen(IsAtEvent));
    }

    /// <summary>For the button of the current location. Whatever is added to a spot is centred in it.</summary>
    public Widget PlaceSpot { get; } = Spot(4, 50);

    public Widget BoostSpot { get; } = Spot(56, HudChip.ChipWidth);

    /// <summary>For the event's chip; at an event, for the growth boost's.</summary>
    public Widget EventSpot { get; } = Spot(170, HudChip.ChipWidth);

    public Widget TournamentSpot { get; } = Spot(TournamentX, HudChip.ChipWidth);

    public SidebarManager Sidebar { get; } = new();

    /// <summary>Takes the sidebar's place at an event.</summary>
    public Widget EventExitSpot { get; } = Spot(400, 132);

    /// <summary>Only visible at an event. Its pieces are placed relative to its own upper left corner.</summary>
    public Widget EventStrip { get; } = new Widget { CatchesPointer = true }.At(0, BarHeight, Screen.Width, StripHeight);

    /// <summary>Keeps the ledge behind the top bar, until a new player has a use for it.</summary>
    public bool IsHeldBack
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            openness ??= 0;
            GameScrollingArea.Instance?.RefreshSize();
        }
    }

    public float CoveredHeight => IsHeldBack ? 0 : FullHeight;

    private static float FullHeight => IsAtEvent() ? BarHeight + StripHeight : BarHeight;

    protected override void Poll()
    {
        float step = (IsHeldBack ? -1 : 1) * (float)FrameTime.UnscaledDelta / SlideSeconds;
        openness = Math.Clamp((openness ?? 1) + step, 0, 1);
        Offset = new Vector2(0, (FullHeight + ShadowHeight) * (1 - Ease.OutCubic.At(openness.Value)));
    }

    private static bool IsAtEvent() => EventManager.Instance.IsCurrentLocationEvent;

    private static Row Spot(float x, float width) => new Row { Justify = Alignment.Center }.At(x, 0, width, BarHeight);
}
