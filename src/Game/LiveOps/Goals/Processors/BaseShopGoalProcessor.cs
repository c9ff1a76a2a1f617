namespace Greenstack.Game;

/// <summary>A goal about building up the shops. There are no more of these once the last shop is complete.</summary>
public abstract class BaseShopGoalProcessor : BaseGoalProcessor
{
    public override double LeftToDo(GoalSetting row)
    {
        double sum = 0;
        foreach (LocationGameSettings place in GameSettingsManager.Settings.LocationSettings)
        {
            if (EventManager.IsEventId(place.LocationId))
                continue;

            // A shop that has yet to be opened or renovated is built up from nothing, which is more than any goal asks for.
            if (GameState.FindLocationState(place.LocationId) is not { IsUnlocked: true, IsMaxPrestigeLevel: true } shop)
                return double.PositiveInfinity;
            sum += LeftIn(shop, place);
        }

        return sum;
    }

    protected abstract int LeftIn(GrowLocationState shop, LocationGameSettings place);

    protected static int SumOverTables(GrowLocationState shop, LocationGameSettings place, Func<PlotState, int> left)
    {
        int sum = 0;
        foreach (PlotSetting row in place.Plots)
            sum += left(shop.FindOrCreatePlot(row.Index));
        return sum;
    }
}
