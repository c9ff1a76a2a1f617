namespace Greenstack.Game;

/// <summary>A goal about strains, managers or cards of the rarity that its row names, or of any.</summary>
public abstract class BaseRarityProcessor : BaseGoalProcessor
{
    private RarityLevels? mRarity;

    public override Color CustomIconColor => Rarity is { } rarity ? RarityColors.Lookup(rarity) : Color.White;

    /// <summary>Null for any rarity. A target that names none counts as common.</summary>
    protected RarityLevels? Rarity =>
        Row is { GoalTarget: not AnyTarget and var target } ? mRarity ??= ParseRarity(target) : null;

    public override double StartingCounterForState(GoalState state) => CurrentValue;

    /// <summary>The one of four totals that the goal is about, or their sum.</summary>
    protected double Pick(int common, int rare, int epic, int legendary) => Rarity switch
    {
        RarityLevels.Common => common,
        RarityLevels.Rare => rare,
        RarityLevels.Epic => epic,
        RarityLevels.Legendary => legendary,
        _ => (double)common + rare + epic + legendary,
    };

    /// <summary>
    /// Adds up over the main game's strains. The queries would answer with an event's deck while the player is there,
    /// and the journey alone would complete the goal.
    /// </summary>
    protected static int SumOverStrains(RarityLevels? rarity, Func<StrainState, int> value) =>
        Sum(GameState.AllStrains, static strain => strain.StrainSetting, rarity, value);

    protected static int SumOverManagers(
        Dictionary<string, ManagerState> managers, RarityLevels? rarity, Func<ManagerState, int> value) =>
        Sum(managers, static manager => manager.ManagerSetting, rarity, value);

    /// <summary>The row's rarity has something that the player hasn't found yet, so the goal can be reached at all.</summary>
    protected static bool IsAnyLeftToFind<T>(GoalSetting goal, CollectibleSetting[] rows, Dictionary<string, T> records)
        where T : CollectibleState => Array.Exists(rows, row =>
            (goal.GoalTarget == AnyTarget || goal.GoalTarget == row.Rarity.ToString())
            && records.GetValueOrDefault(row.Key) is not { IsUnlocked: true });

    private static int Sum<T>(
        Dictionary<string, T> records, Func<T, CollectibleSetting?> rowOf, RarityLevels? rarity, Func<T, int> value)
        where T : CollectibleState
    {
        int sum = 0;
        foreach ((_, T record) in records)
        {
            if (record.IsUnlocked && rowOf(record) is { } row && (rarity is null || row.Rarity == rarity))
                sum += value(record);
        }

        return sum;
    }

    private static RarityLevels ParseRarity(string target)
    {
        if (Enum.TryParse(target, out RarityLevels rarity))
            return rarity;
        Log.Warning($"Attempt to parse invalid Strain rarity: {target}");
        return RarityLevels.Common;
    }
}
