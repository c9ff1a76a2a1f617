namespace Greenstack.Game;

/// <summary>
/// Shows the tutorials: the mask with its hole, the advisor and the pointer. Steps say in every frame what they want, and
/// whatever isn't asked for disappears. While the mask is up, only the hole lets touches through.
/// </summary>
public sealed class TutorialStage : Singleton<TutorialStage>
{
    /// <summary>Long enough for any line.</summary>
    public const float ReadingSeconds = 4;

    /// <summary>A press that comes sooner than this after a line has appeared was meant for something else.</summary>
    private const double ShortestRead = 0.5;

    private const double PillDelay = 0.6;
    private const float ScrollSpeed = 2400;

    /// <summary>The store and the map scroll under bars of their own.</summary>
    private static readonly Rect BetweenBars = Rect.FromEdges(0, 130, Screen.Width, Screen.Height - 170);

    private readonly Canvas canvas = new(SortingLayer.Overlay, OverlayOrder.Tutorial);
    private readonly Canvas front = new(SortingLayer.Overlay, OverlayOrder.Advisor);
    private readonly FocusMask mask = new();
    private readonly Widget exhibits = new Widget().Stretch();
    private readonly TutorialPointer pointer = new();
    private Cue wanted;
    private Cue shown;
    private double awaitedSince;
    private bool isHeard;
    private bool isPressArmed;

    public CharacterAnimController Advisor { get; } = new();

    public Line? ShownLine => shown.Line;

    /// <summary>The part of the screen that is lit.</summary>
    public Rect? Hole => shown.Hole;

    /// <summary>Where the player is asked to tap.</summary>
    public Vector2? PointedAt => shown.Target is { } target ? TutorialPointer.AimAt(target, shown.Pointer) : null;

    /// <summary>A tap anywhere continues.</summary>
    public bool IsAwaitingTap => shown.AwaitsTap;

    /// <summary>A button has taken the touch. The mask leaves only the one open that is being shown, and the ways home.</summary>
    private static bool IsAnswered => UiPointer.Current.FirstHit?.FindAbove<Button>() is { IsPressed: true };

    public void Say(Line line) => wanted = wanted with { Line = line, IsMasked = true, Blocks = true };

    /// <summary>Lights a part of the screen. It takes touches only if something is pointed at.</summary>
    public void Light(Rect area) => wanted = wanted with { Hole = area, IsMasked = true, Blocks = true };

    /// <summary>
    /// Scrolls a widget, or the whole tile that it belongs to, into view; once it is there, lights it and points at it.
    /// </summary>
    public void PointAt(Widget target, PointerKind kind = PointerKind.Hand, Widget? on = null)
    {
        if (!BringIntoView(on ?? target))
        {
            wanted = wanted with { IsMasked = true, Blocks = true };
            return;
        }

        Light(target.ScreenRect.Union((on ?? target).ScreenRect));
        PointAt(target.ScreenRect, kind);
    }

    public void PointAt(Rect target, PointerKind kind = PointerKind.Hand) =>
        wanted = wanted with { Target = target, Pointer = kind };

    /// <summary>Leaves the shop undimmed. Touches outside the hole are still blocked.</summary>
    public void Unmask() => wanted = wanted with { IsMasked = false };

    /// <summary>Leaves the shop undimmed, and lets the game have every touch.</summary>
    public void StandBack(bool keepsPointing) => wanted = wanted with
    {
        IsMasked = false,
        Blocks = false,
        Target = keepsPointing ? wanted.Target : null,
    };

    /// <summary>Lets these controls take touches even under the mask.</summary>
    public void LeaveOpen(IReadOnlyList<Widget> exits) => wanted = wanted with { Exits = exits };

    /// <summary>Blocks all touches without showing it.</summary>
    public void Block() => wanted = wanted with { Blocks = true };

    /// <summary>Shows the step's own picture above the mask.</summary>
    public void Exhibit(Widget picture) => wanted = wanted with { Exhibit = picture };

    /// <summary>
    /// True when a tap ends, if it began while the step was asking for one. While the player is still tapping away at the shop,
    /// taps don't count until there has been a short pause or the line has been up for a while. But a tap on the very thing that
    /// is being shown always does, since the game answers it too.
    /// </summary>
    public bool AwaitTap()
    {
        if (!shown.AwaitsTap)
        {
            ForgetTaps();
            isHeard = false;
        }

        double age = FrameTime.WatchedNow - awaitedSince;
        isHeard |= InputState.Current.SecondsSinceTouch >= ShortestRead || age >= ReadingSeconds;
        wanted = wanted with { AwaitsTap = true };
        if (InputState.Current.Touches is not [Touch touch])
            return false;
        if (touch.Phase == TouchPhase.Began)
            isPressArmed = IsAnswered || (isHeard && age >= ShortestRead);
        if (!isPressArmed || touch.Phase != TouchPhase.Ended)
            return false;

        ForgetTaps();
        SoundManager.Play(GameButton.DefaultSound);
        return true;
    }

    protected override void OnAttach()
    {
        canvas.OnRefresh = Show;
        Owner.AddChild(canvas).Holding(mask, exhibits);
        Owner.AddChild(front).Holding(Advisor, pointer);
    }

    /// <summary>True when it has arrived there, or as near as the list can bring it.</summary>
    private static bool BringIntoView(Widget target)
    {
        if (target.FindAbove<ScrollView>() is not { } list)
            return true;
        Rect place = target.ScreenRect;
        Rect view = list.ScreenRect.Intersect(BetweenBars);
        if (place.Top <= view.Top && place.Bottom >= view.Bottom)
            return true;
        var stride = new Vector2(ScrollSpeed * (float)FrameTime.UnscaledDelta);
        Vector2 goal = list.ScrollThatCenters(target);
        list.Scroll = Vector2.Clamp(goal, list.Scroll - stride, list.Scroll + stride);
        return Vector2.Distance(list.Scroll, goal) < 1;
    }

    private void ForgetTaps()
    {
        awaitedSince = FrameTime.WatchedNow;
        isPressArmed = false;
    }

    private void Show()
    {
        if (wanted.Exhibit != shown.Exhibit)
            ChangeExhibit();
        shown = wanted;
        wanted = default;

        // Until a screen has appeared, the light would fall on what it is about to cover.
        bool isScreenComing = PopupController.Required.TopMostPopup is BasePopup
        {
            Content: { Alpha: < 1 } or { IsInteractableInScene: false },
        };
        Rect? lit = isScreenComing ? null : shown.Hole;
        mask.Show(shown.IsMasked, lit, shown.Blocks, isHoleOpen: shown.Target is not null, shown.Exits ?? []);
        pointer.Show(shown.Target, shown.Pointer);
        pointer.Alpha = isScreenComing ? 0 : 1;
        if (InputState.Current.Touches is [{ Phase: TouchPhase.Began }]
            && UiPointer.Current.FirstHit?.FindAbove<FocusMask>() is not null)
            pointer.Hop();
        Rect? keepClear = pointer.Area is { } pointed ? pointed.Union(shown.Hole ?? pointed) : shown.Hole;
        Advisor.Show(
            shown.Line,
            keepClear,
            showsPill: shown.AwaitsTap && FrameTime.WatchedNow - awaitedSince > PillDelay,
            areButtonsInUse: !shown.Blocks);
    }

    private void ChangeExhibit()
    {
        shown.Exhibit?.Active = false;
        if (wanted.Exhibit is not { } picture)
            return;
        exhibits.AddChild(picture).Active = true;
        picture.KillTweens(complete: true);
        picture.TweenZoom(1, 0.3f).From(0.4f).Eased(Ease.OutBack);
    }

    private readonly record struct Cue(
        Line? Line,
        Rect? Hole,
        Rect? Target,
        PointerKind Pointer,
        Widget? Exhibit,
        IReadOnlyList<Widget>? Exits,
        bool IsMasked,
        bool Blocks,
        bool AwaitsTap);
}
