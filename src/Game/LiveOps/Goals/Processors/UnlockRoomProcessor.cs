namespace Greenstack.Game;

/// <summary>Build grow rooms.</summary>
public sealed class UnlockRoomProcessor : BaseGoalProcessor
{
    public override double CurrentValue => GameState.RoomExpansionCount;

    public override double StartingCounterForState(GoalState state) => CurrentValue;
}
