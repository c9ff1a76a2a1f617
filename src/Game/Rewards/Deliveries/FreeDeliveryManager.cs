/*
 * Runs the round of free deliveries on top of the saved slots and timers. Each update checks
 * whether to draw a new set, which takes a stopped delivery timer and fewer than three filled
 * slots. Claiming slot 1 or 2 starts the short wait of the slot after it; claiming slot 3 starts
 * the long delivery timer and empties all the slots, so the next set is drawn when that timer
 * ends. Start and reloaded settings also replace deliveries that are no longer valid.
 */
namespace Greenstack.Game;

/// <summary>Fills the three slots of the free deliveries, and starts the waits between them and after the last one.</summary>
public sealed class FreeDeliveryManager : BaseGameManager<FreeDeliveryManager>
{
    public const int SlotCount = 3;

    private const int MostDrawsPerSlot = 10;

    public static GameEvent OnDeliveriesAssigned => Instance.DeliveriesAssigned;

    /// <summary>
    /// Numbered from 1, and looked up anew on each enumeration, creating slots that are missing.
    /// SavedSlots reads only what the save already lists.
    /// </summary>
    public static IEnumerable<FreeDeliverySlotState> Slots =>
        Enumerable.Range(1, SlotCount).Select(GameState.FindOrCreateFreeDeliverySlot);

    public bool IsDeliveryCooldownActive => TimerManager.IsTimerRunning(TimerIds.DELIVERY_TIMER);

    public double FreeDeliveryCooldownTime => DefaultSettings.FreeDeliveryCooldownTime;

    public bool AreDeliveriesAssigned =>
        SavedSlots.CountWhere(static slot => slot.IsAssigned && slot.Index is >= 1 and <= SlotCount) >= SlotCount;

    public int PendingClaimCount => SavedSlots.CountWhere(static slot => slot.IsReadyToClaim);

    /// <summary>
    /// The two counts can't overlap, as the second leaves out ready slots. A fresh set gives 1
    /// ready plus 2 unseen, so 3; once all are seen, 1 is left.
    /// </summary>
    public int PendingClaimOrUnseenCount =>
        PendingClaimCount
        + SavedSlots.CountWhere(static slot => slot is { IsReadyToClaim: false, IsAssigned: true, HasSeen: false });

    private static List<FreeDeliverySlotState> SavedSlots => GameState.FreeDeliverySlots;

    private GameEvent DeliveriesAssigned { get; } = new();

    /// <summary>Draws three new deliveries, different ones if the table allows.</summary>
    public void AssignDeliveries()
    {
        Log.Info("FreeDeliveryManager -- Assigning Deliveries");
        HashSet<string> usedDrops = [];
        foreach (FreeDeliverySlotState slot in Slots)
        {
            // A wait left over from the previous round would otherwise hold back the new delivery.
            slot.RemoveCooldown();
            for (int draw = 0; draw < MostDrawsPerSlot; draw++)
            {
                // Add returns false for a drop that an earlier slot already has, which leads to
                // another draw. After ten draws the last one stays, even if it is a duplicate, so
                // a table with a single row still fills the slots.
                if (slot.AssignRandomDelivery() is not { } delivery || usedDrops.Add(delivery.DropTypeId))
                    break;
            }
        }
        DeliveriesAssigned.Raise();
    }

    /// <summary>Replaces deliveries whose row is missing in new design data.</summary>
    public void ReAssignInvalidDeliveries()
    {
        if (GameStateOrNull is null)
            return;
        foreach (FreeDeliverySlotState slot in Slots.Where(slot => slot.DeliveryState is { IsValid: false }))
        {
            Log.Warning($"Re-assigning FreeDelivery slot #{slot.Index}, invalid settings");
            slot.AssignRandomDelivery();
        }
    }

    public void ClearDeliveries()
    {
        foreach (FreeDeliverySlotState slot in Slots)
            slot.Clear();
    }

    public void CheckToAssignDeliveries()
    {
        // With an empty table, this would fail again in every frame.
        if (GameStateOrNull is not null && GameSettingsManager.Settings.FreeDeliveries.Length > 0
            && !IsDeliveryCooldownActive && !AreDeliveriesAssigned)
            AssignDeliveries();
    }

    public override void OnConfigReloaded() => AtEndOfFrame(ReAssignInvalidDeliveries);

    protected override void OnStart()
    {
        Listen(GameEvents.OnFreeDeliveryClaimed, OnFreeDeliveryClaimed);
        AtEndOfFrame(ReAssignInvalidDeliveries);
    }

    protected override void OnUpdate() => CheckToAssignDeliveries();

    private void OnFreeDeliveryClaimed(FreeDeliverySlotState slot)
    {
        // Claiming slot 1 starts the clock of slot 2, and claiming slot 2 that of slot 3.
        if (slot.Index < SlotCount)
        {
            Log.Info($"FreeDelivery::Claimed slot {slot.Index}, starting cooldown on next: {slot.Index + 1}");
            GameState.FindOrCreateFreeDeliverySlot(slot.Index + 1).StartCooldown();
            return;
        }
        string wait = FreeDeliveryCooldownTime.ToDuration().ToReadableString();
        Log.Info($"FreeDelivery::Claimed Last Slot!  Starting Cooldown & Clearing deliveries.  Time: {wait}");
        // Empty slots alone would make the next update draw a new set; the running timer is what
        // holds it back.
        TimerManager.SetTimeLeft(TimerIds.DELIVERY_TIMER, FreeDeliveryCooldownTime);
        ClearDeliveries();
    }
}
