namespace Greenstack.Game;

/// <summary>
/// Sizes the cells of a store's menu so that they fill its grid, which must have a width and a height of its own.
/// </summary>
public sealed class StoreMenuResizer(Grid grid) : Component
{
    public int ColumnCount { get; init; } = 3;

    public int RowCount { get; init; } = 2;

    protected override void OnEnable()
    {
        var cells = new Vector2(ColumnCount, RowCount);
        Vector2 room = grid.Measure() - new Vector2(grid.Padding.Horizontal, grid.Padding.Vertical);
        grid.Columns = ColumnCount;
        grid.CellSize = (room / cells) - grid.Gap;
    }
}
