/*
 * Sums the replant counts of the unlocked countries; the goal's counter starts at that same sum
 * and not at zero.
 */
namespace Greenstack.Game;

/// <summary>Give planted tables another strain.</summary>
public sealed class ReplantGoalProcessor : BaseGoalProcessor
{
    public override double CurrentValue => SumOverCountries(static country => country.TotalReplantCount);

    public override double StartingCounterForState(GoalState state) => CurrentValue;
}
