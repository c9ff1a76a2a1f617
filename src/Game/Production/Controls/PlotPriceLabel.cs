namespace Greenstack.Game;

/// <summary>The price in the lower half of a table's button. It turns red when only the cash is missing.</summary>
public sealed class PlotPriceLabel : NumberLabel
{
    private const float TextSize = 17;
    private static readonly TextStyle TooDear = TextStyles.TooDear(TextSize);
    private static readonly TextStyle NotOnOffer = TextStyles.On(Tone.Grey, TextSize);

    public PlotPriceLabel(Tone tone, Func<double> price, Func<double, string> format, Func<bool>? isOnOffer = null)
        : base(price, format)
    {
        TextStyle affordable = TextStyles.On(tone, TextSize);
        OnRefresh = () => Style = isOnOffer?.Invoke() == false ? NotOnOffer
            : LiveState.Required.CurrentCountryState.Cash >= price() ? affordable
            : TooDear;
        this.Sized(76, 22).Pin(Anchor.Center, 0, 9.5f);
    }
}
