/*
 * Shows a section as a grid in a scroll view, building rows as they come into sight and destroying
 * them as they leave. The content gets its full height at the start, so scrolling works without
 * the missing rows. Poll then compares each row's place with the scroll position.
 */
namespace Greenstack.Game;

/// <summary>A scrolling grid of exhibits of which only the rows in sight exist.</summary>
internal sealed class Shelf : ScrollView
{
    private const float Gap = 8;
    private const float CaptionHeight = 26;

    private readonly GallerySection section;
    private readonly Widget?[] rows;

    public Shelf(GallerySection section)
        : base(new Widget())
    {
        this.section = section;
        // Rounds up, so a last row may be partly filled: 13 exhibits in 3 columns make (13 + 2) /
        // 3 = 5 rows.
        rows = new Widget?[(section.Exhibits.Count + section.Columns - 1) / section.Columns];
        Content.MinHeight = (rows.Length * Step) + Gap;
    }

    private float Step => section.RowHeight + Gap;

    protected override void Poll()
    {
        base.Poll();

        // Before its first layout the shelf has no height, so the screen's is used.
        float height = Size.Y > 0 ? Size.Y : Screen.Height;
        for (int row = 0; row < rows.Length; row++)
        {
            // A row's lower edge is at (row + 1) * Step, since its top is one Gap below row *
            // Step.
            bool isInSight = (row + 1) * Step > Scroll.Y - Gap && row * Step < Scroll.Y + height;
            if (isInSight)
            {
                rows[row] ??= Content.AddChild(BuildRow(row));
            }
            else
            {
                rows[row]?.DestroyNow();
                rows[row] = null;
            }
        }
    }

    private static Button BuildCell(Exhibit exhibit) => new("ui/row", exhibit.OnTap)
    {
        Name = exhibit.Name,
        Padding = new Edges(6, 8, 6, 8),
        PressedZoom = exhibit.OnTap is null ? 1 : 0.95f,
        Children =
        [
            new Column
            {
                Children =
                [
                    exhibit.Build().Flexible(),
                    new Label(exhibit.Name, GalleryLook.Caption) { Wrap = true, MinSize = 9, Height = CaptionHeight },
                ],
            },
        ],
    };

    /// <summary>
    /// Cells leave a Gap at both sides: at width 368, 3 columns are 112 wide.
    /// </summary>
    private Grid BuildRow(int row) => new Grid
    {
        Columns = section.Columns,
        CellSize = new Vector2(((Screen.Width - Gap) / section.Columns) - Gap, section.RowHeight),
        Gap = new Vector2(Gap),
        Children = [.. section.Exhibits.Skip(row * section.Columns).Take(section.Columns).Select(BuildCell)],
    }.Pin(Anchor.Top, 0, Gap + (row * Step));
}
