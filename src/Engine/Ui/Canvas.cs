namespace Greenstack.Engine;

/// <summary>
/// Draws the widgets below it, in tree order, at one layer and order among the scene's renderers. It covers the screen;
/// below another widget it covers that one instead, and lifts its branch to a layer and order of its own.
/// </summary>
public class Canvas : Widget
{
    private readonly CanvasRenderer renderer;

    public Canvas(SortingLayer layer = SortingLayer.Hud, int order = 0)
    {
        renderer = Add(new CanvasRenderer(this) { Layer = layer, Order = order });
        this.Stretch();
    }

    /// <summary>
    /// Something below it came, went, moved among its siblings or was switched on or off. Only an outermost canvas tells.
    /// </summary>
    public event Action? ContentChanged;

    public SortingLayer Layer
    {
        get => renderer.Layer;
        set => renderer.Layer = value;
    }

    public int Order
    {
        get => renderer.Order;
        set => renderer.Order = value;
    }

    /// <summary>Maps the canvas's part of the scene to the screen.</summary>
    public Affine View =>
        FindOutermost() is WorldCanvas && Camera.Main is { } camera ? camera.WorldToScreenTransform : Affine.Identity;

    /// <summary>
    /// What <see cref="FindOutermost"/> finds. It is kept while the canvas is active, so that no
    /// frame has to walk up the tree.
    /// </summary>
    internal Canvas? Outermost { get; set; }

    private protected override Rect RootArea => Screen.Bounds;

    internal Canvas FindOutermost() => Parent?.FindAbove<Canvas>()?.FindOutermost() ?? this;

    internal void NoteChange() => ContentChanged?.Invoke();

    internal virtual bool IsInSight(in Affine cameraView) => true;

    internal void DrawAll(DrawList list)
    {
        if (!IsInSight(list.View))
            return;
        (Affine view, float alpha, Rect clip) = (list.View, list.Alpha, list.Clip);
        if (Outermost is not WorldCanvas)
            list.View = Affine.Identity;
        for (Widget? outer = Outermost == this ? null : Outer; outer is not null; outer = outer.Outer)
        {
            list.Alpha *= Math.Clamp(outer.Alpha, 0, 1);
            if (outer.Clips)
                outer.NarrowClip(list);
        }

        DrawBranch(list);
        list.View = view;
        list.Alpha = alpha;
        list.Clip = clip;
    }

    internal void Raycast(Vector2 screenPoint, List<Widget> hits)
    {
        Vector2 point = View.Inverse().Apply(screenPoint);
        for (Widget? outer = Outer; outer is not null; outer = outer.Outer)
        {
            if (!outer.LetsRayIn(point))
                return;
        }

        CollectHits(this, point, hits);
    }
}
