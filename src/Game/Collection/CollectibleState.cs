namespace Greenstack.Game;

/// <summary>The player's record of something that its first card unlocks and that cards and tokins level up.</summary>
public abstract class CollectibleState(string key) : BaseNonComponent
{
    [JsonAlias("k")]
    public string Key = key;

    /// <summary>0 while locked.</summary>
    [JsonAlias("l")]
    public int Level;

    private GameSettings? rowsDesign;
    private int rowsLevel;

    public bool IsUnlocked => Level > 0;

    /// <summary>An event's own copy, which goes with the event: the player's cards and tokins are never spent on it.</summary>
    public virtual bool IsOnLoan => false;

    /// <summary>How many levels it can still gain, that of its first card included.</summary>
    public int LevelsLeft
    {
        get
        {
            int last = Level;
            while (FindLevelRow(last + 1) is not null)
                last++;
            return last - Level;
        }
    }

    public int CardCount => InventoryManager.CountItem(CardKey);

    public int CardsRequiredForNextLevel => NextCost?.CardsRequired ?? 0;

    /// <summary>Null where no level can be bought.</summary>
    public double? TokinsRequiredForNextLevel => NextCost?.TokinCost;

    /// <summary>The cards that the present level took.</summary>
    public int CardsPaidForLevel => LevelRow?.CardsRequired ?? 0;

    public bool HasCardsForLevelUp => CardCount >= NextCost?.CardsRequired;

    /// <summary>
    /// The levels to come take more cards than the player has, so another is still of use. What isn't needed is neither sold nor
    /// rolled as long as there is something else.
    /// </summary>
    public bool NeedsCards
    {
        get
        {
            int missing = -CardCount;
            for (int level = Level + 1; FindLevelRow(level) is { } row; level++)
                missing += row.CardsRequired;
            return missing > 0 || !IsUnlocked;
        }
    }

    public float CardProgressTowardsUpgrade =>
        CardsRequiredForNextLevel is var required and not 0 ? MathF.Min(1, (float)CardCount / required) : 0;

    /// <summary>Cards and tokins suffice. A level that asks for none of either is not for sale.</summary>
    public bool CanAffordLevelUp =>
        NextCost is { TokinCost: > 0, CardsRequired: > 0 } cost && cost.TokinCost <= GameState.Tokins && HasCardsForLevelUp;

    /// <summary>The inventory item that counts the cards.</summary>
    protected abstract string CardKey { get; }

    protected abstract LevelCostSetting? LevelRow { get; }

    protected abstract LevelCostSetting? NextLevelRow { get; }

    protected abstract LevelCostSetting? FindLevelRow(int level);

    // What is locked is opened by a card, never bought.
    private LevelCostSetting? NextCost => IsUnlocked && !IsOnLoan ? NextLevelRow : null;

    /// <summary>Lets go of the design data. The rows also renew themselves when they are read at a new level.</summary>
    public void InvalidateSettingsCache() => rowsDesign = null;

    /// <summary>True once for each level and design data: the rows must be looked up now.</summary>
    protected bool NeedsRows(GameSettings design)
    {
        if (rowsDesign == design && rowsLevel == Level)
            return false;
        rowsDesign = design;
        rowsLevel = Level;
        return true;
    }

    /// <summary>Stores cards; the first unlocks, and still counts towards the next level.</summary>
    protected void TakeCards(int cardCount)
    {
        InventoryManager.AddItem(CardKey, cardCount);
        Level = Math.Max(Level, 1);
    }

    protected void ReportCards(string eventName, string keyName, int cardCount, RarityLevels? rarity, string source) =>
        AnalyticsManager.Send(
            eventName, new() { [keyName] = Key, ["cards"] = cardCount, ["rarity"] = $"{rarity}", ["source"] = source });

    /// <summary>Takes the cards and tokins and raises the level, or changes nothing.</summary>
    protected bool BuyLevel(string spentOnPrefix)
    {
        if (!CanAffordLevelUp || NextCost is not { } cost)
            return false;
        InventoryManager.DeductItem(CardKey, cost.CardsRequired);
        GameState.DeductTokins((int)cost.TokinCost, spentOnPrefix + Key, true);
        Level++;
        return true;
    }
}
