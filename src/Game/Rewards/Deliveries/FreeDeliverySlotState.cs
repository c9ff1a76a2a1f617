namespace Greenstack.Game;

/// <summary>One of the three slots of the free deliveries.</summary>
public sealed class FreeDeliverySlotState : BaseNonComponent, ISlotState
{
    [JsonKey("idx")] public int Index { get; set; }

    [JsonKey("fds")] public FreeDeliveryState? DeliveryState;
    [JsonKey("hssa")] public bool HasSeen;
    [JsonKey("hc")] public bool HasClaimed;
}
