namespace Greenstack.Game;

/// <summary>The delivery that a slot holds.</summary>
public sealed class FreeDeliveryState : BaseNonComponent
{
    [JsonKey("dk")] public string DeliverySettingKey = "";
    [JsonKey("gpd")] public int GoalPointDrop;

    /// <summary>Null when the delivery is a crate.</summary>
    [JsonKey("ld")] public LootDropData? LootDrop;
}
