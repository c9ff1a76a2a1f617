namespace Greenstack.Engine;

/// <summary>
/// A node of the scene tree. A new object stands outside the scene, where it can be put together undisturbed. Its components
/// wake when it joins an active parent.
/// </summary>
public partial class SceneObject : IRemovable
{
    private readonly List<SceneObject> children = [];
    private readonly List<Component> components = [];
    private bool active = true;
    private bool isRoot;
    private bool isBeingRemoved;

    public SceneObject(string name = "")
        : this(World.Current, name)
    {
    }

    private SceneObject(World world, string name)
    {
        World = world;
        Name = name;
    }

    public World World { get; }

    public string Name { get; set; }

    public SceneObject? Parent { get; private set; }

    /// <summary>The children in order. Giving it a list, in an initializer, adds them.</summary>
    public ReadOnlyList<SceneObject> Children
    {
        get => new(children);
        init
        {
            foreach (SceneObject child in value)
                AddChild(child);
        }
    }

    /// <summary>The components in order. Giving it a list, in an initializer, adds them.</summary>
    public ReadOnlyList<Component> Components
    {
        get => new(components);
        init
        {
            foreach (Component component in value)
                Add(component);
        }
    }

    /// <summary>The object's own switch; see <see cref="IsActiveInScene"/> for its effect.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
                return;
            active = value;
            Parent?.OnChildrenChanged();
            RefreshActivity();
        }
    }

    /// <summary>The object is in the scene, and it and all its parents are active.</summary>
    public bool IsActiveInScene { get; private set; }

    public bool IsAlive { get; private set; } = true;

    /// <summary><see cref="Destroy"/> was called, so the object is removed at the end of the frame.</summary>
    public bool IsDoomed { get; private set; }

    /// <summary>The place among the parent's children; later ones are drawn over earlier ones.</summary>
    public int SiblingIndex { get; private set; }

    /// <summary>The names from the scene down to this object, for messages.</summary>
    public string Path => Parent is { isRoot: false } ? $"{Parent.Path}/{this}" : ToString();

    /// <summary>On a widget or a widget's child: the renderers on and below it, which the canvas draws at this place.</summary>
    internal RenderQueue? Art { get; set; }

    /// <summary>Makes <paramref name="child"/> the last child, keeping its local placement.</summary>
    public T AddChild<T>(T child)
        where T : SceneObject
    {
        child.SetParent(this);
        return child;
    }

    /// <summary>Adds a child object, named after the component's class, that carries <paramref name="component"/>.</summary>
    public T AddChildWith<T>(T component)
        where T : Component
    {
        AddChild(new SceneObject(component.GetType().Name) { Components = [component] });
        return component;
    }

    /// <summary>Adds a component; on an active object it wakes inside this call.</summary>
    public T Add<T>(T component)
        where T : Component
    {
        components.Add(component);
        component.AttachTo(this);
        component.Wake();
        component.RefreshRunning();
        return component;
    }

    public T Add<T>()
        where T : Component, new() => Add(new T());

    /// <summary>Moves the object to the end of another parent's children, or with null out of the scene.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPosition = false)
    {
        if (parent is not null && parent.IsOrIsBelow(this))
            throw new InvalidOperationException($"{Path} can't become a child of itself.");
        if (!IsAlive)
            return;
        if (parent is { IsAlive: false })
        {
            DestroyNow();
            return;
        }

        Vector2 position = keepWorldPosition ? WorldPosition : default;
        LeaveParent();
        if (parent is not null)
        {
            Parent = parent;
            SiblingIndex = parent.children.Count;
            parent.children.Add(this);
            parent.OnChildrenChanged();
        }

        InvalidateTransform();
        if (keepWorldPosition)
            WorldPosition = position;
        OnParentChanged();
        NotifyMovedInTree();
        RefreshActivity();
    }

    /// <summary>Moves the object among its siblings; an index out of range means the nearest end.</summary>
    public void SetSiblingIndex(int index)
    {
        if (Parent is not { } parent)
            return;
        index = Math.Clamp(index, 0, parent.children.Count - 1);
        if (index == SiblingIndex)
            return;
        parent.children.RemoveAt(SiblingIndex);
        parent.children.Insert(index, this);
        parent.RenumberChildren(Math.Min(index, SiblingIndex));
        parent.OnChildrenChanged();
        NotifyMovedInTree();
    }

    public void MoveToFront() => SetSiblingIndex(int.MaxValue);

    /// <summary>Removes the object and everything below it at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsDoomed || !IsAlive)
            return;
        IsDoomed = true;
        World.RemoveAtEndOfFrame(this);
    }

    public void DestroyNow()
    {
        if (isBeingRemoved)
            return;
        isBeingRemoved = true;
        RefreshActivity();

        // Handlers may add or remove children and components, so each round of these loops looks again.
        while (components.Count > 0)
            components[0].DestroyNow();
        while (children.Count > 0)
        {
            SceneObject child = children[^1];
            child.DestroyNow();
            child.LeaveParent();
        }

        IsAlive = false;
        LeaveParent();
    }

    public override string ToString() => Name.Length > 0 ? Name : GetType().Name;

    internal static SceneObject CreateRoot(World world) => new(world, "Root") { isRoot = true, IsActiveInScene = true };

    internal void Forget(Component component) => components.Remove(component);

    /// <summary>A child came, left, moved among its siblings or was switched on or off.</summary>
    protected virtual void OnChildrenChanged()
    {
    }

    protected virtual void OnParentChanged()
    {
    }

    /// <summary><see cref="IsActiveInScene"/> has changed. The components haven't been told yet.</summary>
    protected virtual void OnActivityChanged()
    {
    }

    private void LeaveParent()
    {
        if (Parent is not { } parent)
            return;
        parent.children.RemoveAt(SiblingIndex);
        parent.RenumberChildren(SiblingIndex);
        Parent = null;
        SiblingIndex = 0;
        parent.OnChildrenChanged();
    }

    private void RenumberChildren(int from)
    {
        for (int i = from; i < children.Count; i++)
            children[i].SiblingIndex = i;
    }

    private void NotifyMovedInTree()
    {
        if (!IsActiveInScene)
            return;
        foreach (Component component in components)
            component.OnMovedInTree();
        foreach (SceneObject child in children)
            child.NotifyMovedInTree();
    }

    /// <summary>
    /// Settles the activity of the whole branch first, then wakes all of it, then enables or disables it:
    /// so every handler finds the tree in its final state, and every enable handler finds its neighbours awake.
    /// </summary>
    private void RefreshActivity()
    {
        List<Component> affected = World.Scheduler.Scratch;
        int first = affected.Count;
        SpreadActivity(affected);
        int end = affected.Count;
        try
        {
            for (int i = first; i < end; i++)
                affected[i].Wake();
            for (int i = first; i < end; i++)
                affected[i].RefreshRunning();
        }
        finally
        {
            affected.RemoveRange(first, affected.Count - first);
        }
    }

    private void SpreadActivity(List<Component> affected)
    {
        bool isActive = active && !isBeingRemoved && (isRoot || Parent is { IsActiveInScene: true });
        if (isActive == IsActiveInScene)
            return;
        IsActiveInScene = isActive;
        OnActivityChanged();
        foreach (Component component in components)
        {
            if (!isActive)
                component.StopAllRoutines();
            affected.Add(component);
        }

        foreach (SceneObject child in children)
            child.SpreadActivity(affected);
    }
}
