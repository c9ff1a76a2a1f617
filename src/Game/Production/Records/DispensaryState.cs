/*
 * Turns the dispensary's level into sales figures in two layers. Apply folds booster effects into
 * the multiplier fields, and the properties combine these with the level's output and the default
 * settings. The properties without "Base" also include the manager boosts active at that moment,
 * so they are worked out anew on each read and can change without any change to this record.
 */
namespace Greenstack.Game;

/// <summary>The player's record of a dispensary: how many customers come, and how much each of them buys.</summary>
public sealed class DispensaryState(string locationId)
    : StateWithLevelMilestones(locationId, "dispensaryLevel_", "dispensaryProfit_")
{
    public double ProfitMultiplier = 1;
    public float TransactionTimeMultiplier = 1;
    public float CustomerSpeedMultiplier = 1;
    public float CustomerRateMultiplier = 1;

    public override MilestoneSetting[] MilestoneSettings =>
        GameSettingsManager.FindLocation(LocationId)?.DispensaryMilestones ?? [];

    public bool IsAutomated => true;

    public double BaseNimbaraSoldPerSale => OutputAtLevel * ProfitMultiplier;

    /// <summary>The most that one customer buys. Negative when the design data lacks the curve.</summary>
    public double NimbaraSoldPerSale => BaseNimbaraSoldPerSale * ManagerBoostQuery.ActiveSaleVolumeMultiplier(LocationState);

    public float TransactionTime => DefaultSettings.DispensaryTransactionTime * TransactionTimeMultiplier;

    public float BaseCustomerRate => DefaultSettings.DispensaryCustomerRate * CustomerRateMultiplier;

    /// <summary>Customers per second.</summary>
    public float CustomerRate => BaseCustomerRate * ManagerBoostQuery.ActiveCustomerRateMultiplier(LocationState);

    /// <summary>
    /// Unlike the base customer rate, this leaves out the booster multiplier, which only comes in
    /// with WalkSpeed.
    /// </summary>
    public float BaseWalkSpeed => DefaultSettings.DispensaryBaseCustomerSpeed;

    public float WalkSpeed =>
        BaseWalkSpeed * CustomerSpeedMultiplier * ManagerBoostQuery.ActiveCustomerWalkSpeedMultiplier(LocationState);

    /// <summary>
    /// Sale size times customers per second: 10 per sale at 0.5 customers a second gives 5.
    /// Transaction time and walking speed don't enter into it.
    /// </summary>
    public double ProfitPerSecond => NimbaraSoldPerSale * CustomerRate;

    public double BaseProfitPerSecond => BaseNimbaraSoldPerSale * BaseCustomerRate;

    protected override float CostFactor => ManagerBoostQuery.ActiveDispensaryCostMultiplier(LocationState);

    /// <summary>
    /// A shallow copy: number fields become independent, but any object that a field refers to is
    /// shared with the source.
    /// </summary>
    public DispensaryState Clone() => (DispensaryState)MemberwiseClone();

    /// <inheritdoc cref="StateWithLevelMilestones.PreviewAt"/>
    public DispensaryState AtLevel(int level) => (DispensaryState)PreviewAt(level);

    protected override void TriggerMilestoneReached() => GameEvents.Trigger_DispensaryMilestoneReached();

    /// <summary>
    /// Apply only multiplies, so the fields have to start from 1. Effects of 2 and 1.5 give 3;
    /// applying them again without this reset would give 9.
    /// </summary>
    protected override void ResetMultipliers()
    {
        ProfitMultiplier = 1;
        TransactionTimeMultiplier = 1;
        CustomerSpeedMultiplier = 1;
        CustomerRateMultiplier = 1;
    }

    protected override void Apply(Booster booster)
    {
        // Booster types not listed here leave the dispensary unchanged.
        switch (booster.BoosterType)
        {
            // This scales a time, so an effect below 1 speeds up sales, whereas the other cases
            // gain from effects above 1.
            case BoosterTypes.Duration:
                TransactionTimeMultiplier *= booster.BoosterEffect;
                break;
            case BoosterTypes.Production or BoosterTypes.Profit:
                ProfitMultiplier *= booster.BoosterEffect;
                break;
            case BoosterTypes.CustomerRate:
                CustomerRateMultiplier *= booster.BoosterEffect;
                break;
            case BoosterTypes.CustomerSpeed:
                CustomerSpeedMultiplier *= booster.BoosterEffect;
                break;
        }
    }
}
