/*
 * Holds one delivery in the save, together with whether it was seen and claimed; its wait lives in
 * the timer manager under an id made from the index. A delivery comes in through
 * AssignRandomDelivery, becomes ready when its wait is over and the earlier slots are claimed, and
 * is paid by Claim. Claim raises the event by which the manager starts the next wait or ends the
 * round.
 */
namespace Greenstack.Game;

/// <summary>One of the three slots of the free deliveries.</summary>
public sealed class FreeDeliverySlotState : BaseNonComponent, ISlotState
{
    [JsonKey("idx")] public int Index { get; set; }

    [JsonKey("fds")] public FreeDeliveryState? DeliveryState;
    [JsonKey("hssa")] public bool HasSeen;
    [JsonKey("hc")] public bool HasClaimed;

    /// <summary>
    /// Built from Index on first use and then kept, so Index must be set before this is read.
    /// </summary>
    public string CooldownTimerId => field ??= $"DeliverySlot_{Index}";

    public bool IsAssigned => DeliveryState is not null;

    public double CooldownLeft => TimerManager.GetTimeLeft(CooldownTimerId);

    public bool IsCooldownActive => CooldownLeft > 0;

    /// <summary>
    /// Slot 2 needs both: slot 1 claimed, and the wait which that claim started run out.
    /// </summary>
    public bool IsReadyToClaim => IsAssigned && !HasClaimed && !IsCooldownActive && AreEarlierSlotsClaimed;

    private bool AreEarlierSlotsClaimed
    {
        get
        {
            foreach (FreeDeliverySlotState other in GameState.FreeDeliverySlots)
            {
                if (other.Index < Index && !other.HasClaimed)
                    return false;
            }
            return true;
        }
    }

    public void StartCooldown() => TimerManager.SetTimeLeft(CooldownTimerId, DefaultSettings.DeliverySlotCooldown);

    public void RemoveCooldown() => TimerManager.RemoveTimer(CooldownTimerId);

    public void MarkAsSeen() => HasSeen = true;

    public void Clear()
    {
        RemoveCooldown();
        Hold(null);
    }

    /// <summary>With an empty table the slot keeps what it has.</summary>
    public FreeDeliveryState? AssignRandomDelivery()
    {
        if (GameSettingsManager.Settings.FreeDeliveries.WeightedRandom(row => row.Weight) is { } setting)
            Hold(FreeDeliveryState.CreateForSetting(setting));
        else
            Log.Warning($"FreeDeliverySlot -- Failed to assign random delivery to slot #{Index}");
        return DeliveryState;
    }

    /// <summary>Pays the goal points and the delivery; nothing happens while the slot isn't ready.</summary>
    public void Claim()
    {
        if (!IsReadyToClaim || DeliveryState is not { } delivery)
            return;
        GameState.AddGoalPoints(delivery.GoalPointDrop, "Delivery-" + delivery.DeliverySettingKey);
        HasClaimed = true;
        GameState.TotalDeliveriesClaimed++;
        AnalyticsManager.Send("delivery_claimed", new()
        {
            ["total_deliveries_claimed"] = GameState.TotalDeliveriesClaimed,
            ["delivery_id"] = delivery.DeliverySettingKey,
        });
        // For the last slot the manager's listener calls Clear, which empties DeliveryState and
        // resets HasClaimed. The lines below therefore read the local delivery.
        GameEvents.Trigger_FreeDeliveryClaimed(this);
        if (delivery.Crate is { } crate)
            CrateDelivery.Give(crate);
        else if (delivery is { IsLootDrop: true, LootDrop: { } drop })
            CrateDelivery.Give(drop);
        // Comes last, so that the points, the claim and the gift go into the same save.
        GameStateManager.SaveManager.RequestSave();
    }

    /// <summary>
    /// Changes the delivery and both flags together, so a new delivery always starts out unseen and
    /// unclaimed.
    /// </summary>
    private void Hold(FreeDeliveryState? delivery)
    {
        DeliveryState = delivery;
        HasSeen = false;
        HasClaimed = false;
    }
}
