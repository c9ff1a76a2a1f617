namespace Greenstack.Game;

/// <summary>A chest that is sold for gems, or kept in the inventory under its key.</summary>
public sealed class StoreChestSetting : BaseNonComponent
{
    [JsonKey("k")] public string Key = "";
    [JsonKey("c")] public CrateSkinType CrateType;
    [JsonKey("g")] public int GemCost;
    [JsonKey("sl")] public int UniqueStrainLimit;
    [JsonKey("is")] public bool ShowInStore;

    /// <summary>Together with <see cref="StoreMaxLocation"/>, the part of the game in which it is listed.</summary>
    [JsonKey("minl")] public string StoreMinLocation = "";

    [JsonKey("mxl")] public string StoreMaxLocation = "";

    public Sprite? IconSprite => CrateSkinsPrefab.FindIcon(CrateType);

    /// <summary>What it holds at the player's progress.</summary>
    public LootBoxSetting LootBox => CrateSettingsQuery.LootBoxByType(CrateType);

    public int OwnedCount => InventoryManager.CountItem(Key);

    public bool IsAffordable => GameState.Gems >= GemCost;

    /// <summary>It is for sale or owned, and the player is in the right part of the game.</summary>
    public bool IsListed => (ShowInStore || OwnedCount > 0) && IsInRange;

    private bool IsInRange =>
        !int.TryParse(StoreMinLocation, out int first) || !int.TryParse(StoreMaxLocation, out int last)
        || (int.TryParse(GameStateQuery.HighestUnlockedLocation, out int reached) && first <= reached && reached <= last);

    /// <summary>Opens one from the inventory; false when there is none.</summary>
    public bool TryOpenOwned() => InventoryManager.DeductItem(Key, 1) && Open();

    /// <summary>Buys one and opens it. With too few gems it returns false, and nothing changes.</summary>
    public bool TryBuy() => GameState.DeductGems(GemCost, $"Buy-Crate-{CrateType}", "CratePurchase") && Open();

    private bool Open()
    {
        CrateDelivery.Give(LootBox);
        return true;
    }
}
