/*
 * Places an icon, a name and two figures at fixed distances from the left, and builds the plate
 * whose headings use the same distances. The columns line up as long as the rows start at the same
 * left edge as the head. A row is built empty of figures and filled through Show, which picks
 * between a gain, no change and the final level.
 */
namespace Greenstack.Game;

/// <summary>A line of a details screen: a figure as it is now, and as it will be at the next level.</summary>
public sealed class ComparisonRow : Widget
{
    private const float NowX = 245;
    private const float NextX = 356;
    /// <summary>
    /// The figures span 200 to 290 and 311 to 401. That leaves 21 for the arrow of 20, and the name
    /// ends at 197.
    /// </summary>
    private const float FigureWidth = 90;

    private static readonly TextStyle FigureStyle = TextStyles.Figure with { Size = 17 };
    private static readonly TextStyle HeadStyle = TextStyles.OnPaper(13, FontWeight.SemiBold) with { Color = Palette.QuietText };

    private readonly Icon arrow = new("ui/sym-arrow-right", 20);
    private readonly Divider divider = new();

    /// <param name="nameKey">Null if the screen writes the name itself.</param>
    public ComparisonRow(string? icon = null, string? nameKey = null)
    {
        Height = 44;
        Icon = new Icon(icon, 33);
        NameLabel = new UILocSheet(nameKey, TextStyles.OnPaper(16, FontWeight.SemiBold)) { Align = TextAlign.Left };
        this.Holding(
            divider.Pin(Anchor.Top, handle: Anchor.Center).StretchX(2),
            Icon.CenterAt(18, 22),
            NameLabel.At(42, 22, Anchor.Left).Wide(155),
            NowLabel.CenterAt(NowX, 22).Wide(FigureWidth),
            arrow.CenterAt((NowX + NextX) / 2, 22),
            NextLabel.CenterAt(NextX, 22).Wide(FigureWidth));
    }

    public Icon Icon { get; }

    public UILocSheet NameLabel { get; }

    public UILabel NowLabel { get; } = new(FigureStyle);

    public UILabel NextLabel { get; } = new(FigureStyle);

    /// <summary>A plate with the headings of the columns, above the rows.</summary>
    public static Panel Table(string titleKey, UILabel nextHeading, Widget rows) =>
        Table(new UILocSheet(titleKey), nextHeading, rows);

    /// <inheritdoc cref="Table(string, UILabel, Widget)"/>
    public static Panel Table(UILabel title, UILabel nextHeading, Widget rows)
    {
        // The labels passed in are restyled here, so a style set by the caller is lost.
        title.Style = HeadStyle with { Weight = FontWeight.Medium };
        title.Align = TextAlign.Left;
        nextHeading.Style = HeadStyle;
        Widget head = new Widget().Tall(28).Holding(
            title.At(4, 14, Anchor.Left).Wide(190),
            new UILocSheet("label-now", HeadStyle).CenterAt(NowX, 14).Wide(FigureWidth),
            nextHeading.CenterAt(NextX, 14).Wide(FigureWidth));
        return new Panel { Gap = 0, Padding = new Edges(12, 4, 12, 6), Children = [head, rows] };
    }

    /// <param name="next">Null at the final level.</param>
    public void Show(string now, string? next)
    {
        NowLabel.text = now;
        NextLabel.text = next ?? LocalizationController.Format("label-max");
        NextLabel.color = next is null ? Palette.MaxText : Palette.GainText;
        // "5" and "7" show both figures and the arrow, "5" and "5" only the first figure, and "5"
        // and null the maximum text without an arrow.
        NextLabel.Active = next != now;
        arrow.Active = next is not null && next != now;
        // The first row has no line above it. The index is read here, so add the row to its parent
        // before calling Show.
        divider.Active = SiblingIndex > 0;
    }
}
