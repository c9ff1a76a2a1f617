namespace Greenstack.Game;

/// <summary>Which processor measures which kind of goal.</summary>
public static class GoalProcessors
{
    /// <summary>A new processor, bound to the goal if there is one; null for a kind that nothing measures.</summary>
    public static BaseGoalProcessor? Create(string goalType, GoalState? goal)
    {
        BaseGoalProcessor? processor = Make(goalType);
        if (processor is null)
            Log.Error($"Unable to find Goal Processor for type: {goalType}");
        processor?.GoalState = goal;
        return processor;
    }

    private static BaseGoalProcessor? Make(string goalType) => goalType switch
    {
        GoalTypes.AdvisorCountry => new AdvisorCountryProcessor(),
        GoalTypes.AdvisorLocation => new AdvisorLocationProcessor(),
        GoalTypes.AdvisorPrestige => new AdvisorPrestigeProcessor(),
        GoalTypes.AdvisorRow => new AdvisorRowProcessor(),
        GoalTypes.UpgradeRow => new UpgradeRowGoalProcessor(),
        GoalTypes.UnlockRow => new UnlockRowGoalProcessor(),
        GoalTypes.UpgradeRowMilestone => new UpgradeRowMilestoneGoalProcessor(),
        GoalTypes.EarnUSCash => new EarnUSCashProcessor(),
        GoalTypes.EarnCACash => new EarnCACashProcessor(),
        GoalTypes.CollectStrainCard => new CollectStrainCardProcessor(),
        GoalTypes.CollectManagerCard => new CollectManagerCardProcessor(),
        GoalTypes.UnlockStrain => new StrainUnlockProcessor(),
        GoalTypes.UpgradeStrain => new StrainUpgradeProcessor(),
        GoalTypes.UnlockManager => new ManagerUnlockProcessor(),
        GoalTypes.UpgradeManager => new ManagerUpgradeProcessor(),
        GoalTypes.SpendCurrency => new SpendCurrencyProcessor(),
        GoalTypes.OpenCrate => new OpenCrateGoalProcessor(),
        GoalTypes.ClaimFreeCrate => new ClaimFreeCrateGoalProcessor(),
        GoalTypes.ClaimDailyDeal => new ClaimDailyGoalProcessor(),
        GoalTypes.WatchAd => new WatchAdGoalProcessor(),
        GoalTypes.Replant => new ReplantGoalProcessor(),
        GoalTypes.UnlockRoom => new UnlockRoomProcessor(),
        GoalTypes.RenovateLocation => new RenovateLocationProcessor(),
        GoalTypes.ActivatedManager => new ActivateManagerProcessor(),
        GoalTypes.TapPlants => new PlantTapGoalProcessor(),
        _ => null,
    };
}
