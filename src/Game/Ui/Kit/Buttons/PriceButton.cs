namespace Greenstack.Game;

/// <summary>
/// A button with a currency and a price, below or next to an optional word. When the price is too high it turns grey, with a
/// pale red figure, but it still works: its action decides what to offer then.
/// </summary>
public class PriceButton : ColorButton
{
    private readonly bool isStacked;
    private bool isTooDear;

    /// <param name="currency">The sprite before the figure.</param>
    /// <param name="layout">Vertical puts the word above the price, horizontal before it.</param>
    public PriceButton(
        Tone tone, string currency, Func<double> price, Action? onClick, string? textKey = null, Axis layout = Axis.Vertical)
        : base(tone, onClick)
    {
        Name = textKey ?? "";
        Pays = true;
        Padding = new Edges(10, 0, 10, 6);
        isStacked = layout == Axis.Vertical;
        Caption = new UILocSheet(textKey) { Active = textKey is not null };
        Icon = new Icon(currency, isStacked && textKey is not null ? 23 : 32);
        Price = new NumberLabel(price, amount => Format(amount));

        LineLayout content = isStacked ? new Column { Gap = -1 } : new Row { Gap = 10 };
        content.Justify = Alignment.Center;
        AddChild(content.Holding(Caption, new Row { Gap = 4, Justify = Alignment.Center, Children = [Icon, Price] }));
    }

    public UILocSheet Caption { get; }

    public Icon Icon { get; }

    public NumberLabel Price { get; }

    public Func<bool>? AffordableWhen { get; set; }

    public Func<double, string> Format { get; init; } = amount => amount.ToFigure();

    public float TextSize { get; init; } = 21;

    protected override bool LooksGrey => isTooDear || base.LooksGrey;

    protected override void Poll()
    {
        bool wasTooDear = isTooDear;
        isTooDear = AffordableWhen?.Invoke() == false;
        if (isTooDear != wasTooDear)
            Redress();
        base.Poll();
    }

    protected override void ShowTone(Tone tone)
    {
        Caption.Style = TextStyles.On(tone, TextSize * (isStacked ? 0.68f : 0.9f));
        Price.Style = isTooDear ? TextStyles.TooDear(TextSize) : TextStyles.On(tone, TextSize);
    }
}
