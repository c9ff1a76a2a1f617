namespace Greenstack.Game;

/// <summary>Sorts the sorting group on its object, one step in front of a canvas with the same offset.</summary>
public sealed class SortingGroupSortFromCanvasOffset : CanvasOffsetSorter
{
    protected override void Sort(SortingLayer layer, int order)
    {
        if (Owner.Find<SortingGroup>() is { } group)
        {
            group.Layer = layer;
            group.Order = order + 1;
        }
    }
}
