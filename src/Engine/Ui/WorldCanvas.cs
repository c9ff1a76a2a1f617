namespace Greenstack.Engine;

/// <summary>
/// A canvas that stands in the world, with its pivot at its position. While the camera doesn't see its rectangle, nothing on
/// it is updated, laid out or drawn, so the rectangle must hold all its widgets.
/// </summary>
public class WorldCanvas : Canvas
{
    public WorldCanvas(float width, float height, SortingLayer layer = SortingLayer.WorldUi, int order = 0)
        : base(layer, order)
    {
        AnchorMin = AnchorMax = Anchor.Center;
        this.Sized(width, height);
    }

    private protected override Rect RootArea => default;

    // Before its first layout the canvas doesn't know where it ends.
    internal override bool IsInSight(in Affine cameraView) =>
        Rect.IsEmpty || Outermost is not WorldCanvas
        || cameraView.Apply(LocalToWorld).Apply(Rect.Grow(Overhang)).Overlaps(Screen.Bounds);
}
