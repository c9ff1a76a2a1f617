/*
 * Reached once the location in the row's target is unlocked; one without a state isn't reached.
 */
namespace Greenstack.Game;

/// <summary>Unlock a location.</summary>
public sealed class AdvisorLocationProcessor : BaseAdvisorProcessor
{
    protected override bool IsReached(GoalSetting row) => GameState.FindLocationState(row.GoalTarget) is { IsUnlocked: true };
}
