/*
 * Supplies the dispensary's texts and rate to the base class, which asks for them once at the
 * present level and once at the level after the purchase.
 */
namespace Greenstack.Game;

/// <summary>The figures of the dispensary.</summary>
internal sealed class DispensaryStatsUI : RoomStatsUI
{
    private const int SecondsPerMinute = 60;

    public DispensaryStatsUI()
    {
        // The first two lines show First and Second of the figures, so their order must match the
        // one in Figures.
        AddLine("icons/booster-customer", "label-customers-per-minute");
        AddLine("icons/jar", "label-value-per-sale");
        AddRateLine();
    }

    protected override RoomFigures Figures(GrowLocationState location, int levelsAhead)
    {
        DispensaryState room = GameStateQuery.Instance.GetDispensaryStats(location, location.Dispensary.Level + levelsAhead);
        // The customer rate is per second: 0.5 is shown as 30.
        return new(Amount(room.CustomerRate * SecondsPerMinute), Amount(room.NimbaraSoldPerSale), room.ProfitPerSecond);
    }
}
