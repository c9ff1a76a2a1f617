namespace Greenstack.Game;

/// <summary>
/// Keeps one display item for each data item below a column, row or grid, and reuses the items from one
/// <see cref="Refresh"/> to the next: <c>new Column { Gap = 10 }.With(new GoalsList())</c>.
/// </summary>
/// <typeparam name="TDisplay">A widget, or a component on the widget that <paramref name="listItemPrefab"/> makes.</typeparam>
/// <typeparam name="TData">What one item shows.</typeparam>
/// <param name="listItemPrefab">Makes one empty item.</param>
public abstract class UIListController<TDisplay, TData>(Func<SceneObject> listItemPrefab) : BaseComponent
    where TDisplay : class
{
    private readonly List<SceneObject> itemObjects = [];
    private readonly List<TDisplay> displayItems = [];

    /// <summary>Where the items are placed, if not on the list's own object.</summary>
    public Widget? layoutGroup { get; set; }

    public bool ResetScrollOnRefresh { get; set; }

    /// <summary>As shares of the scroll range: y is 1 at the top and 0 at the bottom.</summary>
    public Vector2 ScrollRectRefreshPosition { get; set; }

    public SceneObject listRootTransform => layoutGroup ?? Owner;

    public IReadOnlyList<TDisplay> currentDisplayItems => displayItems;

    /// <summary>In the order in which they are shown.</summary>
    public virtual IReadOnlyList<TData> GetDataItems()
    {
        Log.Warning("Default UIListController returns empty list");
        return [];
    }

    public virtual void RefreshDisplayItem(TDisplay displayItem, TData dataItem)
    {
    }

    /// <summary>Makes the list match its data. The list may be out of sight or outside the scene.</summary>
    public virtual void Refresh()
    {
        IReadOnlyList<TData> data = GetDataItems();

        // An item may have removed itself since the last refresh.
        for (int i = itemObjects.Count - 1; i >= 0; i--)
        {
            if (itemObjects[i] is { IsAlive: false } or { IsDoomed: true })
                DestroyDisplayItem(i);
        }

        while (displayItems.Count > data.Count)
            DestroyDisplayItem(displayItems.Count - 1);
        while (displayItems.Count < data.Count)
            AddDisplayItem();

        for (int i = 0; i < data.Count && i < displayItems.Count; i++)
        {
            itemObjects[i].Active = true;
            RefreshDisplayItem(displayItems[i], data[i]);
        }

        PostRefresh();
    }

    public virtual void PostRefresh()
    {
        if (ResetScrollOnRefresh && IsActiveInScene)
            AtEndOfFrame(ResetScroll);
    }

    public void DestroyDisplayItems()
    {
        while (displayItems.Count > 0)
            DestroyDisplayItem(displayItems.Count - 1);
    }

    protected virtual TDisplay AddDisplayItem()
    {
        SceneObject copy = listItemPrefab();
        TDisplay item = copy.FindBelow<TDisplay>(includeInactive: true)
            ?? throw new InvalidOperationException($"{copy} carries no {typeof(TDisplay).Name}.");
        itemObjects.Add(copy);
        displayItems.Add(item);
        listRootTransform.AddChild(copy);
        return item;
    }

    private void DestroyDisplayItem(int index)
    {
        SceneObject itemObject = itemObjects[index];
        itemObjects.RemoveAt(index);
        displayItems.RemoveAt(index);
        itemObject.DestroyNow();
    }

    private void ResetScroll()
    {
        if (Owner.FindAbove<ScrollView>() is { } view)
        {
            view.HorizontalPosition = ScrollRectRefreshPosition.X;
            view.VerticalPosition = ScrollRectRefreshPosition.Y;
        }
    }
}
