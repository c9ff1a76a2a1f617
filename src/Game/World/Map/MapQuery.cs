namespace Greenstack.Game;

/// <summary>What can be bought anywhere in the world. The HUD asks in every frame, so none of this creates garbage.</summary>
public sealed class MapQuery : BaseNonComponent
{
    public static bool CanAffordAnyRenovation => FindLocation(static location => location.CanAffordRenovation) is not null;

    public static bool CanAffordAnyCountry =>
        Array.Exists(GameSettingsManager.Settings.Countries, static row =>
            !EventManager.IsEventId(row.Id) && GameState.FindOrCreateCountryState(row.Id).CanAffordUnlock);

    /// <summary>The first town that passes a test, in the order of the design data. Events don't count as towns.</summary>
    public static GrowLocationState? FindLocation(Func<GrowLocationState, bool> test)
    {
        foreach (LocationGameSettings row in GameSettingsManager.Settings.LocationSettings)
        {
            if (!EventManager.IsEventId(row.LocationId)
                && GameState.FindOrCreateLocationState(row.LocationId) is var town && test(town))
                return town;
        }

        return null;
    }

    /// <summary>The player is in the location's country, with more cash than the location's next renovation costs.</summary>
    public static bool IsRenovationInReach(GrowLocationState location) =>
        location.IsUnlocked && location.CountryId == GameState.CurrentCountryId
        && location.NextPrestige?.Cost < GameState.CurrentCountryState.Cash;

    public static GrowLocationState? FindRenovationInReach() => FindLocation(IsRenovationInReach);
}
