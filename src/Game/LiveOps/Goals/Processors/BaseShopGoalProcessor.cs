namespace Greenstack.Game;

/// <summary>A goal about building up the shops, which ends once the last of them stands complete.</summary>
public abstract class BaseShopGoalProcessor : BaseGoalProcessor
{
    public override double LeftToDo(GoalSetting row)
    {
        double sum = 0;
        foreach (LocationGameSettings place in GameSettingsManager.Settings.LocationSettings)
        {
            if (EventManager.IsEventId(place.LocationId))
                continue;

            // Built up from nothing, a shop that is still to be opened or renovated holds more than any goal asks for.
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
