namespace Greenstack.Game;

/// <summary>Sorts the canvas that it sits on.</summary>
public sealed class PopupCanvasOffset : CanvasOffsetSorter
{
    protected override void Sort(SortingLayer layer, int order)
    {
        if (Owner is Canvas canvas)
        {
            canvas.Layer = layer;
            canvas.Order = order;
        }
    }
}
