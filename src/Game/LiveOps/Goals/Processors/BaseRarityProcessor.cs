namespace Greenstack.Game;

/// <summary>A goal about strains, managers or cards of the rarity that its row names, or of any.</summary>
public abstract class BaseRarityProcessor : BaseGoalProcessor
{
    /// <summary>Where goals count the collection. With an event's deck, the journey alone would complete a goal.</summary>
    protected const string MainGame = GameState.FirstLocationId;

    private RarityLevels? mRarity;

    public override Color CustomIconColor => Rarity is { } rarity ? RarityColors.Lookup(rarity) : Color.White;

    /// <summary>Null for any rarity. A target that names none counts as common.</summary>
    protected RarityLevels? Rarity =>
        Row is { GoalTarget: not AnyTarget and var target } ? mRarity ??= ParseRarity(target) : null;

    public override double StartingCounterForState(GoalState state) => CurrentValue;

    /// <summary>The total of the rarity that the goal is about, or the sum of all.</summary>
    protected double Pick(Func<RarityLevels, int> total)
    {
        if (Rarity is { } only)
            return total(only);

        double sum = 0;
        for (RarityLevels rarity = RarityLevels.Common; rarity <= RarityLevels.Legendary; rarity++)
            sum += total(rarity);
        return sum;
    }

    /// <summary>Crates can hold something of the row's rarity that the player hasn't found yet.</summary>
    protected static bool IsAnyLeftToFind<T>(GoalSetting goal, CollectibleSetting[] rows, Dictionary<string, T> records)
        where T : CollectibleState => Array.Exists(rows, row =>
            (goal.GoalTarget == AnyTarget || goal.GoalTarget == row.Rarity.ToString())
            && row.IsHomeOpen
            && records.GetValueOrDefault(row.Key) is not { IsUnlocked: true });

    private static RarityLevels ParseRarity(string target)
    {
        if (Enum.TryParse(target, out RarityLevels rarity))
            return rarity;
        Log.Warning($"Attempt to parse invalid Strain rarity: {target}");
        return RarityLevels.Common;
    }
}
