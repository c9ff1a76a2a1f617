/*
 * Fills one comparison row with a strain's production in one country. The owner sets strainSetting
 * and CountryId, then calls Refresh, which does nothing without a strain.
 */
namespace Greenstack.Game;

/// <summary>What all tables of one country earn with a strain, now and at its next level.</summary>
public sealed class PopupStrainDetailsCountryProductionRow : BaseComponent
{
    private readonly ComparisonRow row = new();

    public string CountryId { get; set; } = "";

    public StrainSetting? strainSetting { get; set; }

    public static SceneObject Create()
    {
        var production = new PopupStrainDetailsCountryProductionRow();
        return production.row.With(production);
    }

    public void Refresh()
    {
        if (strainSetting is null)
            return;
        // An empty id falls back to the component's own CountryState.
        CountryState country = CountryId.Length > 0 ? GameState.FindOrCreateCountryState(CountryId) : CountryState;
        row.Icon.Sprite = Money.CashIcon(country);
        row.NameLabel.text = country.Setting?.Name;

        StrainState state = GameState.FindOrCreateStrainState(strainSetting.Key);
        // Without plots in the country there is nothing to scale, so the figures are plain zeros.
        if (state.CurrentPlacementCountByCountry(country.CountryId) == 0)
        {
            row.Show("0", state.isMaxPropertyLevel ? null : "0");
            return;
        }

        double production = state.CurrentProductionByCountry(country.CountryId);
        // Takes the current multiplier out and puts the next one in: 600 at multiplier 2 becomes
        // 900 at 3. At the last property level the missing multiplier makes the whole expression
        // null.
        double? next = production / state.ProfitMultiplier * state.NextPropertyLevelSettings?.ProfitMultiplier;
        row.Show(StrainFigures.Rate(production), next is null ? null : StrainFigures.Rate(next.Value));
    }
}
