namespace Greenstack.Game;

/// <summary>Sizes its widget to the sum of its children's sizes.</summary>
public sealed class RectTSizeFromChildren : RectTSizer
{
    public bool includeInactive;

    protected override Vector2? MeasureSource()
    {
        Vector2 sum = Vector2.Zero;
        foreach (SceneObject child in Owner.Children)
        {
            if (child is Widget widget && (includeInactive || widget.Active))
                sum += widget.Measure();
        }

        return sum;
    }
}
