namespace Greenstack.Tests;

/// <summary>Uses the screens as a player does: through the input, frame by frame.</summary>
public static class UiDriver
{
    private const double Frame = 1 / 60.0;

    /// <summary>
    /// The active widget with that name, or else the label with that text. If there are several, the last in the tree.
    /// </summary>
    public static Widget FindWidget(this World world, string name)
    {
        List<Widget> widgets = world.Root.FindAllBelow<Widget>();
        return widgets.FindLast(widget => widget.Name == name)
            ?? widgets.FindLast(widget => widget is Label label && label.Text == name)
            ?? throw new InvalidOperationException($"No active widget is named '{name}'.");
    }

    public static void Tap(this World world, string name)
    {
        world.Step(Frame);
        world.Tap(world.FindWidget(name));
    }

    /// <summary>Taps the middle of a widget; fails when a finger couldn't reach it there.</summary>
    public static void Tap(this World world, Widget widget)
    {
        world.Notice(widget.FindAbove<BasePopup>());
        widget.ForceLayout();
        Vector2 point = widget.ScreenRect.Center;
        Widget? hit = UiPointer.Current.HitAt(point);
        Assert.True(Screen.Bounds.Contains(point), $"{widget.Path} is off the screen, at {point}.");
        Assert.True(
            hit is not null && (hit.IsOrIsBelow(widget) || widget.IsOrIsBelow(hit)),
            $"A tap on {widget.Path} lands on {hit?.Path ?? "nothing"}.");
        world.TapAt(point);
    }

    /// <summary>Waits while a new screen accepts no clicks, or none that pay.</summary>
    public static void Notice(this World world, BasePopup? screen)
    {
        for (int frames = 0; frames < 40 && IsNew(screen); frames++)
            world.Step(Frame);
    }

    public static void TapAt(this World world, Vector2 point) => world.Drag(point, point, frames: 0);

    public static void Drag(this World world, Vector2 from, Vector2 to, int frames = 10, bool release = true)
    {
        InputState.Current.Press(0, from);
        world.Step(Frame);
        for (int i = 1; i <= frames; i++)
        {
            InputState.Current.Move(0, Vector2.Lerp(from, to, (float)i / frames));
            world.Step(Frame);
        }

        if (!release)
            return;
        InputState.Current.Release(0, to);
        world.Step(Frame);
    }

    public static void PressKey(this World world, Key key)
    {
        InputState.Current.PressKey(key);
        world.Step(Frame);
    }

    /// <summary>The texts of the active labels on and below an object, in tree order.</summary>
    public static List<string> Texts(this SceneObject root) => root.FindAllBelow<Label>().ConvertAll(label => label.Text);

    /// <summary>
    /// One line for each text that doesn't fit its label, each flowing widget that sticks out of its parent,
    /// and each label or button that leaves the screen without a scroll view to bring it back.
    /// </summary>
    public static List<string> FindOverflows(this SceneObject root)
    {
        const float tolerance = 1;
        List<string> faults = [];
        foreach (Widget widget in root.FindAllBelow<Widget>())
        {
            if (widget is Label { Overflows: true } label)
                faults.Add($"{label.Path}: \"{label.Text}\" doesn't fit {label.Size}");
            if (widget is { IsPlaced: false, Parent: Widget parent and not ScrollView }
                && !Holds(parent.Rect.Grow(tolerance), LaidOutRect(widget)))
                faults.Add($"{widget.Path}: {widget.Size} sticks out of {parent.Size}");
            if (widget is Label or Button && !IsClipped(widget) && widget.FindAbove<WorldCanvas>() is null
                && !Holds(Screen.Bounds.Grow(tolerance), widget.ScreenRect))
                faults.Add($"{widget.Path}: leaves the screen at {widget.ScreenRect.Min}");
        }

        return faults;
    }

    private static bool IsNew(BasePopup? screen) =>
        screen is { IsVisible: true } and ({ IsJustOpened: true } or { RootCanvas.Interactable: false });

    private static Rect LaidOutRect(Widget widget) =>
        Rect.Around(widget.Position - widget.Offset - widget.AnchoredPosition + widget.Rect.Center, widget.Size);

    private static bool Holds(Rect outer, Rect inner) => outer.Contains(inner.Min) && outer.Contains(inner.Max);

    private static bool IsClipped(SceneObject node) =>
        node.Parent is { } parent && (parent is Widget { Clips: true } || IsClipped(parent));
}
