/*
 * Picks the running total of the currency named in the row's target. A missing row or an unknown
 * name measures as 0, which is logged.
 */
namespace Greenstack.Game;

/// <summary>Spend gems or tokins.</summary>
public sealed class SpendCurrencyProcessor : BaseGoalProcessor
{
    public const string Gem = "Gem";
    public const string Tokin = "Tokin";

    private bool hasWarned;

    public override double CurrentValue => Row?.GoalTarget switch
    {
        Gem => GameState.TotalGemsSpent,
        Tokin => GameState.TotalTokinsSpent,
        _ => MeasureUnknownCurrency(),
    };

    public override double StartingCounterForState(GoalState state) => CurrentValue;

    private double MeasureUnknownCurrency()
    {
        // The value is read in every fixed step, so without this flag the warning would repeat
        // each time.
        if (!hasWarned)
            Log.Warning($"Unsure how to track currency spent for: {Row?.GoalTarget}, for goal: {GoalState?.GoalId}");
        hasWarned = true;
        return 0;
    }
}
