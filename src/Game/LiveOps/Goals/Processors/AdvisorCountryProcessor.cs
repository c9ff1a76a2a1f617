/*
 * Reached once the country named in the row's target has an unlocked state; a country without a
 * state isn't reached.
 */
namespace Greenstack.Game;

/// <summary>Unlock a country.</summary>
public sealed class AdvisorCountryProcessor : BaseAdvisorProcessor
{
    protected override bool IsReached(GoalSetting row) =>
        GameState.AllCountriesState.TryGetValue(row.GoalTarget, out CountryState? country) && country.IsUnlocked;
}
