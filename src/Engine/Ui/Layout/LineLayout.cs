namespace Greenstack.Engine;

/// <summary>
/// Lays its flowing children one after the other. Flexible children share the room that is left; where there is too little,
/// those that can shrink do so.
/// </summary>
public abstract class LineLayout(Axis axis, Alignment align) : Widget
{
    public float Gap { get; set => SetAndInvalidate(ref field, value); }

    /// <summary>Where the children stand across the line.</summary>
    public Alignment Align { get; set => SetAndInvalidate(ref field, value); } = align;

    /// <summary>Where they stand along the line if room is left. Stretching widens the gaps.</summary>
    public Alignment Justify { get; set => SetAndInvalidate(ref field, value); }

    private protected override bool CullsChildren => true;

    private bool IsRow => axis == Axis.Horizontal;

    private protected override Vector2 MeasureFlow(float availableWidth)
    {
        Tally tally = Count(availableWidth);
        float across = 0;
        foreach (SceneObject child in Children)
        {
            if (Flowing(child) is not { } widget)
                continue;
            bool isBounded = IsRow && float.IsFinite(availableWidth);
            Vector2 size = widget.Measure(isBounded ? LengthOf(widget, tally, availableWidth, availableWidth) : availableWidth);
            across = Math.Max(across, IsRow ? size.Y : size.X);
        }

        float along = tally.Rigid + (tally.LengthPerFlex * tally.Flex);
        return IsRow ? new Vector2(along, across) : new Vector2(across, along);
    }

    private protected override void ArrangeFlow(Rect area)
    {
        Tally tally = Count(area.Width);
        float room = IsRow ? area.Width : area.Height;
        float spare = tally.Flex > 0 ? 0 : Math.Max(room - tally.Rigid, Math.Min(0, room - tally.Rigid + tally.Shrinkable));
        bool spreads = Justify == Alignment.Stretch && tally.Children > 1 && spare > 0;
        float gap = spreads ? Gap + (spare / (tally.Children - 1)) : Gap;
        float position = spreads ? 0 : spare * Justify.Share();
        foreach (SceneObject child in Children)
        {
            if (Flowing(child) is not { } widget)
                continue;
            float length = LengthOf(widget, tally, room, area.Width);
            if (IsRow)
                widget.ArrangeIn(area with { X = area.X + position, Width = length }, Alignment.Stretch, Align);
            else
                widget.ArrangeIn(area with { Y = area.Top - position - length, Height = length }, Align);
            position += length + gap;
        }
    }

    private float NaturalLength(Widget child, float width) => IsRow ? child.Measure().X : child.Measure(width).Y;

    private float LengthOf(Widget child, in Tally tally, float room, float width)
    {
        float spare = room - tally.Rigid;
        if (child.Flex > 0)
            return Math.Max(0, spare) * child.Flex / tally.Flex;
        float length = NaturalLength(child, width);
        return spare < 0 && tally.Shrinkable > 0 && child.CanShrink(axis)
            ? length * Math.Max(0, 1 + (spare / tally.Shrinkable))
            : length;
    }

    private Tally Count(float width)
    {
        Tally tally = default;
        foreach (SceneObject child in Children)
        {
            if (Flowing(child) is not { } widget)
                continue;
            if (tally.Children++ > 0)
                tally.Rigid += Gap;
            float length = NaturalLength(widget, width);
            if (widget.Flex > 0)
            {
                tally.Flex += widget.Flex;
                tally.LengthPerFlex = Math.Max(tally.LengthPerFlex, length / widget.Flex);
                continue;
            }

            tally.Rigid += length;
            if (widget.CanShrink(axis))
                tally.Shrinkable += length;
        }

        return tally;
    }

    /// <param name="Rigid">The gaps and the children that aren't flexible.</param>
    /// <param name="Shrinkable">The part of that which can shrink.</param>
    /// <param name="LengthPerFlex">How long one share must be for every flexible child to get the length it measured.</param>
    private record struct Tally(int Children, float Rigid, float Shrinkable, float Flex, float LengthPerFlex);
}
