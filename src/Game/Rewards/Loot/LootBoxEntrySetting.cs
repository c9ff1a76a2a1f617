namespace Greenstack.Game;

/// <summary>One line of a loot box: how often it draws from which table.</summary>
public sealed class LootBoxEntrySetting
{
    [JsonKey("i")] public string BoxId = "";
    [JsonKey("t")] public string TableId = "";
    [JsonKey("qm")] public int QuantityMin;

    /// <summary>Exclusive, unless it equals <see cref="QuantityMin"/>.</summary>
    [JsonKey("qx")] public int QuantityMax;

    /// <summary>Above 0, the line draws from only so many different rows.</summary>
    [JsonKey("sl")] public int UniqueLimit;

    [JsonKey("cr")] public string CrateRarity = "";

    /// <summary>The chance in percent that a "legendary" line drops at all.</summary>
    [JsonKey("dc")] public int DropChance;

    [JsonKey("s")] public CrateSkinType CrateSkinType;
}
