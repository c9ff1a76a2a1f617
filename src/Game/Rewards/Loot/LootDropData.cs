namespace Greenstack.Game;

/// <summary>One rolled drop of a loot table. Goals and deliveries save theirs until it is claimed.</summary>
public sealed class LootDropData : BaseNonComponent
{
    [JsonKey("dv")] public double DroppedValue;
    [JsonKey("leid")] public string? LootTableEntryId;
}
