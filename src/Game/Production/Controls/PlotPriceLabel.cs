namespace Greenstack.Game;

/// <summary>The price in the lower half of a table's button; pale red on the grey one.</summary>
public sealed class PlotPriceLabel : NumberLabel
{
    private const float TextSize = 17;
    private static readonly TextStyle OutOfReach =
        TextStyles.On(Tone.Grey, TextSize) with { Color = TextStyles.TooDear(TextSize).Color };

    public PlotPriceLabel(Tone tone, Func<double> price, Func<bool> canBuy, Func<double, string> format)
        : base(price, format)
    {
        TextStyle inReach = TextStyles.On(tone, TextSize);
        OnRefresh = () => Style = canBuy() ? inReach : OutOfReach;
        this.Sized(76, 22).Pin(Anchor.Center, 0, 10.5f);
    }
}
