namespace Greenstack.Game;

/// <summary>One line of a <see cref="PopupBoostDetailsList"/>: a running boost's factor and time.</summary>
public sealed class PopupBoostDetailsListItem : Column
{
    private const string IncomeBoostLOCID = "popup-BoostIncomeBoosts";

    private readonly UILocSheet titleLabel = new(null) { Align = TextAlign.Left };

    public PopupBoostDetailsListItem()
    {
        Height = 32;
        Padding = new Edges(50, 0, 0, 0);
        this.Holding(new Divider(), new Row().Flexible().Holding(titleLabel.Flexible(), Clock(() => Boost?.TimeLeft ?? 0)));
    }

    public ConsumableBoostState? Boost { get; private set; }

    /// <summary>The time at the end of every line of the boost screens.</summary>
    public static CountdownLabel Clock(Func<double> seconds) =>
        new(seconds, TextStyles.Name with { Size = 15 }) { ReadableParts = 4 };

    public void Show(ConsumableBoostState boost)
    {
        Boost = boost;
        titleLabel.SetText(IncomeBoostLOCID, boost.Setting?.Multiplier);
    }
}
