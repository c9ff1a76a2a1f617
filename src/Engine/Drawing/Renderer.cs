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

    private SortingGroup? Group => LeavesGroup ? null : (this is SortingGroup ? Owner.Parent : Owner)?.FindAbove<SortingGroup>();

    private int GroupDepth => Group is Renderer group ? group.GroupDepth + 1 : 0;

    public abstract void Draw(DrawList list);

    /// <summary>Whether this is drawn later, whatever groups the two are in. A member counts as in front of its group.</summary>
    public bool IsDrawnOver(Renderer other)
    {
        if (Group == other.Group)
            return RenderQueue.IsInFrontOf(this, other);
        if (GroupDepth >= other.GroupDepth && Group is { } own)
            return own == other || own.IsDrawnOver(other);
        return other.Group is { } theirs && theirs != this && IsDrawnOver(theirs);
    }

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

    /// <summary>The queue of the nearest sorting group or widget above, if there is one.</summary>
    private protected virtual RenderQueue? FindQueue()
    {
        for (SceneObject? node = Owner; node is not null; node = node.Parent)
        {
            if ((node != Owner || this is not SortingGroup) && node.Find<SortingGroup>() is { } group)
                return group.Members;
            if (node is Widget || node.Parent is Widget)
                return node.Art ??= new RenderQueue();
        }

        return null;
    }

    private void JoinQueue()
    {
        queue = (LeavesGroup ? null : FindQueue()) ?? Owner.World.Renderers;
        queue.Add(this);
    }
}
