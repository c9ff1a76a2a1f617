/*
 * Counts the event's managers that have been purchased. The value is recomputed at each read, with
 * a plain loop that needs no query or delegate.
 */
namespace Greenstack.Game;

/// <summary>The managers hired at the event.</summary>
public sealed class EventRewardManagerCountProcessor(EventRewardGoalState goalState) : BaseEventRewardGoalProcessor(goalState)
{
    public override double CurrentValue
    {
        get
        {
            int hired = 0;
            foreach (ManagerSetting manager in GameSettingsManager.FindManagersForCountry(GoalState.LocationId))
                hired += GoalState.LocationState.FindOrCreateManager(manager).HasPurchased ? 1 : 0;
            return hired;
        }
    }
}
