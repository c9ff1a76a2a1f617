namespace Greenstack.Engine;

// Searches by class or contract match an object's components and the object itself, so they find widgets too.
public partial class SceneObject
{
    /// <summary>The first match on this object.</summary>
    public T? Find<T>()
        where T : class
    {
        if (this is T self)
            return self;
        foreach (Component component in components)
        {
            if (component is T match)
                return match;
        }

        return null;
    }

    /// <summary>The nearest match on this object or its parents, active or not.</summary>
    public T? FindAbove<T>()
        where T : class => Find<T>() ?? Parent?.FindAbove<T>();

    /// <summary>The first match on this object or below it, depth first in child order.</summary>
    public T? FindBelow<T>(bool includeInactive = false)
        where T : class
    {
        if (Find<T>() is { } own)
            return own;
        foreach (SceneObject child in children)
        {
            if ((includeInactive || child.active) && child.FindBelow<T>(includeInactive) is { } match)
                return match;
        }

        return null;
    }

    /// <summary>All matches on this object and below it, depth first in child order.</summary>
    public List<T> FindAllBelow<T>(bool includeInactive = false)
        where T : class
    {
        List<T> matches = [];
        CollectBelow(matches, includeInactive);
        return matches;
    }

    /// <summary>Like <see cref="FindAllBelow"/>, but adds to a list that the caller keeps.</summary>
    public void CollectBelow<T>(List<T> matches, bool includeInactive = false)
        where T : class
    {
        if (this is T self)
            matches.Add(self);
        foreach (Component component in components)
        {
            if (component is T match)
                matches.Add(match);
        }

        foreach (SceneObject child in children)
        {
            if (includeInactive || child.active)
                child.CollectBelow(matches, includeInactive);
        }
    }

    /// <summary>The direct child of that name, or with a path such as "Frame/Arrow" the child's child; active or not.</summary>
    public SceneObject? FindChild(ReadOnlySpan<char> path)
    {
        int slash = path.IndexOf('/');
        ReadOnlySpan<char> name = slash < 0 ? path : path[..slash];
        foreach (SceneObject child in children)
        {
            if (name.SequenceEqual(child.Name))
                return slash < 0 ? child : child.FindChild(path[(slash + 1)..]);
        }

        return null;
    }

    /// <summary>The first object of that name at any depth below this one.</summary>
    public SceneObject? FindNamed(string name, bool includeInactive = false)
    {
        foreach (SceneObject child in children)
        {
            if (!includeInactive && !child.active)
                continue;
            if ((child.Name == name ? child : child.FindNamed(name, includeInactive)) is { } match)
                return match;
        }

        return null;
    }

    public bool IsOrIsBelow(SceneObject ancestor) => this == ancestor || (Parent?.IsOrIsBelow(ancestor) ?? false);

    /// <summary>Negative when a depth-first walk of the tree meets <paramref name="a"/> before <paramref name="b"/>.</summary>
    public static int CompareTreeOrder(SceneObject a, SceneObject b)
    {
        if (a.Parent == b.Parent)
            return a.SiblingIndex - b.SiblingIndex;

        int depthDifference = a.CountParents() - b.CountParents();
        for (int i = depthDifference; i > 0; i--)
            a = a.Parent!;
        for (int i = depthDifference; i < 0; i++)
            b = b.Parent!;
        if (a == b)
            return depthDifference;

        while (a.Parent != b.Parent)
            (a, b) = (a.Parent!, b.Parent!);
        return a.SiblingIndex - b.SiblingIndex;
    }

    private int CountParents() => Parent is null ? 0 : Parent.CountParents() + 1;
}
