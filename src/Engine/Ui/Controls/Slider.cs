namespace Greenstack.Engine;

/// <summary>A track on which a knob is dragged to choose a value.</summary>
public class Slider : Image, IPressable
{
    private readonly Image fill;
    private readonly Widget knob;
    private bool isHeld;

    /// <param name="fill">Placed on the track by the caller; it is cropped at the knob.</param>
    public Slider(Image fill, Widget knob)
    {
        this.fill = AddChild(fill);
        this.knob = AddChild(knob.Pin(Anchor.Left, handle: Anchor.Center));
        CatchesPointer = true;
        TouchMargin = 14;
    }

    /// <summary>The player moved the knob to this value.</summary>
    public event Action<float>? Changed;

    /// <summary>The player let go.</summary>
    public event Action? Released;

    public float Min { get; set; }

    public float Max { get; set; } = 1;

    /// <summary>The knob snaps to multiples of this; 0 for none.</summary>
    public float Step { get; set; }

    public float Value { get => Math.Max(Min, Math.Min(field, Max)); set; }

    /// <summary>Sets <see cref="Value"/> every frame in sight, unless a finger holds the knob.</summary>
    public Func<float>? Source { get; set; }

    bool IPressable.KeepsDrag => true;

    void IPressable.Press(Vector2 point)
    {
        isHeld = IsInteractableInScene;
        MoveTo(point);
    }

    void IPressable.Hold(Vector2 point, bool isOver) => MoveTo(point);

    void IPressable.Release(ClickRun run, bool isClick)
    {
        if (!isHeld)
            return;
        isHeld = false;
        Released?.Invoke();
    }

    protected override void Poll()
    {
        if (Source is not null && !isHeld)
            Value = Source();
        ShowValue();
    }

    protected override void OnLaidOut() => ShowValue();

    private void ShowValue()
    {
        fill.Fill = Max > Min ? (Value - Min) / (Max - Min) : 0;
        knob.Offset = new Vector2(fill.Fill * Size.X, 0);
    }

    private void MoveTo(Vector2 point)
    {
        if (!isHeld)
            return;
        float before = Value;
        float along = (ScreenToLocal(point).X - Rect.Left) / Size.X * (Max - Min);
        Value = Min + (Step > 0 ? MathF.Round(along / Step) * Step : along);
        if (Value != before)
            Changed?.Invoke(Value);
    }
}
