namespace Greenstack.Game;

/// <summary>Shows one child of its object, so that a screen can switch between alternative contents.</summary>
/// <param name="defaultContentName">The child shown on the first frame, unless another has been asked for by then.</param>
public sealed class TransformToggle(string defaultContentName = "") : Component
{
    private const string NoSuchChild = "UNABLE TO FIND CHILD TO SHOW: ";

    /// <summary>The child last shown; null after a failed show.</summary>
    public SceneObject? ActiveContentTransform { get; private set; }

    public string? activeContentName => ActiveContentTransform?.Name;

    public string? ActiveContentTransformName => activeContentName;

    /// <summary>Of several children with that name, the last is shown.</summary>
    public void Show(string name, bool hideOthers = true)
    {
        ActiveContentTransform = null;
        for (int i = 0; i < Owner.Children.Count; i++)
        {
            SceneObject child = Owner.Children[i];
            if (child.Name == name)
                ActiveContentTransform = child;
            else if (hideOthers)
                child.Active = false;
        }

        if (ActiveContentTransform is { } content)
            content.Active = true;
        else
            Log.Warning(NoSuchChild + name);
    }

    public void Show(int index, bool hideOthers = true)
    {
        ActiveContentTransform = null;
        if (index < 0 || index >= Owner.Children.Count)
        {
            Log.Warning(NoSuchChild + Owner.Name);
            return;
        }

        ActiveContentTransform = Owner.Children[index];
        ActiveContentTransform.Active = true;
        for (int i = 0; hideOthers && i < Owner.Children.Count; i++)
            Owner.Children[i].Active = i == index;
    }

    protected override void OnStart()
    {
        if (defaultContentName.Length > 0 && ActiveContentTransform is null)
            Show(defaultContentName);
    }
}
