namespace Greenstack.Game;

/// <summary>A strain in a list, 90 high: its small card, name, profit and free seeds, and a button at the right end.</summary>
public sealed class StrainRow : Panel
{
    private static readonly TextStyle ProfitStyle = TextStyles.Figure with { Size = 19 };

    private readonly Icon trend = new(null, 18) { Active = false };

    public StrainRow(Widget button)
    {
        Height = 90;
        var card = new MiniStrainCard();
        Info = card.Info;
        Info.NameLabel = new UILabel(TextStyles.Name with { Weight = FontWeight.Bold }) { Align = TextAlign.Left };
        Info.PlacementLimitLabel = new UILabel(TextStyles.Small) { Align = TextAlign.Left };
        Info.BudImage = new Icon(null, 20);
        this.Holding(
            card.CenterAt(44, 44),
            Info.NameLabel.At(90, 22, Anchor.Left).Wide(200),
            new Image(Money.CashIcon()).Sized(23).CenterAt(101, 47),
            new Row { Gap = 4, Children = [ProfitLabel, trend] }.At(116, 46, Anchor.Left),
            Info.BudImage.CenterAt(101, 70),
            Info.PlacementLimitLabel.At(116, 70, Anchor.Left).Wide(186),
            button.At(308, 19, 108, 51));
    }

    public StrainInfoComponent Info { get; }

    public UILabel ProfitLabel { get; } = new(ProfitStyle);

    public void ShowProfit(double perSecond, Color color)
    {
        ProfitLabel.text = StrainFigures.Rate(perSecond);
        ProfitLabel.color = color;
        trend.Active = false;
    }

    /// <summary>Adds the colour and the arrow that compare the profit with that of the strain growing now.</summary>
    public void ShowProfit(double perSecond, double now)
    {
        int change = StrainFigures.Rate(perSecond) == StrainFigures.Rate(now) ? 0 : perSecond.CompareTo(now);
        ShowProfit(perSecond, change > 0 ? Palette.GainText : change < 0 ? Palette.LossText : Palette.Text);
        trend.Active = change != 0;
        trend.SetSprite(change > 0 ? "ui/trend-up" : "ui/trend-down");
    }
}
