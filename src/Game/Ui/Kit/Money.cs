namespace Greenstack.Game;

/// <summary>How amounts look on the screens.</summary>
public static class Money
{
    /// <summary>The readable form, but without a space after a small amount, and with "1.0 B" instead of "1000.0 M".</summary>
    public static string ToFigure(this double amount, int precision = 1) =>
        new(WriteFigure(stackalloc char[NumberFormat.LongestText], amount, precision));

    /// <summary><see cref="ToFigure"/> without a string, into <see cref="NumberFormat.LongestText"/> characters.</summary>
    public static ReadOnlySpan<char> WriteFigure(Span<char> buffer, double amount, int precision = 1)
    {
        ReadOnlySpan<char> figure = NumberFormat.Write(buffer, amount, precision);

        // The suffix was chosen before the digits were rounded up. An amount just above the next power of
        // 1000 gets the next suffix.
        if (figure.StartsWith("1000"))
            figure = NumberFormat.Write(buffer, 1.000001 * Math.Pow(1000, Math.Round(Math.Log(amount, 1000))), precision);
        return figure.TrimEnd();
    }

    /// <summary>A multiplier: "x1.5", "x400 K".</summary>
    public static string Factor(double multiplier) =>
        multiplier < 1000 ? FormattableString.Invariant($"x{multiplier:0.##}")
            : $"x{multiplier.ToFigure().Replace(".0 ", " ", StringComparison.Ordinal)}";

    /// <summary>The symbol of a country's money, by default that of the country the player is in.</summary>
    public static Sprite CashIcon(CountryState? country = null) =>
        (country ?? LiveState.Required.CurrentCountryState).Setting?.CashIconSprite ?? SpriteCatalog.Current.Get("icons/cash");

    /// <summary>A pile of a country's money, of size 1 to 4.</summary>
    public static Sprite? Pile(int size, CountryState? country = null)
    {
        CountrySetting? row = (country ?? LiveState.Required.CurrentCountryState).Setting;
        return Picture($"goods/cash-{size}", row?.Id) ?? row?.CashStackIconSprite;
    }

    /// <summary>
    /// A picture of cash in the money of a country or an event, if there is one. A country's is named after its cash icon:
    /// with "icons/cash-rose", "goods/cash-2" becomes "goods/cash-rose-2".
    /// </summary>
    public static Sprite? Picture(string name, string? countryId)
    {
        if (CurrencySkin.OfCountry(countryId) is { } skin)
            return skin.GetSprite(CurrencySkin.NameToSpriteType(name));
        string? money = Path.GetFileName(GameSettingsManager.Instance.FindCountry(countryId)?.CashIconName);
        return SpriteCatalog.Current.Find(name.Replace("cash", money, StringComparison.Ordinal));
    }
}
