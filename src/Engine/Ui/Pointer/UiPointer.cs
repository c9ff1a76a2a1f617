namespace Greenstack.Engine;

/// <summary>Hands touches and the wheel to the widgets, before the frame's updates.</summary>
public sealed class UiPointer
{
    private const float DragThreshold = 8;

    /// <summary>Nobody notices any sooner that what they are about to click has changed.</summary>
    private const double SurpriseSeconds = 0.5;

    private readonly List<Widget> hits = [];
    private readonly List<ClickRun> runs = [];
    private ClickRun run = new(null);
    private Vector2 pressPoint;
    private IPressable? pressed;
    private ScrollView? dragged;
    private double lastSurprise = double.NegativeInfinity;

    public static UiPointer Current => World.Shared<UiPointer>();

    /// <summary>The wheel turned over a widget in this frame, so the world must leave it alone.</summary>
    public bool TookWheel { get; private set; }

    /// <summary>The field that the keyboard writes into.</summary>
    public TextInput? Focus { get => field is { IsActiveInScene: true } ? field : null; internal set; }

    /// <summary>The widget on which the last touch came down, or null if it hit none.</summary>
    public Widget? FirstHit { get; private set; }

    /// <summary>
    /// The last touch came down on a widget on the screen. Widgets in the world don't keep it from scrolling the world.
    /// </summary>
    public bool TookTouch => IsOnScreen(FirstHit);

    /// <summary>
    /// The widgets that catch a touch at a point of the screen, front to back. The list is reused by the next ray.
    /// </summary>
    public ReadOnlyList<Widget> Raycast(Vector2 point)
    {
        hits.Clear();
        Raycast(World.Current.Renderers, point);
        return new ReadOnlyList<Widget>(hits);
    }

    public Widget? HitAt(Vector2 point) => Raycast(point) is [Widget first, ..] ? first : null;

    /// <summary>Lets go of the pressed widget without a click, because the finger turned out to mean something else.</summary>
    public void CancelPress() => ReleasePressed(isClick: false);

    /// <summary>
    /// Call this when something has changed on the screen that the player may be about to click. Unless it answers the player,
    /// the next click was meant for what was there before, so it mustn't pay.
    /// </summary>
    public void NoteChange()
    {
        if (!InputState.Current.IsBeingAnswered)
            lastSurprise = FrameTime.WatchedNow;
    }

    internal void Dispatch(World world)
    {
        try
        {
            InputState input = InputState.Current;

            // In a long frame, somebody may type and then click elsewhere.
            TextInput? writtenInto = Focus;
            if (input.Touches is [Touch touch])
            {
                if (touch.Phase == TouchPhase.Began)
                    Begin(touch.Position);
                else
                    Follow(touch);
            }

            TookWheel = input.Wheel != 0 && TurnWheel(input.MousePosition, input.Wheel);
            (writtenInto ?? Focus)?.ReadKeys(input);
        }
        catch (Exception fault) when (world.Survives(fault))
        {
        }
    }

    private static bool IsOnScreen(Widget? widget) => widget?.FindAbove<Canvas>()?.FindOutermost() is not (null or WorldCanvas);

    private static ScrollView? FindScrollView(Widget? from, Axis axis)
    {
        for (Widget? widget = from; widget is not null; widget = widget.Outer)
        {
            if (widget is ScrollView view && view.Scrolls(axis))
                return view;
        }

        return null;
    }

    private void Raycast(RenderQueue queue, Vector2 point)
    {
        ReadOnlySpan<Renderer> renderers = queue.Sorted;
        for (int i = renderers.Length - 1; i >= 0; i--)
        {
            if (renderers[i] is CanvasRenderer renderer)
                renderer.Canvas.Raycast(point, hits);
            else if (renderers[i] is SortingGroup group)
                Raycast(group.Members, point);
        }
    }

    private void Begin(Vector2 point)
    {
        Focus = null;
        pressPoint = point;
        FirstHit = HitAt(point);
        IPressable? target = FirstHit?.FindAbove<IPressable>();
        ContinueRun(target, point);
        if (target?.Takes(run) == false || run.IsStray(target, point))
            target = null;
        else
            run.NotePress(target, point);

        if (FirstHit?.FindAbove<ScrollView>() is { IsGliding: true } gliding)
        {
            // This touch means "stop", not a click on whatever happens to pass by.
            StartDrag(gliding, point);
            return;
        }

        pressed = target;
        pressed?.Press(point);
    }

    private void ContinueRun(IPressable? target, Vector2 point)
    {
        runs.RemoveAll(static old => old.IsOver);
        if (runs.Find(old => old.Reaches(point)) is { } known)
            run = known;
        else
            runs.Add(run = new ClickRun(target));
        run.Add(target, point);
        if (FrameTime.WatchedNow - lastSurprise < SurpriseSeconds)
            run.Settle();
    }

    private void Follow(Touch touch)
    {
        run.Hold();
        Vector2 way = touch.Position - pressPoint;
        if (dragged is null && pressed is not { KeepsDrag: true } && way.Length() > DragThreshold)
        {
            Axis axis = Math.Abs(way.X) > Math.Abs(way.Y) ? Axis.Horizontal : Axis.Vertical;
            if (FindScrollView(FirstHit, axis) is { } view)
                StartDrag(view, touch.Position - touch.Delta);
        }

        dragged?.Drag(touch.Position);
        bool isOver = pressed is not null && HitAt(touch.Position)?.FindAbove<IPressable>() == pressed;
        pressed?.Hold(touch.Position, isOver);
        if (!touch.IsOver)
            return;

        dragged?.EndDrag();
        dragged = null;
        ReleasePressed(isOver && touch.Phase == TouchPhase.Ended);
    }

    private void StartDrag(ScrollView view, Vector2 point)
    {
        dragged = view;
        view.BeginDrag(point);
        ReleasePressed(isClick: false);
    }

    private void ReleasePressed(bool isClick)
    {
        (IPressable? released, pressed) = (pressed, null);
        released.OrNull()?.Release(run, isClick);
    }

    private bool TurnWheel(Vector2 point, float notches)
    {
        Widget? hit = HitAt(point);

        // In a wide window the pointer may be beside the game. The wheel then turns the list in the middle.
        Widget? aim = point.X is >= 0 and < Screen.Width ? hit : HitAt(point with { X = Screen.Width / 2 });
        (FindScrollView(aim, Axis.Vertical) ?? FindScrollView(aim, Axis.Horizontal))?.TurnWheel(notches);
        return IsOnScreen(hit);
    }
}
