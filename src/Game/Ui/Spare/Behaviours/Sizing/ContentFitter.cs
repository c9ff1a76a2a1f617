/*
 * Decides when a subclass's Refresh runs. Children are compared with a remembered list by count
 * and then place by place, so reordering counts as a change, but a child's new size goes unnoticed
 * without refreshPerFrame.
 */
namespace Greenstack.Game;

/// <summary>Lays out at the start, and again when its children have changed or, if asked, every frame.</summary>
public abstract class ContentFitter : WidgetBehaviour
{
    public bool refreshPerFrame;

    /// <summary>
    /// Starts empty, so an object with children is laid out again at its first update.
    /// </summary>
    private readonly List<SceneObject> knownChildren = [];

    public abstract void Refresh();

    protected override void OnStart() => Refresh();

    protected override void OnUpdate()
    {
        if (NoticeChangedChildren() || refreshPerFrame)
            Refresh();
    }

    private bool NoticeChangedChildren()
    {
        ReadOnlyList<SceneObject> children = Owner.Children;
        bool areSame = children.Count == knownChildren.Count;
        for (int i = 0; areSame && i < children.Count; i++)
            areSame = children[i] == knownChildren[i];
        if (areSame)
            return false;

        knownChildren.Clear();
        foreach (SceneObject child in children)
            knownChildren.Add(child);
        return true;
    }
}
