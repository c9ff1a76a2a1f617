namespace Greenstack.Game;

/// <summary>Something that a free delivery may bring.</summary>
public sealed class FreeDeliverySetting : BaseNonComponent
{
    [JsonKey("k")] public string Key = "";

    /// <summary>One of <see cref="FreeDeliveryItemTypes"/>.</summary>
    [JsonKey("it")] public string ItemType = "";

    /// <summary>The name of a crate, or the loot table to roll.</summary>
    [JsonKey("iv")] public string ItemValue = "";

    [JsonKey("gpmn")] public int GoalPointMin;
    [JsonKey("gpmx")] public int GoalPointMax;
    [JsonKey("w")] public float Weight;
}
