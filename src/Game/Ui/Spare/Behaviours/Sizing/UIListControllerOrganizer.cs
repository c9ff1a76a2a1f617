namespace Greenstack.Game;

/// <summary>Gives a widget the height that a grid of items needs, where that height doesn't follow from the layout.</summary>
public sealed class UIListControllerOrganizer(Widget rectToResize, SceneObject childrenRoot) : Component
{
    private const float RowGap = 20;

    public Widget RectToResize => rectToResize;

    public SceneObject ChildrenRoot => childrenRoot;

    /// <summary>Headers and banners, whose heights are added while they are active.</summary>
    public Widget[] AddtionalGOToAdd { get; init; } = [];

    public float Offset { get; init; } = 100;

    public ReadOnlyList<SceneObject> DisplayItems => ChildrenRoot.Children;

    /// <summary>Takes effect at the end of the frame, when the items have been laid out.</summary>
    public void ResizeRectByItemAmount()
    {
        if (DisplayItems.Count > 0 && IsActiveInScene)
            AtEndOfFrame(Resize);
    }

    private void Resize()
    {
        if (DisplayItems.Count == 0 || DisplayItems[0] is not Widget { Size.X: > 0 } item)
            return;
        int perRow = (int)(RectToResize.Size.X / item.Size.X);
        if (perRow == 0)
            return;
        int rows = (DisplayItems.Count + perRow - 1) / perRow;
        float extra = AddtionalGOToAdd.Where(block => block.Active).Sum(block => block.Size.Y);
        RectToResize.Height = extra + Offset + ((item.Size.Y + RowGap) * rows);
    }
}
