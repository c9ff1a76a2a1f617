namespace Greenstack.Engine;

/// <summary>A live picture of a part of the scene: it draws a sorting group a second time, filling its own rectangle.</summary>
/// <param name="window">What is shown, in the space of the group's object. It is cropped to the widget's shape.</param>
public sealed class SceneView(SortingGroup group, Rect window) : Widget
{
    protected override void Draw(DrawList list)
    {
        if (!group.IsRunning)
            return;
        (Affine outerView, Rect outerClip) = (list.View, list.Clip);
        float zoom = Math.Max(Rect.Width / window.Width, Rect.Height / window.Height);
        var fit = Affine.At(Rect.Center - (window.Center * zoom), zoom: zoom);
        NarrowClip(list);
        list.View = outerView.Apply(LocalToWorld).Apply(fit).Apply(group.Owner.LocalToWorld.Inverse());
        group.Draw(list);
        (list.View, list.Clip) = (outerView, outerClip);
    }
}
