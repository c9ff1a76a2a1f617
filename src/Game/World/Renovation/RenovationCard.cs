/*
 * Lays out a heading, a house and two rows of figures once, in the constructor. Show then changes
 * only the contents of the three widgets kept in fields, so the same card can be filled again
 * without rebuilding it.
 */
namespace Greenstack.Game;

/// <summary>One side of a renovation: the house with its profit multiplier and its number of tables.</summary>
public sealed class RenovationCard : Panel
{
    private readonly PivotPicture house = new();
    private readonly UILabel profit;
    private readonly UILabel tables;

    public RenovationCard(string look, string headingKey, Color figureColor)
        : base(look)
    {
        // The with expression makes a copy, so this card's size and colour leave the shared style
        // as it is.
        TextStyle figures = TextStyles.Figure with { Size = 21, Color = figureColor };
        profit = new UILabel(figures);
        tables = new UILabel(figures);
        Gap = 4;
        Children =
        [
            new UILocSheet(headingKey, TextStyles.OnPaper(16, FontWeight.SemiBold)),
            new Widget().Tall(134).Holding(house.Pin(Anchor.Bottom, 0, -32)),
            new FactRow("icons/cash-up", "label-profit", profit),
            new FactRow("icons/table", "popup-prestige-tables", tables),
        ];
    }

    public void Show(Sprite? picture, string profitText, string tablesText)
    {
        house.Sprite = picture;
        profit.text = profitText;
        tables.text = tablesText;
    }
}
