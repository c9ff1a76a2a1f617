namespace Greenstack.Engine;

/// <summary>
/// A window onto larger content, which finger and wheel move, with momentum and a soft edge. It is as large as its content
/// unless it is given a size or there is less room.
/// </summary>
public class ScrollView : Widget
{
    private const float WheelStep = 90;
    private const float Friction = 2.5f;
    private const float Spring = 14;
    private const float EdgeResistance = 0.4f;
    private const float RestingSpeed = 8;
    private const float GlidingSpeed = 200;

    private Vector2 scroll;
    private Vector2 velocity;
    private Vector2 wheelWay;
    private Vector2? grip;

    public ScrollView(Widget content, Axis axis = Axis.Vertical)
    {
        Content = AddChild(content);
        (Horizontal, Vertical) = (axis == Axis.Horizontal, axis == Axis.Vertical);
        Clips = CatchesPointer = true;
    }

    public event Action? Scrolled;

    public Widget Content { get; }

    public bool Horizontal { get; set => SetAndInvalidate(ref field, value); }

    public bool Vertical { get; set => SetAndInvalidate(ref field, value); }

    /// <summary>When false, only code can scroll.</summary>
    public bool ScrollEnabled { get; set; } = true;

    /// <summary>When false, the content stops dead at its ends.</summary>
    public bool HasSoftEdge { get; set; } = true;

    /// <summary>
    /// How far the view has moved right and down from the content's upper left corner. Setting it ends a glide.
    /// </summary>
    public Vector2 Scroll
    {
        get => scroll;
        set
        {
            velocity = wheelWay = default;
            MoveTo(Limit(value));
        }
    }

    /// <summary>The largest <see cref="Scroll"/>.</summary>
    public Vector2 Range { get; private set; }

    /// <summary>1 at the top, 0 at the bottom.</summary>
    public float VerticalPosition
    {
        get => Range.Y > 0 ? 1 - (scroll.Y / Range.Y) : 1;
        set => Scroll = scroll with { Y = (1 - value) * Range.Y };
    }

    /// <summary>0 at the left end, 1 at the right.</summary>
    public float HorizontalPosition
    {
        get => Range.X > 0 ? scroll.X / Range.X : 0;
        set => Scroll = scroll with { X = value * Range.X };
    }

    public bool IsDragged => grip is not null;

    internal bool IsGliding => velocity.Length() > GlidingSpeed;

    /// <summary>The <see cref="Scroll"/> that brings a part of the content as near to the middle as possible.</summary>
    public Vector2 ScrollThatCenters(SceneObject target)
    {
        ForceLayout();
        Vector2 middle = target is Widget widget ? widget.Rect.Center : default;
        Vector2 way = ToLocal(target.ToWorld(middle)) - Rect.Center;
        return Limit(scroll + new Vector2(way.X, -way.Y));
    }

    public void ScrollTo(SceneObject target) => Scroll = ScrollThatCenters(target);

    internal override bool CanShrink(Axis axis) => axis == Axis.Horizontal ? Width is null : Vertical && Height is null;

    internal bool Scrolls(Axis axis) =>
        ScrollEnabled && IsInteractableInScene && (axis == Axis.Horizontal ? Range.X : Range.Y) > 0;

    internal void BeginDrag(Vector2 point)
    {
        velocity = wheelWay = default;
        Vector2 inside = Limit(scroll);
        grip = inside + ((scroll - inside) / EdgeResistance) - FingerScroll(point);
    }

    internal void Drag(Vector2 point)
    {
        if (grip is not { } start)
            return;
        Vector2 wanted = (start + FingerScroll(point)) * new Vector2(Range.X > 0 ? 1 : 0, Range.Y > 0 ? 1 : 0);
        Vector2 next = Vector2.Lerp(Limit(wanted), wanted, HasSoftEdge ? EdgeResistance : 0);
        float seconds = (float)FrameTime.UnscaledDelta;
        if (seconds > 0)
            velocity = Vector2.Lerp((next - scroll) / seconds, velocity, MathF.Exp(-20 * seconds));
        MoveTo(next);
    }

    internal void EndDrag() => grip = null;

    internal void TurnWheel(float notches)
    {
        if (IsDragged)
            return;
        Vector2 way = (Range.Y > 0 ? Vector2.UnitY : Vector2.UnitX) * -notches * WheelStep;
        velocity = default;
        wheelWay = Limit(scroll + wheelWay + way) - Limit(scroll);
    }

    protected override void Poll()
    {
        if (IsDragged || (velocity == default && wheelWay == default && scroll == Limit(scroll)))
            return;
        float seconds = Math.Min((float)FrameTime.UnscaledDelta, 0.05f);
        float pull = 1 - MathF.Exp(-Spring * seconds);
        Vector2 wheelStep = wheelWay.Length() < 0.5f ? wheelWay : wheelWay * pull;
        wheelWay -= wheelStep;

        Vector2 next = scroll + wheelStep + (velocity * seconds);
        Vector2 beyond = next - Limit(next);
        velocity.X *= MathF.Exp(-(beyond.X == 0 ? Friction : 2 * Spring) * seconds);
        velocity.Y *= MathF.Exp(-(beyond.Y == 0 ? Friction : 2 * Spring) * seconds);
        if (velocity.Length() < RestingSpeed)
            velocity = default;
        MoveTo(HasSoftEdge && beyond.Length() > 0.2f ? next - (beyond * pull) : Limit(next));
    }

    private protected override Vector2 MeasureFlow(float availableWidth) =>
        Content.Measure(Horizontal ? float.PositiveInfinity : availableWidth);

    private protected override void ArrangeFlow(Rect area)
    {
        float width = Horizontal ? Math.Max(area.Width, Content.Measure().X) : area.Width;
        float height = Vertical ? Math.Max(area.Height, Content.Measure(width).Y) : area.Height;
        Content.ArrangeIn(new Rect(area.Left, area.Top - height, width, height));

        // An excess of less than a unit comes from rounding, and isn't worth scrolling to.
        Vector2 excess = new Vector2(width, height) - area.Size;
        var range = new Vector2(excess.X < 1 ? 0 : excess.X, excess.Y < 1 ? 0 : excess.Y);
        if (range == Range)
            return;
        Range = range;
        if (!IsDragged)
            MoveTo(Limit(scroll));
    }

    private Vector2 Limit(Vector2 value) => Vector2.Clamp(value, Vector2.Zero, Range);

    private Vector2 FingerScroll(Vector2 point) => ScreenToLocal(point) * new Vector2(-1, 1);

    private void MoveTo(Vector2 value)
    {
        if (value == scroll)
            return;
        scroll = value;
        Content.Offset = new Vector2(-value.X, value.Y);
        Scrolled?.Invoke();
    }
}
