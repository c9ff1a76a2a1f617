/*
 * Reads a running total, so the inherited target is that total plus the drawn count.
 */
namespace Greenstack.Game;

/// <summary>Take daily deals.</summary>
public sealed class ClaimDailyGoalProcessor : BaseGoalProcessor
{
    public override double CurrentValue => GameState.TotalDailyDealsClaimed;
}
