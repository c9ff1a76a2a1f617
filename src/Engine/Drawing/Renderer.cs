namespace Greenstack.Engine;

/// <summary>Something that is drawn: by layer, then order, then place in the tree, within its sorting group.</summary>
public abstract class Renderer : Component
{
    private RenderQueue? queue;

    public SortingLayer Layer
    {
        get;
        set
        {
            if (field != value)
                queue?.Unsettle();
            field = value;
        }
    }

    public int Order
    {
        get;
        set
        {
            if (field != value)
                queue?.Unsettle();
            field = value;
        }
    }

    /// <summary>Sorts against the whole scene, as if no sorting group stood above it.</summary>
    public bool LeavesGroup
    {
        get;
        set
        {
            field = value;
            OnMovedInTree();
        }
    }

    public abstract void Draw(DrawList list);

    internal override void OnMovedInTree()
    {
        if (queue is null)
            return;
        queue.Remove(this);
        JoinQueue();
    }

    protected override void OnEnable() => JoinQueue();

    protected override void OnDisable()
    {
        queue?.Remove(this);
        queue = null;
    }

    private void JoinQueue()
    {
        SceneObject? searchFrom = this is SortingGroup ? Owner.Parent : Owner;
        SortingGroup? group = LeavesGroup ? null : searchFrom?.FindAbove<SortingGroup>();
        queue = group?.Members ?? Owner.World.Renderers;
        queue.Add(this);
    }
}
