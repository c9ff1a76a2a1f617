/*
 * Stacks the owner's widget children along one axis and sizes its own widget to the running total.
 * OnWake calls Refresh, which walks the children in order, places each from the sum so far and
 * then adds that child's measured height. Children that are not widgets are passed over, as are
 * inactive ones unless includeInactive is set.
 */
namespace Greenstack.Game;

/// <summary>Stacks placed children of different heights, and makes its widget as tall as the stack.</summary>
public sealed class VerticalLayoutVariableHeight : ContentFitter
{
    public Direction direction;
    public float spacing;
    public float padding;
    public bool includeInactive;

    public enum Direction
    {
        UP,
        DOWN,
    }

    public bool Verbose { get; set; }

    public override void Refresh()
    {
        if (Verbose)
            Log.Info($"Refreshing, child count: {Owner.Children.Count}");
        float sum = 0;
        foreach (SceneObject child in Owner.Children)
        {
            if (child is Widget row && (includeInactive || row.Active))
            {
                // The sign alone turns the stack: UP gives positive offsets, DOWN the same ones
                // negated.
                float y = (direction == Direction.UP ? 1 : -1) * (sum + (row.SiblingIndex == 0 ? 0 : spacing));
                row.AnchoredPosition = row.AnchoredPosition with { Y = y };
                sum += row.Measure().Y + spacing;
                if (Verbose)
                    Log.Info($"Moving: {row} to {y}");
            }
            else if (Verbose)
            {
                Log.Info($"Not moving: {child}");
            }
        }

        // With nothing stacked the sum is 0, so the height equals the padding.
        Widget.Height = sum + padding;
    }

    protected override void OnWake() => Refresh();
}
