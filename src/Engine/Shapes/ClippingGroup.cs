namespace Greenstack.Engine;

/// <summary>A sorting group whose members are only seen through a window, which stays upright on the screen.</summary>
public sealed class ClippingGroup(Rect window) : SortingGroup
{
    /// <summary>In the space of the group's object.</summary>
    public Rect Window { get; set; } = window;

    public override void Draw(DrawList list)
    {
        Rect outer = list.Clip;
        Rect inner = outer.Intersect(list.View.Apply(Owner.LocalToWorld).Apply(Window));
        if (inner.IsEmpty)
            return;
        list.Clip = inner;
        base.Draw(list);
        list.Clip = outer;
    }
}
