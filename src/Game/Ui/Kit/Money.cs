namespace Greenstack.Game;

/// <summary>How amounts look on the screens.</summary>
public static class Money
{
    /// <summary>The readable form without the blank that follows an amount below a thousand.</summary>
    public static string ToFigure(this double amount, int precision = 1) => amount.Readable(precision).TrimEnd();

    /// <summary>A multiplier: "x1.5", "x400 K".</summary>
    public static string Factor(double multiplier) =>
        multiplier < 1000 ? FormattableString.Invariant($"x{multiplier:0.##}")
            : $"x{multiplier.ToFigure().Replace(".0 ", " ", StringComparison.Ordinal)}";

    /// <summary>The symbol of a country's money; by default of the country that the player is in.</summary>
    public static Sprite CashIcon(CountryState? country = null) =>
        (country ?? LiveState.Required.CurrentCountryState).Setting?.CashIconSprite ?? SpriteCatalog.Current.Get("icons/cash");

    /// <summary>A pile of a country's money, of size 1 to 4. Its picture is named like the country's cash icon.</summary>
    public static Sprite? Pile(int size, CountryState? country = null)
    {
        CountrySetting? row = (country ?? LiveState.Required.CurrentCountryState).Setting;
        return CurrencySkin.OfCountry(row?.Id)?.GetSprite(CashSpriteType.CashOffer1 + size - 1)
            ?? SpriteCatalog.Current.Find($"goods/{Path.GetFileName(row?.CashIconName)}-{size}")
            ?? row?.CashStackIconSprite;
    }
}
