/*
 * Maps each goal type to a function that makes its processor. Create looks the type up, makes a
 * new processor and attaches the goal, after which the processor reads its row, counter and data
 * through that goal. Kinds exposes the same table's keys, so a type is listed exactly when it can
 * be made.
 */
namespace Greenstack.Game;

/// <summary>Which processor measures which kind of goal.</summary>
public static class GoalProcessors
{
    /// <summary>
    /// Holds functions and not instances, because processors keep state of their own, such as their
    /// goal, a cached rarity or a cached value. Sharing one between two goals would mix them up. A
    /// new kind needs an entry here, or Create returns null for it.
    /// </summary>
    private static readonly Dictionary<string, Func<BaseGoalProcessor>> Makers = new()
    {
        [GoalTypes.AdvisorCountry] = static () => new AdvisorCountryProcessor(),
        [GoalTypes.AdvisorLocation] = static () => new AdvisorLocationProcessor(),
        [GoalTypes.AdvisorPrestige] = static () => new AdvisorPrestigeProcessor(),
        [GoalTypes.AdvisorRow] = static () => new AdvisorRowProcessor(),
        [GoalTypes.UpgradeRow] = static () => new UpgradeRowGoalProcessor(),
        [GoalTypes.UnlockRow] = static () => new UnlockRowGoalProcessor(),
        [GoalTypes.UpgradeRowMilestone] = static () => new UpgradeRowMilestoneGoalProcessor(),
        [GoalTypes.EarnUSCash] = static () => new EarnUSCashProcessor(),
        [GoalTypes.EarnCACash] = static () => new EarnCACashProcessor(),
        [GoalTypes.CollectStrainCard] = static () => new CollectStrainCardProcessor(),
        [GoalTypes.CollectManagerCard] = static () => new CollectManagerCardProcessor(),
        [GoalTypes.UnlockStrain] = static () => new StrainUnlockProcessor(),
        [GoalTypes.UpgradeStrain] = static () => new StrainUpgradeProcessor(),
        [GoalTypes.UnlockManager] = static () => new ManagerUnlockProcessor(),
        [GoalTypes.UpgradeManager] = static () => new ManagerUpgradeProcessor(),
        [GoalTypes.SpendCurrency] = static () => new SpendCurrencyProcessor(),
        [GoalTypes.OpenCrate] = static () => new OpenCrateGoalProcessor(),
        [GoalTypes.ClaimFreeCrate] = static () => new ClaimFreeCrateGoalProcessor(),
        [GoalTypes.ClaimDailyDeal] = static () => new ClaimDailyGoalProcessor(),
        [GoalTypes.WatchAd] = static () => new WatchAdGoalProcessor(),
        [GoalTypes.Replant] = static () => new ReplantGoalProcessor(),
        [GoalTypes.UnlockRoom] = static () => new UnlockRoomProcessor(),
        [GoalTypes.RenovateLocation] = static () => new RenovateLocationProcessor(),
        [GoalTypes.ActivatedManager] = static () => new ActivateManagerProcessor(),
        [GoalTypes.TapPlants] = static () => new PlantTapGoalProcessor(),
    };

    /// <summary>The kinds that a design row may name.</summary>
    public static IReadOnlyCollection<string> Kinds => Makers.Keys;

    /// <summary>A new processor, attached to the goal if there is one; null for a kind that nothing measures.</summary>
    public static BaseGoalProcessor? Create(string goalType, GoalState? goal)
    {
        // An unknown type gives a null function, so nothing is invoked and the result stays null.
        BaseGoalProcessor? processor = Makers.GetValueOrDefault(goalType)?.Invoke();
        // Logged as an error but not thrown, so callers have to handle null.
        if (processor is null)
            Log.Error($"Unable to find Goal Processor for type: {goalType}");
        // Without a goal, Row is null and Counter reads 0, but methods that are handed a row, such
        // as IsPlayerEligible and LeftToDo, still work.
        processor?.GoalState = goal;
        return processor;
    }
}
