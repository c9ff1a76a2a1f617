namespace Greenstack.Engine;

/// <summary>Children in equal cells, row by row from the upper left.</summary>
public class Grid : Widget
{
    public int Columns { get; set => SetAndInvalidate(ref field, Math.Max(1, value)); } = 2;

    /// <summary>If there is none, the columns share the width and the rows are as tall as the tallest child.</summary>
    public Vector2? CellSize { get; set => SetAndInvalidate(ref field, value); }

    public Vector2 Gap { get; set => SetAndInvalidate(ref field, value); }

    /// <summary>Where the last row stands if it isn't full. The grid as a whole is always centred.</summary>
    public Alignment Justify { get; set => SetAndInvalidate(ref field, value); }

    private protected override bool CullsChildren => true;

    internal override bool CanShrink(Axis axis) => axis == Axis.Horizontal && CellSize is null && Width is null;

    private protected override Vector2 MeasureFlow(float availableWidth)
    {
        int rows = (CountCells() + Columns - 1) / Columns;
        Vector2 cell = CellSize ?? base.MeasureFlow(ColumnWidth(availableWidth));
        return rows == 0 ? default : ((cell + Gap) * new Vector2(Columns, rows)) - Gap;
    }

    private protected override void ArrangeFlow(Rect area)
    {
        Vector2 cell = CellSize ?? base.MeasureFlow(ColumnWidth(area.Width)) with { X = ColumnWidth(area.Width) };
        Vector2 step = cell + Gap;
        float left = area.Center.X - (((step.X * Columns) - Gap.X) / 2);
        int count = CountCells();
        int index = 0;
        foreach (SceneObject child in Children)
        {
            if (Flowing(child) is not { } widget)
                continue;
            (int row, int column) = Math.DivRem(index++, Columns);
            float indent = Math.Max(0, ((row + 1) * Columns) - count) * Justify.Share();
            widget.ArrangeIn(new Rect(left + ((column + indent) * step.X), area.Top - (row * step.Y) - cell.Y, cell.X, cell.Y));
        }
    }

    private float ColumnWidth(float width) => ((width + Gap.X) / Columns) - Gap.X;

    private int CountCells()
    {
        int count = 0;
        foreach (SceneObject child in Children)
            count += Flowing(child) is null ? 0 : 1;
        return count;
    }
}
