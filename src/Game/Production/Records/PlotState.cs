using System.Diagnostics.CodeAnalysis;

namespace Greenstack.Game;

/// <summary>The player's record of one plot (a "table" on screen): its strain, level, stock and milestone boosts.</summary>
public sealed class PlotState(string locationId, int index) : BaseNonComponent
{
    public string PlotKey = PlotSetting.KeyOf(locationId, index);
    public string LocationId = locationId;
    public int Index = index;
    public double LifetimeProduction;

    /// <summary>The stock that is waiting for the cart.</summary>
    public double ProductionAmount;

    public float DurationMultiplier = 1;
    public double ProfitMultiplier = 1;

    /// <summary>Null or empty while nothing is planted.</summary>
    public string? StrainKey;

    public int Level = 1;
    public int ExtraWorkers;
    public float ConveyorSpeedMultiplier = 1;

    private GameSettings? rowsDesign;
    private (PlotSetting? Plot, PlotGroupSetting? Group) rows;

    public override GrowLocationState LocationState => GameState.FindOrCreateLocationState(LocationId);

    public PlotSetting? PlotSetting => RowsIn(GameSettingsManager.Settings).Plot;

    public StrainState? StrainState => IsAssigned ? GameState.FindOrCreateStrainState(StrainKey, LocationId) : null;

    [MemberNotNullWhen(true, nameof(StrainKey))]
    public bool IsAssigned => !string.IsNullOrEmpty(StrainKey);

    public double ProfitPerSecond => IsAssigned ? GameStateQuery.PlotProfitPerSecond(LocationState, PlotKey) : 0;

    public double BaseProfitPerSecond => IsAssigned ? GameStateQuery.PlotBaseProfitPerSecond(LocationState, PlotKey) : 0;

    /// <summary>How good the plot is by its level alone, whatever grows on it.</summary>
    public double PlotOutputWithoutStrain => IsAssigned ? GameStateQuery.GetPlotOutputWithoutStrain(LocationState, PlotKey) : 0;

    public MilestoneSetting[] MilestoneSettings => GameSettingsManager.FindLocation(LocationId)?.PlotMilestones ?? [];

    public MilestoneSetting? NextLevelMilestone => MilestoneSettings.FirstAbove(Level);

    public MilestoneSetting? CurrentLevelMilestone => MilestoneSettings.LastReachedAt(Level);

    public MilestoneSetting? FinalMilestoneLevel => MilestoneSettings is [.., var last] && last.Level >= Level ? last : null;

    public bool MaxLevelReached => NextLevelMilestone is null;

    public int LevelsLeft => (FinalMilestoneLevel?.Level ?? Level) - Level;

    public int MilestonesLeft => MilestoneSettings.CountAbove(Level);

    private double CostFactor => ManagerBoostQuery.ActivePlotCostMultiplier(LocationState, PlotKey);

    /// <summary>Sets the plot back to level 1 with no stock, but keeps the strain.</summary>
    public void LoadDefaults()
    {
        ResetLevel();
        LifetimeProduction = 0;
        ProductionAmount = 0;
    }

    public void AddProduction(double amount)
    {
        LifetimeProduction += amount;

        // While the economy step pays the shop's income, a harvest that is sold later would be paid for twice.
        if (!GameStateManager.EnableConstantUpdate)
            ProductionAmount += amount;
    }

    public PlotState Clone() => (PlotState)MemberwiseClone();

    /// <summary>
    /// A preview of the plot at another level, which must only be read. Levels of 0 or less mean the current one.
    /// </summary>
    public PlotState AtLevel(int level)
    {
        if (level <= 0 || level == Level)
            return this;
        PlotState preview = Clone();
        if (level < Level)
            preview.LoadDefaults();
        preview.RaiseTo(level);
        return preview;
    }

    /// <summary>
    /// How far a level (by default the plot's) has come from its last milestone to its next; 1 after the last one.
    /// </summary>
    public float GetNextLevelUpgradeProgress(int? level = null) => MilestoneSettings.ShareOfWay(Level, level ?? Level) ?? 1;

    public double GetNextLevelUpgradePrice() => !MaxLevelReached && PlotSetting is { } row
        ? row.InitialPrice * row.GetUpgradePriceForLevel(Level) * CostFactor
        : double.MaxValue;

    public double GetUpgradePriceForNextLevels(int count)
    {
        if (count <= 0)
            return 0;
        return PlotSetting is { } row ? ListPrice(row, count) * CostFactor : double.MaxValue;
    }

    public double GetNextMilestoneUpgradePrice() =>
        NextLevelMilestone is { } next ? GetUpgradePriceForNextLevels(next.Level - Level) : double.MaxValue;

    public double GetMaxLevelUpgradePrice() => GetUpgradePriceForNextLevels(LevelsLeft);

    /// <summary>How many levels the country's cash pays for. The count doesn't stop at the last milestone.</summary>
    public int CountUpgradesCanAfford()
    {
        if (MaxLevelReached || PlotSetting is not { InitialPrice: > 0, PriceMultipler: > 1 } row)
            return 0;

        double cash = LocationState.CountryState.Cash;
        double costFactor = CostFactor;
        if (costFactor < 1)
        {
            // The cap makes the search end even if the balance has overflowed.
            double budget = Math.Min(cash, double.MaxValue);
            int count = 0;
            while (ListPrice(row, count + 1) * costFactor <= budget)
                count++;
            return count;
        }

        double growth = row.PriceMultipler;
        double reach = row.GetUpgradePriceForLevel(Level) + cash / row.InitialPrice * (growth - 1);
        return Math.Max(0, (int)Math.Floor(Math.Log(reach) / Math.Log(growth)) - Level + 1);
    }

    /// <summary>Pays for the next levels and takes them; false when there are none or the cash is short.</summary>
    /// <param name="onMilestone">Called for each milestone that is reached, in order to show it.</param>
    public bool TryBuyLevels(int count, Action<MilestoneSetting>? onMilestone = null)
    {
        count = Math.Min(count, LevelsLeft);
        if (!IsAssigned || count <= 0 || !LocationState.DeductCash(GetUpgradePriceForNextLevels(count)))
            return false;

        for (int i = 0; i < count; i++)
        {
            LocationState.CountryState.TotalTablesUpgraded++;
            if (AddLevel() && CurrentLevelMilestone is { } milestone)
                ReachMilestone(milestone, onMilestone);
        }

        return true;
    }

    /// <summary>
    /// Buys the table and plants it. If the cash is short or the table has been bought, it returns false and nothing changes.
    /// </summary>
    public bool TryPlant(StrainSetting strain)
    {
        if (IsAssigned || PlotSetting is not { } row || !LocationState.DeductCash(row.UnlockCost))
            return false;

        StrainKey = strain.Key;
        LocationState.CountryState.CountTablePurchase();
        GameEvents.Trigger_PlotAssigned(Index);
        return true;
    }

    /// <summary>
    /// The Elixir that planting another strain here costs. It is free until the table reaches its first milestone.
    /// </summary>
    public int ReplantFee(StrainSetting? strain) => CurrentLevelMilestone is null ? 0 : strain?.Rarity switch
    {
        RarityLevels.Rare => DefaultSettings.ReplantTokinFeeRare,
        RarityLevels.Epic => DefaultSettings.ReplantTokinFeeEpic,
        RarityLevels.Legendary => DefaultSettings.ReplantTokinFeeLegendary,
        _ => DefaultSettings.ReplantTokinFeeCommon,
    };

    /// <summary>
    /// Takes the fee for planting that strain here. If there is too little Elixir, it returns false and nothing changes.
    /// </summary>
    public bool TryPayReplantFee(StrainSetting strain) =>
        ReplantFee(strain) is 0 || GameState.DeductTokins(ReplantFee(strain), "Recraft");

    /// <summary>Swaps the strain and keeps the stock. It takes no fee; for that, see <see cref="TryPayReplantFee"/>.</summary>
    public void Replant(StrainSetting strain)
    {
        StrainKey = strain.Key;
        LocationState.CountryState.TotalReplantCount++;
        GameEvents.Trigger_PlotAssigned(Index);
    }

    /// <summary>Raises the level by one, unless it is the last. True if the new level is a milestone.</summary>
    public bool AddLevel()
    {
        int levelBefore = Level;
        AddLevels(1);
        return Level > levelBefore && MilestoneSettings.ExactlyAt(Level) is not null;
    }

    public void AddLevels(int count)
    {
        RaiseTo(Level + count);

        // Listeners to the payment have already asked for the rates, which were those of the old level.
        GameStateQuery.ClearPPSCache();
    }

    /// <summary>Goes through the milestones again, so that the boosts match the current design data.</summary>
    public void RebuildMultipliersFromMilestones()
    {
        if (!IsAssigned || Level < 2)
            return;
        int level = Level;
        ResetLevel();
        AddLevels(level - 1);
    }

    /// <summary>The plot's design rows. They are kept until there is new design data.</summary>
    internal (PlotSetting? Plot, PlotGroupSetting? Group) RowsIn(GameSettings design)
    {
        if (rowsDesign != design)
        {
            rows = (GameSettingsManager.FindPlot(PlotKey), GameSettingsManager.FindPlotGroupForPlot(PlotKey));
            rowsDesign = design;
        }

        return rows;
    }

    private double ListPrice(PlotSetting row, int count) => row.PriceMultipler == 1
        ? row.InitialPrice * count
        : row.InitialPrice / (row.PriceMultipler - 1.0)
            * (row.GetUpgradePriceForLevel(Level + count) - row.GetUpgradePriceForLevel(Level));

    private void ReachMilestone(MilestoneSetting milestone, Action<MilestoneSetting>? show)
    {
        // Credited together with the level, so that no save can hold one without the other.
        if (LocationState.LocationSetting?.TokinsPerMilestone is > 0 and int tokins)
            GameState.AddTokins(tokins, $"l_{LocationId}_plot_{Index}_lvl_{milestone.Level}");
        LocationState.CountryState.TotalTableMilestonesPurchased++;
        show?.Invoke(milestone);
        GameEvents.Trigger_PlotMilestoneReached(PlotKey);
    }

    private void ResetLevel()
    {
        Level = 1;
        ProfitMultiplier = 1;
        DurationMultiplier = 1;
        ConveyorSpeedMultiplier = 1;
        ExtraWorkers = 0;
    }

    private void RaiseTo(int level)
    {
        MilestoneSetting[] milestones = MilestoneSettings;
        while (Level < level && milestones.FirstAbove(Level) is { } next)
        {
            Level = Math.Min(level, next.Level);
            if (Level == next.Level)
                Apply(next);
        }
    }

    private void Apply(MilestoneSetting milestone)
    {
        foreach (Booster booster in milestone.AllBoosts)
        {
            switch (booster.BoosterType)
            {
                case BoosterTypes.Duration:
                    DurationMultiplier *= booster.BoosterEffect;
                    break;
                case BoosterTypes.Production:
                    ProfitMultiplier *= booster.BoosterEffect;
                    break;
                case BoosterTypes.AddWorker:
                    ExtraWorkers += booster.RoundedEffect;
                    break;
                case BoosterTypes.ConveyorSpeed:
                    ConveyorSpeedMultiplier *= booster.BoosterEffect;
                    break;
            }
        }
    }
}
