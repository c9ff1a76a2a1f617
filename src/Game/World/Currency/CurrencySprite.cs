namespace Greenstack.Game;

/// <summary>Shows a country's cash icon: <c>new Icon(null, 28).With(new CurrencySprite())</c>.</summary>
public sealed class CurrencySprite : CountrySprite
{
    public override void Refresh() => Sprite =
        CurrencySkin.OfCountry(ShownCountryId)?.Currency
            ?? GameSettingsManager.FindCountry(ShownCountryId)?.CashIconSprite ?? Sprite;
}
