namespace Greenstack.Game;

/// <summary>The player's record of a processing room. It earns through its cart, by how much that carries and how fast.</summary>
public sealed class ProcessingRoomState(string locationId)
    : StateWithLevelMilestones(locationId, "bottlingLevel_", "bottlingProduction_")
{
    public double ProductionMultiplier = 1;
    public float SpeedMultiplier = 1;
    public float DurationMultiplier = 1;

    public override MilestoneSetting[] MilestoneSettings =>
        GameSettingsManager.FindLocation(LocationId)?.ProcessingMilestones ?? [];

    public double BaseProduction => OutputAtLevel * ProductionMultiplier;

    /// <summary>What the cart carries in one trip.</summary>
    public double Production => BaseProduction
        * ManagerBoostQuery.ActiveProcessingProductionMultiplier(LocationState)
        * ManagerBoostQuery.ActiveSuperBottlesMultiplier(LocationState);

    public double BaseDuration => (double)DefaultSettings.ProcessingDurationBase * DurationMultiplier;

    /// <summary>Seconds that filling a bottle takes.</summary>
    public double Duration => BaseDuration * ManagerBoostQuery.ActiveProcessingDurationMultiplier(LocationState);

    [Saved]
    public float BaseCartSpeed => DefaultSettings.CartSpeedBase;

    [Saved]
    public float BaseCartSpeedBack => DefaultSettings.CartSpeedBack;

    public float CartSpeed => BaseCartSpeed * ManagerBoostQuery.ActiveConveyorSpeedMultiplier(LocationState) * SpeedMultiplier;

    public float CartSpeedBack =>
        BaseCartSpeedBack * ManagerBoostQuery.ActiveConveyorSpeedMultiplier(LocationState) * SpeedMultiplier;

    public float AverageCartSpeed => (CartSpeed + CartSpeedBack) / 2;

    public float BaseAverageCartSpeed => (BaseCartSpeed + BaseCartSpeedBack) / 2;

    /// <summary>The distance from the room to the last planted plot.</summary>
    public float CartTravelDistance => DistanceTo(LocationState.AssignedPlotCount);

    public double CartIncomePerSecond => GetCartValuePerSecond(Production, AverageCartSpeed);

    /// <summary>What is left of the cart's income, without managers, when it has to reach one more table.</summary>
    public double BaseCartIncomeAfterNextTable =>
        BaseProduction / GetCartTravelTime(BaseAverageCartSpeed * SpeedMultiplier, LocationState.AssignedPlotCount + 1);

    /// <summary>
    /// Includes all milestones but no managers. It decides which room is the slowest, and what an hour is worth.
    /// </summary>
    public double BaseCartIncomePerSecond => GetCartValuePerSecond(BaseProduction, BaseAverageCartSpeed * SpeedMultiplier);

    protected override float CostFactor => ManagerBoostQuery.ActiveStockroomCostMultiplier(LocationState);

    public float GetCartTravelTime() => GetCartTravelTime(AverageCartSpeed);

    /// <summary>Seconds of one round trip with a stop at every planted plot.</summary>
    public float GetCartTravelTime(float speed) => GetCartTravelTime(speed, LocationState.AssignedPlotCount);

    public double GetCartValuePerSecond(double capacity, float speed) => capacity / GetCartTravelTime(speed);

    public ProcessingRoomState Clone() => (ProcessingRoomState)MemberwiseClone();

    /// <inheritdoc cref="StateWithLevelMilestones.PreviewAt"/>
    public ProcessingRoomState AtLevel(int level) => (ProcessingRoomState)PreviewAt(level);

    protected override void TriggerMilestoneReached() => GameEvents.Trigger_ProcessingMilestoneReached();

    protected override void ResetMultipliers()
    {
        ProductionMultiplier = 1;
        SpeedMultiplier = 1;
        DurationMultiplier = 1;
    }

    protected override void Apply(Booster booster)
    {
        switch (booster.BoosterType)
        {
            case BoosterTypes.Duration:
                DurationMultiplier *= booster.BoosterEffect;
                break;
            case BoosterTypes.Production:
                ProductionMultiplier *= booster.BoosterEffect;
                break;
            case BoosterTypes.ConveyorSpeed:
                SpeedMultiplier *= booster.BoosterEffect;
                break;
        }
    }

    private float GetCartTravelTime(float speed, int plots) =>
        2 * DistanceTo(plots) / speed + DefaultSettings.LoadTime * plots + DefaultSettings.UnloadTime;

    private float DistanceTo(int plots) =>
        DefaultSettings.CartDistancePerPlot * plots + DefaultSettings.CartDistancePerRoom * PlotGroupSetting.RoomsFor(plots);
}
