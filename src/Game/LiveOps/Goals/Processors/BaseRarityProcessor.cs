namespace Greenstack.Game;

/// <summary>A goal about strains, managers or cards, either of the rarity that its row names or of any.</summary>
public abstract class BaseRarityProcessor : BaseGoalProcessor
{
    /// <summary>
    /// Goals count the collection of the main game. If they counted an event's deck, travelling there could complete a goal.
    /// </summary>
    protected const string MainGame = GameState.FirstLocationId;

    private RarityLevels? mRarity;

    public override Color CustomIconColor => Rarity is { } rarity ? RarityColors.Lookup(rarity) : Color.White;

    /// <summary>Null for any rarity. A target that names none counts as common.</summary>
    protected RarityLevels? Rarity => Row is { } row ? mRarity ??= RarityOf(row) : null;

    public override double StartingCounterForState(GoalState state) => CurrentValue;

    /// <summary>The total for the goal's rarity, or the sum of all.</summary>
    protected double Pick(Func<RarityLevels, int> total)
    {
        if (Rarity is { } only)
            return total(only);

        double sum = 0;
        for (RarityLevels rarity = RarityLevels.Common; rarity <= RarityLevels.Legendary; rarity++)
            sum += total(rarity);
        return sum;
    }

    /// <summary>
    /// Adds up what is left to do for strains or managers of a row's rarity. Only those count that are
    /// owned or can come out of crates.
    /// </summary>
    protected double SumInReach(GoalSetting goal, CollectibleSetting[] collection, Func<CollectibleState, int> left)
    {
        // An assigned goal asks every second, and parsing the name creates garbage now and then.
        RarityLevels? only = goal == Row ? Rarity : RarityOf(goal);
        double sum = 0;
        foreach (CollectibleSetting row in collection)
        {
            if (row.Rarity == (only ?? row.Rarity) && (row.IsHomeOpen || row.OwnRecord.IsUnlocked))
                sum += left(row.OwnRecord);
        }

        return sum;
    }

    /// <summary>There is no end to cards, but crates stop containing those that nobody needs.</summary>
    protected double CardsLeft(GoalSetting goal, CollectibleSetting[] collection) =>
        SumInReach(goal, collection, static record => record.NeedsCards ? 1 : 0) > 0 ? double.PositiveInfinity : 0;

    protected static int LevelsLeft(CollectibleState record) => record.LevelsLeft;

    protected static int LeftToFind(CollectibleState record) => record.IsUnlocked ? 0 : 1;

    private static RarityLevels? RarityOf(GoalSetting row)
    {
        if (row.GoalTarget == AnyTarget)
            return null;
        if (Enum.TryParse(row.GoalTarget, out RarityLevels rarity))
            return rarity;
        Log.Warning($"Attempt to parse invalid Strain rarity: {row.GoalTarget}");
        return RarityLevels.Common;
    }
}
