namespace Greenstack.Game;

/// <summary>Operations on all children of an object.</summary>
public static class QuendleTransformExtensions
{
    /// <summary>The first descendant of that name that has no children itself, depth first.</summary>
    public static SceneObject? GetChildByName(this SceneObject node, string name)
    {
        foreach (SceneObject child in node.Children)
        {
            if ((child.Children.Count == 0 && child.Name == name ? child : child.GetChildByName(name)) is { } leaf)
                return leaf;
        }

        return null;
    }

    public static void SetChildrenActive(this SceneObject node, bool active)
    {
        for (int i = 0; i < node.Children.Count; i++)
            node.Children[i].Active = active;
    }

    public static SceneObject DestroyChildren(this SceneObject node)
    {
        foreach (SceneObject child in node.Children)
            child.Destroy();
        return node;
    }

    public static SceneObject DestroyChildrenImmediate(this SceneObject node)
    {
        foreach (SceneObject child in node.AllChildren())
            child.DestroyNow();
        return node;
    }

    /// <summary>Destroys every object that is or carries a <typeparamref name="T"/>, <paramref name="node"/> included.</summary>
    public static void DestroyChildrenOfType<T>(this SceneObject node, bool includeInactive = false)
        where T : class
    {
        foreach (T match in node.FindAllBelow<T>(includeInactive))
            (match is Component component ? component.Owner : match as SceneObject)?.Destroy();
    }

    /// <summary>A copy of the list, so that children may come and go while it is walked.</summary>
    public static SceneObject[] AllChildren(this SceneObject node) => [.. node.Children];

    public static SceneObject ResetChildrenScale(this SceneObject node, Vector2 scale)
    {
        foreach (SceneObject child in node.Children)
            child.Scale = scale;
        return node;
    }

    public static SceneObject? GetLastChild(this SceneObject node, bool includeInactive = true)
    {
        for (int i = node.Children.Count - 1; i >= 0; i--)
        {
            if (includeInactive || node.Children[i].IsActiveInScene)
                return node.Children[i];
        }

        return null;
    }

    public static string GetHierarchyPath(this SceneObject node) =>
        node.Parent is { } parent && parent != node.World.Root ? $"{parent.GetHierarchyPath()} / {node}" : node.ToString();
}
