namespace Greenstack.Engine;

/// <summary>An image, or just an area, that can be clicked. It sinks under the finger, with all that stands on it.</summary>
public class Button : Image, IPressable
{
    private const float SinkPerShrink = 60;

    private bool isHeld;

    public Button(Action? onClick = null)
    {
        CatchesPointer = true;
        Clicked = onClick;
    }

    public Button(string sprite, Action? onClick = null)
        : this(onClick) => SetSprite(sprite);

    /// <summary>The finger was lifted over the enabled button. Listeners run in the order in which they were added.</summary>
    public event Action? Clicked;

    /// <summary>A finger came down on the enabled button.</summary>
    public event Action? Pressed;

    /// <summary>
    /// Follows every <see cref="Pressed"/>, however the press ended, and comes after the click if there was one.
    /// </summary>
    public event Action? Released;

    /// <summary>Runs in place of the listeners while the button isn't enabled, for example to say why.</summary>
    public Action? OnForbiddenClick { get; set; }

    public Func<bool>? EnabledWhen { get; set; }

    /// <summary>
    /// Whether its own switch and question allow a click. A parent that isn't interactable silences a button too, but without
    /// changing its look.
    /// </summary>
    public bool IsEnabled => Interactable && (EnabledWhen?.Invoke() ?? true);

    /// <summary>
    /// It spends something, starts a video or changes the whole game, so the player must have aimed at it. It answers only one
    /// click of a run, and none if the run has hit anything else.
    /// </summary>
    public bool Pays { get; set; }

    /// <summary>Although it pays, it is meant to be pressed again and again, so it answers every click of such a run.</summary>
    public bool IsRepeatable { get; init; }

    /// <summary>A finger holds the button down and is still over it.</summary>
    public bool IsPressed { get; private set; }

    /// <summary>The size while pressed; 1 for an area that shouldn't move.</summary>
    public float PressedZoom { get; set; } = 0.95f;

    public Sprite? PressedSprite { get; set; }

    protected override Sprite? ShownSprite => IsPressed ? PressedSprite ?? Sprite : Sprite;

    /// <summary>Asked of a paying button when a finger comes down on it.</summary>
    protected virtual bool IsReadyToPay => true;

    private bool Answers => AreParentsInteractable && (IsEnabled || OnForbiddenClick is not null);

    /// <summary>Does what a click does.</summary>
    public void Click()
    {
        if (!Answers)
            return;
        if (IsEnabled)
            OnClick();
        else
            OnForbiddenClick?.Invoke();
    }

    bool IPressable.Takes(ClickRun run)
    {
        // A screen that opens by itself takes no clicks at first, since they were meant for what it covers.
        if (!AreParentsInteractable)
            run.Settle();
        if (!Pays || (IsReadyToPay && run.IsMeantFor(this)))
            return true;

        // It shakes its head, so that players see that the click was noticed, and try again.
        this.PunchOffset(new Vector2(7, 0), seconds: 0.3f, vibrato: 15).Unscaled();
        return false;
    }

    void IPressable.Press(Vector2 point)
    {
        IsPressed = Answers;
        isHeld = IsPressed && IsEnabled;
        if (isHeld)
            Pressed?.Invoke();
    }

    void IPressable.Hold(Vector2 point, bool isOver) => IsPressed = isOver && Answers;

    void IPressable.Release(ClickRun run, bool isClick)
    {
        bool wasHeld = isHeld;
        IsPressed = isHeld = false;
        if (wasHeld && isClick && !IsRepeatable)
            run.Settle();
        try
        {
            if (isClick)
                Click();
        }
        finally
        {
            if (wasHeld)
                Released?.Invoke();
        }
    }

    // Only the drawing shrinks, not the button, so tweens keep their scale and the finger its target.
    internal override void DrawBranch(DrawList list)
    {
        Affine view = list.View;
        if (IsPressed)
        {
            float shrink = 1 - PressedZoom;
            Vector2 shift = (ToWorld(Rect.Center) - new Vector2(0, SinkPerShrink)) * shrink;
            list.View = view.Apply(new Affine(Vector2.UnitX * PressedZoom, Vector2.UnitY * PressedZoom, shift));
        }

        base.DrawBranch(list);
        list.View = view;
    }

    protected virtual void OnClick() => Clicked?.Invoke();
}
