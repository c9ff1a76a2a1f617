namespace Greenstack.Game;

/// <summary>Shows the current country's cash, without what is still on its way here.</summary>
public sealed class CashBalanceLabel(Image icon) : SpinValueLabel
{
    /// <summary>A single digit before the decimal point leaves room for two after it.</summary>
    protected override ReadOnlySpan<char> Write(Span<char> buffer) =>
        Money.WriteFigure(buffer, TargetValue, precision: Math.Log10(TargetValue) % 3 < 1 ? 2 : 1);

    protected override void OnStart()
    {
        Listen(GameEvents.OnCashBalanceUpdated, UpdateCash);
        Listen(GameEvents.OnLocationChanged, ShowCountry);
        ShowCountry();
    }

    private void UpdateCash(CountryState country)
    {
        if (country.CountryId == GameState.CurrentCountryId)
            TargetValue = country.ShownCash;
    }

    private void ShowCountry()
    {
        icon.Sprite = Money.CashIcon();
        TargetValue = CountryState.ShownCash;
    }
}
