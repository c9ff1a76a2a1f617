/*
 * Each query looks up a price in the game state or the design settings and hands it to
 * SecondsToEarn, which divides it by the current country's profit per second. Nothing is stored,
 * so a result holds only for the profit at the moment of the call.
 */
namespace Greenstack.Game;

/// <summary>
/// The seconds it takes to earn a purchase from nothing, at the profit of the current country. Without any profit it is the
/// largest double. If nothing is left to buy, the price counts as 0.
/// </summary>
public static class TimeToEarnQuery
{
    private const double Minute = 60;
    private const double ThreeMonths = 7_884_000;

    public static double SecondsToEarn(CountryState country, double amount)
    {
        // NaN would pass through the division and match neither bound in Formatted.
        if (double.IsNaN(amount))
            return 0;
        return country.ProfitPerSecond is var profit and > 0 ? amount / profit : double.MaxValue;
    }

    public static double SecondsToEarn(double amount) => SecondsToEarn(LiveState.Required.CurrentCountryState, amount);

    /// <summary>
    /// An amount of 9000 at a profit of 100 gives 90 seconds, which is written out in at most two
    /// parts. The upper bound is 91.25 days, and the double.MaxValue of a country without profit
    /// lands above it.
    /// </summary>
    public static string Formatted(double amount) => SecondsToEarn(amount) switch
    {
        < Minute => "< 1m",
        > ThreeMonths => "> 3 months",
        var seconds => seconds.ToDuration().ToReadableString(2),
    };

    public static double TimeToNextGrowRoomExpand(GrowLocationState location) =>
        SecondsToEarn(location.NextPlotGroupSetting?.Cost ?? 0);

    public static double TimeToNextLocationUnlock()
    {
        GameSettingsManager design = GameSettingsManager.Instance;
        double paid = design.FindLocation(GameStateQuery.Instance.HighestUnlockedLocation)?.UnlockCost ?? 0;
        // This takes the first match in list order, not the cheapest, so it relies on the rows
        // being sorted by rising cost.
        return SecondsToEarn(design.Settings.LocationSettings.FirstOrDefault(row => row.UnlockCost > paid)?.UnlockCost ?? 0);
    }

    /// <summary>
    /// Min skips locations without a next prestige. If none has one it returns null, and the price
    /// becomes the largest double instead of 0.
    /// </summary>
    public static double TimeToNextPrestige(GameState state) => SecondsToEarn(
        state.AllGrowLocationsState.Values.Where(l => l.IsUnlocked).Min(l => l.NextPrestige?.Cost) ?? double.MaxValue);

    public static double TimeToNextRow(GrowLocationState location)
    {
        int planted = location.GrowRoom.HighestPlotPlanted;
        return SecondsToEarn(location.LocationSetting?.Plots.FirstOrDefault(row => row.Index > planted)?.UnlockCost ?? 0);
    }

    public static double TimeToNextMilestone(StateWithLevelMilestones room) =>
        room.MaxLevelReached ? 0 : SecondsToEarn(room.GetNextMilestoneUpgradePrice());
}
