namespace Greenstack.Game;

/// <summary>Puts something on a screen into the screen's layer, at an order counted from the screen's own.</summary>
public abstract class CanvasOffsetSorter : Component
{
    /// <summary>The canvas of the screen above, unless set.</summary>
    public Canvas? ReferenceCanvas { get; set; }

    public int OrderOffset { get; set; }

    public void UpdateOrder()
    {
        ReferenceCanvas = ReferenceCanvas.OrNull() ?? Owner.FindAbove<BasePopup>()?.RootCanvas;
        if (ReferenceCanvas is { } canvas)
            Sort(canvas.Layer, canvas.Order + OrderOffset);
    }

    protected abstract void Sort(SortingLayer layer, int order);

    protected override void OnEnable() => UpdateOrder();
}
