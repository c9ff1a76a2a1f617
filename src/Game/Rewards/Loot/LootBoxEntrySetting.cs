namespace Greenstack.Game;

/// <summary>One line of a loot box: how often it draws from which table.</summary>
public sealed class LootBoxEntrySetting
{
    /// <summary>The tables of plain amounts: one row each, worth exactly 1.</summary>
    public const string GemsTable = "gems";
    public const string TokinsTable = "buds";

    [JsonKey("i")] public string BoxId = "";
    [JsonKey("t")] public string TableId = "";
    [JsonKey("qm")] public int QuantityMin;

    /// <summary>Exclusive, unless it equals <see cref="QuantityMin"/>.</summary>
    [JsonKey("qx")] public int QuantityMax;

    /// <summary>If above 0, the line draws from only this many different rows.</summary>
    [JsonKey("sl")] public int UniqueLimit;

    [JsonKey("cr")] public string CrateRarity = "";

    /// <summary>The chance in percent that a "legendary" line drops at all.</summary>
    [JsonKey("dc")] public int DropChance;

    [JsonKey("s")] public CrateSkinType CrateSkinType;

    private LootTableEntrySetting[]? mLootTable;

    /// <summary>The rows that the player could receive when the line was first used.</summary>
    public LootTableEntrySetting[] LootTable
    {
        get => mLootTable is { Length: > 0 } ? mLootTable : mLootTable = LootDropController.FindPlayerLootTable(TableId);
        set => mLootTable = value;
    }

    public int MostPicks => Math.Max(QuantityMin, QuantityMax - 1);

    /// <summary>The line drops something only with its <see cref="DropChance"/>.</summary>
    public bool IsLegendaryEntry => CrateRarity == "legendary";

    public bool IsGemsEntry => TableId == GemsTable;

    public bool IsTokinsEntry => TableId == TokinsTable;

    public bool IsBoostEntry => Holds(LootDropTypes.ConsumableBoost);

    public bool IsCrateEntry => Holds(LootDropTypes.Crate);

    public bool IsManagerCardEntry => Holds(LootDropTypes.ManagerCard);

    public bool IsStrainCardEntry => Holds(LootDropTypes.StrainCard);

    /// <summary>The rarity of the table's first card or boost.</summary>
    public RarityLevels Rarity => Array.Find(LootTable, HasRarity)?.CardRarity ?? RarityLevels.Common;

    /// <summary>The line that pays a reward; null for crates and for kinds that the game doesn't know.</summary>
    public static LootBoxEntrySetting? CreateFromEventReward(BaseRewardDropSetting r, string boxId, CrateSkinType crateSkin)
    {
        LootBoxEntrySetting? line = r.RewardType switch
        {
            RewardDropTypes.Buds => Exactly(r.RewardValueInt, TokinsTable),
            RewardDropTypes.Gems => Exactly(r.RewardValueInt, GemsTable),
            RewardDropTypes.Cards or RewardDropTypes.ManagerCards or RewardDropTypes.Strain => OfOneCard(r),
            RewardDropTypes.Boost when r.BoostSetting is { } boost => OfBoost(boost, r.BoostCount),
            _ => null,
        };
        line?.BoxId = boxId;
        line?.CrateSkinType = crateSkin;
        return line;
    }

    private static LootBoxEntrySetting Exactly(int count, string tableId) =>
        new() { TableId = tableId, QuantityMin = count, QuantityMax = count };

    private static LootBoxEntrySetting OfOneCard(BaseRewardDropSetting reward)
    {
        LootBoxEntrySetting line = Exactly(reward.CardCount, reward.CardLootTable);
        line.UniqueLimit = 1;
        line.DropChance = 100;
        return line;
    }

    private static LootBoxEntrySetting OfBoost(ConsumableBoostSetting boost, int count)
    {
        LootBoxEntrySetting line = Exactly(count, boost.Key);
        line.LootTable =
            [LootTableEntrySetting.ForItem(LootDropTypes.ConsumableBoost, boost.Key, 1, boost.Key, boost.Description)];
        return line;
    }

    private static bool HasRarity(LootTableEntrySetting row) =>
        row.DropType is LootDropTypes.StrainCard or LootDropTypes.ManagerCard
        || row is { IsBoostCard: true, BoostSetting: not null };

    private bool Holds(LootDropTypes type) => Array.Exists(LootTable, row => row.DropType == type);
}
