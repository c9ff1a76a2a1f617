/*
 * Measures the running count of room expansions. Each shop leaves its plot groups minus those
 * built, so 5 groups with 2 built leave 3.
 */
namespace Greenstack.Game;

/// <summary>Build grow rooms.</summary>
public sealed class UnlockRoomProcessor : BaseShopGoalProcessor
{
    public override double CurrentValue => GameState.RoomExpansionCount;

    public override double StartingCounterForState(GoalState state) => CurrentValue;

    protected override int LeftIn(GrowLocationState shop, LocationGameSettings place) =>
        place.PlotGroups.Length - shop.BuiltPlotGroups.Length;
}
