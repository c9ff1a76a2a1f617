namespace Greenstack.Engine;

/// <summary>
/// A scene object with a rectangle, seen when it stands below a <see cref="Canvas"/>. By itself it draws nothing:
/// it groups, fades and clips what is below it.
/// </summary>
public partial class Widget : SceneObject, IFadeable
{
    /// <summary>How far outlines, shadows and badges may reach beyond a widget that is skipped when it is out of sight.</summary>
    internal const float Overhang = 60;

    /// <summary>Fades this widget and all below it.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>When false, the controls on and below this widget swallow touches without answering.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>When false, touches pass through this widget and all below it.</summary>
    public bool BlocksRays { get; set; } = true;

    /// <summary>This rectangle stops touches from reaching what lies behind it. Controls do; pictures and labels don't.</summary>
    public bool CatchesPointer { get; set; }

    /// <summary>Makes the rectangle larger for touches.</summary>
    public Edges TouchMargin { get; set; }

    /// <summary>Clips everything below this widget to its rectangle, both what is seen and what can be touched.</summary>
    public bool Clips { get; set; }

    /// <summary>Moves the edge at which it clips outwards, to spare outlines and shadows.</summary>
    public Edges ClipMargin { get; set; }

    /// <summary>Sets <see cref="SceneObject.Active"/> every frame while the parent is in sight.</summary>
    public Func<bool>? VisibleWhen { get; set; }

    /// <summary>Called every frame while the widget is in sight, before the layout, to keep its look up to date.</summary>
    public Action? OnRefresh { get; set; }

    /// <summary>The rectangle on the screen, whether the canvas lies there or in the world.</summary>
    public Rect ScreenRect => LocalToScreen.Apply(Rect);

    public Affine LocalToScreen => FindAbove<Canvas>() is { } canvas ? canvas.View.Apply(LocalToWorld) : LocalToWorld;

    /// <summary>Neither this widget nor one above it has had <see cref="Interactable"/> switched off.</summary>
    public virtual bool IsInteractableInScene => Interactable && AreParentsInteractable;

    /// <summary>The nearest widget above, across plain objects.</summary>
    internal Widget? Outer => Parent?.FindAbove<Widget>();

    private protected bool AreParentsInteractable => Outer?.IsInteractableInScene ?? true;

    /// <summary>Whether children that are laid out in a line or grid are skipped when they are out of sight.</summary>
    private protected virtual bool CullsChildren => false;

    public Vector2 ScreenToLocal(Vector2 point) => LocalToScreen.Inverse().Apply(point);

    /// <summary>Asks the questions of a branch, and lays out what has changed.</summary>
    internal static void RefreshBranch(SceneObject node)
    {
        var widget = node as Widget;
        if (widget?.VisibleWhen is { } isVisible)
            node.Active = isVisible();
        if (!node.Active)
            return;

        widget?.OnRefresh?.Invoke();
        widget?.Poll();
        for (int i = 0; i < node.Children.Count; i++)
            RefreshBranch(node.Children[i]);
        if (widget is { isLayoutStale: true, Parent: not Widget })
            widget.LayOutAsRoot();
    }

    /// <summary>Adds the widgets of a branch that catch a touch at a point of the scene, front to back.</summary>
    internal static void CollectHits(SceneObject node, Vector2 point, List<Widget> hits)
    {
        var widget = node as Widget;
        if (widget is not null && !widget.LetsRayIn(point))
            return;
        for (int i = node.Children.Count - 1; i >= 0; i--)
        {
            if (node.Children[i] is { Active: true } child and not Canvas)
                CollectHits(child, point, hits);
        }

        if (widget is { CatchesPointer: true } && widget.Covers(point, widget.TouchMargin))
            hits.Add(widget);
    }

    /// <summary>Whether this widget and all below it can stop a touch at a point of the scene.</summary>
    protected internal virtual bool LetsRayIn(Vector2 point) => BlocksRays && (!Clips || Covers(point, ClipMargin));

    internal void NarrowClip(DrawList list) =>
        list.Clip = list.Clip.Intersect(list.View.Apply(LocalToWorld).Apply(Rect.Grow(ClipMargin)));

    internal virtual void DrawBranch(DrawList list)
    {
        if (Alpha <= 0)
            return;
        (float outerAlpha, Rect outerClip) = (list.Alpha, list.Clip);
        list.Alpha *= Math.Min(Alpha, 1);
        Draw(list);
        if (Clips)
            NarrowClip(list);
        if (!list.Clip.IsEmpty)
            DrawBelow(this, list, CullsChildren);
        (list.Alpha, list.Clip) = (outerAlpha, outerClip);
    }

    /// <summary>
    /// Called every frame while in sight, before the layout. It must leave no garbage when nothing has changed.
    /// </summary>
    protected virtual void Poll()
    {
    }

    /// <summary>Draws the widget itself, behind its children.</summary>
    protected virtual void Draw(DrawList list)
    {
    }

    private static void DrawBelow(SceneObject node, DrawList list, bool culls)
    {
        node.Art?.Draw(list);
        foreach (SceneObject child in node.Children)
        {
            if (!child.Active || child is Canvas)
                continue;
            if (child is not Widget widget)
                DrawBelow(child, list, false);
            else if (!culls || widget.IsPlaced || list.IsVisible(widget.LocalToWorld, widget.Rect.Grow(Overhang)))
                widget.DrawBranch(list);
        }
    }

    // A widget scaled to nothing has no inverse, and would seem to be hit everywhere.
    private bool Covers(Vector2 point, Edges margin) =>
        LocalToWorld.Inverse() is var inverse && inverse != default && Rect.Grow(margin).Contains(inverse.Apply(point));
}
