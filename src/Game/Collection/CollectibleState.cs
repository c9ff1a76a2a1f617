namespace Greenstack.Game;

/// <summary>
/// The player's record of a strain or a manager. The first card unlocks it, and cards and tokins raise its level.
/// </summary>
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

    /// <summary>
    /// An event's own copy, which disappears with the event. The player's cards and tokins are never spent on it.
    /// </summary>
    public virtual bool IsOnLoan => false;

    /// <summary>How many levels it can still gain, including the one that comes with its first card.</summary>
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

    /// <summary>Null if no level can be bought.</summary>
    public double? TokinsRequiredForNextLevel => NextCost?.TokinCost;

    /// <summary>The cards that the current level cost.</summary>
    public int CardsPaidForLevel => LevelRow?.CardsRequired ?? 0;

    public bool HasCardsForLevelUp => CardCount >= NextCost?.CardsRequired;

    /// <summary>
    /// The remaining levels need more cards than the player has, so another card is still useful. Cards that aren't needed are
    /// neither sold nor rolled as long as there is something else.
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

    /// <summary>There are enough cards and tokins. A level is only for sale if it costs some of both.</summary>
    public bool CanAffordLevelUp =>
        NextCost is { TokinCost: > 0, CardsRequired: > 0 } cost && cost.TokinCost <= GameState.Tokins && HasCardsForLevelUp;

    /// <summary>The inventory item that counts the cards.</summary>
    protected abstract string CardKey { get; }

    protected abstract LevelCostSetting? LevelRow { get; }

    protected abstract LevelCostSetting? NextLevelRow { get; }

    protected abstract LevelCostSetting? FindLevelRow(int level);

    // A locked record is opened by a card, never bought.
    private LevelCostSetting? NextCost => IsUnlocked && !IsOnLoan ? NextLevelRow : null;

    /// <summary>Releases the design data. The rows are looked up again when they are next read.</summary>
    public void InvalidateSettingsCache() => rowsDesign = null;

    /// <summary>
    /// True if the level or the design data has changed since the last call, so that the rows must be looked up again.
    /// </summary>
    protected bool NeedsRows(GameSettings design)
    {
        if (rowsDesign == design && rowsLevel == Level)
            return false;
        rowsDesign = design;
        rowsLevel = Level;
        return true;
    }

    /// <summary>Stores cards. The first one unlocks the record, and still counts towards the next level.</summary>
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
