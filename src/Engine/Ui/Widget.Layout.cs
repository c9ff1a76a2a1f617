namespace Greenstack.Engine;

// A widget is either placed by hand, relative to anchors on its parent's rectangle, or it flows: then its parent finds a place
// for it inside the padding, and takes its own size from it. Setting an anchor makes a widget placed.
public partial class Widget
{
    private Edges? padding;
    private Vector2 place;
    private Vector2? unbounded;
    private (float Width, Vector2 Size)? bounded;
    private bool isLayoutStale = true;

    /// <summary>The anchors' lower left corner, as a share of the parent. Anchors that lie apart stretch the widget.</summary>
    public Vector2 AnchorMin { get; set => SetAnchor(ref field, value); } = Anchor.Center;

    public Vector2 AnchorMax { get; set => SetAnchor(ref field, value); } = Anchor.Center;

    /// <summary>
    /// The point about which the widget is scaled and turned, as a share of its size. It lies at the widget's position.
    /// </summary>
    public Vector2 Pivot { get; set => SetAndInvalidate(ref field, value); } = Anchor.Center;

    /// <summary>The point of the widget that lies on the anchor. Unless set, it is the pivot.</summary>
    public Vector2? Handle { get; set => SetAndInvalidate(ref field, value); }

    /// <summary>From the anchor to the handle; y grows upwards.</summary>
    public Vector2 AnchoredPosition { get; set => SetAndInvalidate(ref field, value); }

    /// <summary>How far a stretched widget stays inside its anchors.</summary>
    public Edges Margin { get; set => SetAndInvalidate(ref field, value); }

    /// <summary>The room between this rectangle and the children that flow in it.</summary>
    public Edges Padding
    {
        get => padding ?? DefaultPadding;
        set => SetAndInvalidate(ref padding, value);
    }

    /// <summary>A fixed width. Without one the width depends on the content or on the room that the parent gives.</summary>
    public float? Width { get; set => SetAndInvalidate(ref field, value); }

    public float? Height { get; set => SetAndInvalidate(ref field, value); }

    public float MinWidth { get; set => SetAndInvalidate(ref field, value); }

    public float MinHeight { get; set => SetAndInvalidate(ref field, value); }

    public float MaxWidth { get; set => SetAndInvalidate(ref field, value); } = float.PositiveInfinity;

    public float MaxHeight { get; set => SetAndInvalidate(ref field, value); } = float.PositiveInfinity;

    /// <summary>In a row or column: this widget's share of the room that the others leave.</summary>
    public float Flex { get; set => SetAndInvalidate(ref field, value); }

    /// <summary>Stands at its anchors, outside its parent's flow.</summary>
    public bool IsPlaced { get; set => SetAndInvalidate(ref field, value); }

    /// <summary>
    /// A shift from the place that the layout chose. Animate this: it needs no new layout, and isn't undone by one.
    /// </summary>
    public Vector2 Offset
    {
        get => Position - place;
        set => Position = place + value;
    }

    /// <summary>The size as last laid out; see <see cref="ForceLayout"/>.</summary>
    public Vector2 Size => Rect.Size;

    /// <summary>The rectangle in the widget's own space, around its pivot.</summary>
    public Rect Rect { get; private set; }

    /// <summary>Stands in the middle of the room that it is given instead of filling it.</summary>
    protected internal virtual bool KeepsOwnSize => false;

    protected virtual Edges DefaultPadding => default;

    /// <summary>What the anchors refer to when the parent is no widget.</summary>
    private protected virtual Rect RootArea => default;

    /// <summary>Asks the widgets' questions and lays out the whole tree now, for code that must measure at once.</summary>
    public void ForceLayout()
    {
        if (Parent is Widget parent)
        {
            parent.ForceLayout();
            return;
        }

        RefreshBranch(this);
        LayOutAsRoot();
    }

    /// <summary>The size that the widget would like, given this width.</summary>
    public Vector2 Measure(float availableWidth = float.PositiveInfinity)
    {
        Vector2 free = unbounded ??= MeasureAnew(float.PositiveInfinity);
        if (Width is not null || free.X <= availableWidth)
            return free;
        if (bounded?.Width != availableWidth)
            bounded = (availableWidth, MeasureAnew(availableWidth));
        return bounded.Value.Size;
    }

    /// <summary>The child as a widget, if it takes part in its parent's flow.</summary>
    internal static Widget? Flowing(SceneObject child) =>
        child is Widget { Active: true, IsPlaced: false } widget ? widget : null;

    /// <summary>Whether it can make do with less than it measured: text gets smaller, a list scrolls.</summary>
    internal virtual bool CanShrink(Axis axis)
    {
        if ((axis == Axis.Horizontal ? Width : Height) is not null)
            return false;
        foreach (SceneObject child in Children)
        {
            if (Flowing(child) is { } widget && widget.CanShrink(axis))
                return true;
        }

        return false;
    }

    /// <summary>
    /// Puts the widget into a cell of its parent's space. It fills the cell if it can, and is otherwise aligned in it.
    /// </summary>
    internal void ArrangeIn(Rect cell, Alignment horizontal = Alignment.Stretch, Alignment vertical = Alignment.Stretch)
    {
        float width = Measure(cell.Width).X;
        if (Width is null && !KeepsOwnSize && (horizontal == Alignment.Stretch || width > cell.Width))
            width = LimitWidth(cell.Width);
        float height = Measure(width).Y;
        if (Height is null && !KeepsOwnSize && (vertical == Alignment.Stretch || height > cell.Height))
            height = LimitHeight(cell.Height);

        float left = cell.Left + ((cell.Width - width) * horizontal.Share());
        float top = cell.Top - ((cell.Height - height) * vertical.Share());
        Arrange(new Rect(left + AnchoredPosition.X, top - height + AnchoredPosition.Y, width, height));
    }

    /// <summary>Gives the widget exactly this rectangle of its parent's space.</summary>
    internal void Arrange(Rect area)
    {
        Vector2 pivot = area.Size * Pivot;
        Vector2 offset = Offset;
        place = area.Min + pivot;
        Offset = offset;

        var rect = new Rect(-pivot.X, -pivot.Y, area.Width, area.Height);
        if (rect == Rect && !isLayoutStale)
            return;
        Rect = rect;
        isLayoutStale = false;
        ArrangeFlow(rect.Shrink(Padding));
        foreach (SceneObject child in Children)
        {
            if (child is Widget { Active: true, IsPlaced: true } placed)
                placed.ArrangeAtAnchors(rect);
        }

        OnLaidOut();
    }

    /// <summary>Call this when something has changed that the widget's size or its children's places depend on.</summary>
    protected void InvalidateLayout()
    {
        for (Widget? widget = this; widget is not null; widget = widget.Parent as Widget)
        {
            widget.isLayoutStale = true;
            widget.unbounded = null;
            widget.bounded = null;
        }
    }

    protected void SetAndInvalidate<T>(ref T store, T value)
    {
        if (EqualityComparer<T>.Default.Equals(store, value))
            return;
        store = value;
        InvalidateLayout();
    }

    /// <summary>The size of the content with the padding around it.</summary>
    protected virtual Vector2 MeasureContent(float availableWidth) =>
        MeasureFlow(availableWidth - Padding.Horizontal) + new Vector2(Padding.Horizontal, Padding.Vertical);

    /// <summary>The widget and its children have their new rectangles.</summary>
    protected virtual void OnLaidOut()
    {
    }

    protected override void OnChildrenChanged()
    {
        InvalidateLayout();
        if (IsActiveInScene)
            FindAbove<Canvas>()?.FindOutermost().NoteChange();
    }

    protected override void OnParentChanged() => InvalidateLayout();

    /// <summary>Here the flowing children lie on top of each other.</summary>
    private protected virtual Vector2 MeasureFlow(float availableWidth)
    {
        Vector2 size = default;
        foreach (SceneObject child in Children)
        {
            if (Flowing(child) is { } widget)
                size = Vector2.Max(size, widget.Measure(availableWidth));
        }

        return size;
    }

    private protected virtual void ArrangeFlow(Rect area)
    {
        foreach (SceneObject child in Children)
            Flowing(child)?.ArrangeIn(area);
    }

    private Vector2 MeasureAnew(float availableWidth)
    {
        Vector2 content = Width is null || Height is null ? MeasureContent(Width ?? Math.Min(availableWidth, MaxWidth)) : default;
        return new Vector2(Width ?? LimitWidth(content.X), Height ?? LimitHeight(content.Y));
    }

    private float LimitWidth(float width) => Math.Max(MinWidth, Math.Min(width, MaxWidth));

    private float LimitHeight(float height) => Math.Max(MinHeight, Math.Min(height, MaxHeight));

    private void SetAnchor(ref Vector2 anchor, Vector2 value)
    {
        IsPlaced = true;
        SetAndInvalidate(ref anchor, value);
    }

    private void LayOutAsRoot() => ArrangeAtAnchors(RootArea);

    private void ArrangeAtAnchors(Rect parent)
    {
        Vector2 min = parent.Min + (parent.Size * AnchorMin);
        Vector2 max = parent.Min + (parent.Size * AnchorMax);
        Rect span = Rect.FromEdges(min.X, min.Y, max.X, max.Y).Shrink(Margin);
        bool stretchesX = AnchorMin.X != AnchorMax.X;
        bool stretchesY = AnchorMin.Y != AnchorMax.Y;
        float width = stretchesX ? span.Width : Measure().X;
        float height = stretchesY ? span.Height : Measure(width).Y;

        Vector2 handle = Handle ?? Pivot;
        float left = stretchesX ? span.Left : min.X - (width * handle.X);
        float bottom = stretchesY ? span.Bottom : min.Y - (height * handle.Y);
        Arrange(new Rect(left + AnchoredPosition.X, bottom + AnchoredPosition.Y, width, height));
    }
}
