namespace Greenstack.Game;

/// <summary>One row of a loot table; the table is all rows with the same <see cref="TableId"/>.</summary>
public sealed class LootTableEntrySetting : BaseNonComponent
{
    [JsonKey("eid")] public string EntryId = "";
    [JsonKey("tid")] public string TableId = "";
    [JsonKey("t")] public string Title = "";
    [JsonKey("it")] public LootDropTypes DropType;

    /// <summary>The key of a card's item or of a boost, or the name of a crate.</summary>
    [JsonKey("iv")] public string ItemValue = "";

    /// <summary>For cash, both bounds are seconds of the location's profit.</summary>
    [JsonKey("qm")] public float QuantityMin;

    [JsonKey("qx")] public float QuantityMax;
    [JsonKey("w")] public float Weight;

    public int QuantityMinInt => (int)MathF.Round(QuantityMin);

    public int QuantityMaxInt => (int)MathF.Round(QuantityMax);

    public bool IsStrainCard => DropType == LootDropTypes.StrainCard && HasPrefix("sc");

    public bool IsManagerCard => DropType == LootDropTypes.ManagerCard && HasPrefix("mc");

    public bool IsResourceCard => IsGemsCard || IsCashCard || IsTokinsCard;

    public bool IsGemsCard => DropType == LootDropTypes.Gems;

    public bool IsCashCard => DropType == LootDropTypes.Cash;

    public bool IsTokinsCard => DropType == LootDropTypes.Buds;

    public bool IsBoostCard => DropType == LootDropTypes.ConsumableBoost;

    public bool IsCrateCard => DropType == LootDropTypes.Crate;

    public bool ComesInEnvelope =>
        DropType is LootDropTypes.StrainCard or LootDropTypes.ManagerCard or LootDropTypes.ConsumableBoost;

    public StrainSetting? StrainSetting => IsStrainCard ? GameSettingsManager.FindStrain(ItemSource) : null;

    public ManagerSetting? ManagerSetting => IsManagerCard ? GameSettingsManager.FindManager(ItemSource) : null;

    /// <summary>The strain or manager whose cards it drops.</summary>
    public CollectibleSetting? Card => ManagerSetting ?? (CollectibleSetting?)StrainSetting;

    /// <summary>Whether the player can use what it drops. Only cards ever become useless.</summary>
    public bool IsUseful => Card is not { OwnRecord.NeedsCards: false };

    public ConsumableBoostSetting? BoostSetting => GameSettingsManager.FindConsumableBoost(ItemValue);

    /// <summary>The key under which the inventory counts a boost, a crate or a card.</summary>
    public string InventoryKey => IsCrateCard ? "chest-" + ItemValue : ItemValue;

    /// <summary>A value between the bounds, unrounded.</summary>
    public float RandomQuantity => float.Lerp(QuantityMin, QuantityMax, Dice.Value);

    public RarityLevels CardRarity => Card?.Rarity ?? (IsBoostCard ? BoostSetting?.Rarity : null) ?? RarityLevels.Common;

    private string? ItemSource => GameSettingsManager.FindItem(ItemValue)?.Source;

    /// <summary>A row outside the design data, worth exactly <paramref name="quantity"/> of one item.</summary>
    public static LootTableEntrySetting ForItem(LootDropTypes type, string itemKey, int quantity, string tableId, string title) =>
        new()
        {
            EntryId = itemKey,
            TableId = tableId,
            Title = title,
            DropType = type,
            ItemValue = itemKey,
            QuantityMin = quantity,
            QuantityMax = quantity,
            Weight = 1,
        };

    private bool HasPrefix(string prefix) =>
        EntryId.StartsWith(prefix, StringComparison.Ordinal) || ItemValue.StartsWith(prefix, StringComparison.Ordinal);
}
