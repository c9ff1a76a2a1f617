namespace Greenstack.Game;

/// <summary>
/// What the processing room and the dispensary share: one level that is bought with cash, milestones that boost the
/// room, a stock and a manager.
/// </summary>
public abstract class StateWithLevelMilestones(string locationId, string priceCurvePrefix, string outputCurvePrefix)
    : BaseNonComponent
{
    private const int NoManager = -1;

    public int Level = 1;
    public string LocationId = locationId;

    /// <summary>The stock that the room holds.</summary>
    public double Balance;

    /// <summary>The slot of the room's manager; 0 or less means nobody.</summary>
    public int ManagerId = NoManager;

    public int ManagerPurchaseCount;

    private (string? BalanceId, string Price, string Output) curveIds = (null, "", "");

    public sealed override GrowLocationState LocationState => GameState.FindOrCreateLocationState(LocationId);

    public abstract MilestoneSetting[] MilestoneSettings { get; }

    public MilestoneSetting? NextLevelMilestone => MilestoneSettings.FirstAbove(Level);

    /// <summary>The milestone at exactly the room's level.</summary>
    public MilestoneSetting? CurrentLevelMilestone => MilestoneSettings.ExactlyAt(Level);

    /// <summary>The last milestone reached.</summary>
    public MilestoneSetting? ActiveMilestone => MilestoneSettings.LastReachedAt(Level);

    public bool MaxLevelReached => NextLevelMilestone is null;

    public int LevelsToNextMilestone => (NextLevelMilestone?.Level ?? Level) - Level;

    public bool HasAssignedManager => ManagerId > 0;

    public ManagerLocationState? Manager => HasAssignedManager ? LocationState.FindManager(ManagerId) : null;

    /// <summary>The share of the list price that levels cost while the manager's ability is running.</summary>
    protected abstract float CostFactor { get; }

    /// <summary>What the room's level is worth before milestones and boosts; -1 when the curve is missing.</summary>
    protected double OutputAtLevel => CurveValue.Eval(CurveIds.Output, Level, -1);

    private (string? BalanceId, string Price, string Output) CurveIds
    {
        get
        {
            // An event uses the curves of the location on which its balance is based.
            string balanceId = EventManager.IsEventId(LocationId)
                ? GameSettingsManager.FindEvent(LocationId)?.LocationBalanceId ?? LocationId
                : LocationId;
            if (balanceId != curveIds.BalanceId)
                curveIds = (balanceId, priceCurvePrefix + balanceId, outputCurvePrefix + balanceId);
            return curveIds;
        }
    }

    public void LoadDefaults()
    {
        Level = 1;
        Balance = 0;
        ManagerId = NoManager;
        ManagerPurchaseCount = 0;
        ResetMultipliers();
    }

    public void UnassignManager() => ManagerId = NoManager;

    /// <summary>Buys levels, but none beyond the next milestone; false if it bought none.</summary>
    public bool TryBuyLevels(int count)
    {
        count = Math.Min(count, LevelsToNextMilestone);
        if (count <= 0 || !CanAffordUpgradeToLevel(Level + count)
            || !LocationState.CountryState.DeductCash(GetUpgradeCostToLevel(Level + count)))
            return false;

        for (int i = 0; i < count; i++)
            AddLevel();
        if (CurrentLevelMilestone is not null)
            TriggerMilestoneReached();
        return true;
    }

    /// <summary>Raises the level by one. It is up to the caller to respect <see cref="MaxLevelReached"/>.</summary>
    public void AddLevel() => AddLevels(1);

    public void AddLevels(int count)
    {
        RaiseTo(Level + count);

        // Listeners to the payment have already asked for the rates, which were those of the old level.
        GameStateQuery.ClearPPSCache();
    }

    /// <summary>Goes through the milestones again, so that the boosts match the current design data.</summary>
    public void RebuildMultipliersFromMilestones()
    {
        if (Level < 2)
            return;
        int level = Level;
        Level = 1;
        ResetMultipliers();
        AddLevels(level - 1);
    }

    /// <summary>The price of reaching a level from the one below.</summary>
    public double GetUpgradeCost(int level) => CurveValue.Eval(CurveIds.Price, level, -1) * CostFactor;

    public double GetUpgradeCost() => MaxLevelReached ? double.MaxValue : GetUpgradeCost(Level + 1);

    public double GetUpgradeCostToLevel(int level) => SumOfPrices(level, stopAbove: double.PositiveInfinity);

    public double GetNextMilestoneUpgradePrice() =>
        NextLevelMilestone is { } next ? GetUpgradeCostToLevel(next.Level) : double.MaxValue;

    public bool CanAffordUpgradeToLevel(int level)
    {
        double cash = LocationState.CountryState.Cash;
        double price = SumOfPrices(level, stopAbove: cash);
        return level <= Level || (price >= 0 && price <= cash);
    }

    /// <summary>How many levels the cash pays for, up to the next milestone.</summary>
    public int CountAffordableLevels()
    {
        double cash = LocationState.CountryState.Cash;
        int most = LevelsToNextMilestone;
        double sum = 0;
        for (int count = 0; count < most; count++)
        {
            sum += GetUpgradeCost(Level + count + 1);
            if (sum > cash)
                return count;
        }

        return most;
    }

    /// <summary>How far a level (by default the room's) has come from the room's last milestone to its next.</summary>
    public float GetNextLevelUpgradeProgress(int? level = null) => MilestoneSettings.ShareOfWay(Level, level ?? Level) ?? 0;

    protected abstract void TriggerMilestoneReached();

    protected abstract void ResetMultipliers();

    protected abstract void Apply(Booster booster);

    /// <summary>
    /// A preview of the room at another level, which must only be read. Levels of 0 or less mean the current one.
    /// </summary>
    protected StateWithLevelMilestones PreviewAt(int level)
    {
        if (level <= 0 || level == Level)
            return this;
        var preview = (StateWithLevelMilestones)MemberwiseClone();
        if (level < Level)
            preview.LoadDefaults();
        preview.RaiseTo(level);
        return preview;
    }

    private double SumOfPrices(int toLevel, double stopAbove)
    {
        string curveId = CurveIds.Price;
        double costFactor = CostFactor;
        double sum = 0;
        for (int level = Level + 1; level <= toLevel && sum <= stopAbove; level++)
            sum += CurveValue.Eval(curveId, level, -1) * costFactor;
        return sum;
    }

    private void RaiseTo(int level)
    {
        MilestoneSetting[] milestones = MilestoneSettings;
        while (milestones.FirstAbove(Level) is { } next && next.Level <= level)
        {
            Level = next.Level;
            foreach (Booster booster in next.AllBoosts)
                Apply(booster);
        }

        Level = Math.Max(Level, level);
    }
}
