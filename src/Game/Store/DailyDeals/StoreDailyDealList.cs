namespace Greenstack.Game;

/// <summary>One tile for each slot of the daily deals.</summary>
public sealed class StoreDailyDealList()
    : UIListController<StoreDailyDealSlot, DailyDealSlotState>(static () => new StoreDailyDealSlot())
{
    /// <summary>A slot that has been unlocked since the last rotation gets its deal now.</summary>
    public override IReadOnlyList<DailyDealSlotState> GetDataItems()
    {
        DailyDealManager.Instance.AssignUnassignedSlots();
        return DailyDealManager.Instance.GetSlotStateList();
    }

    public override void RefreshDisplayItem(StoreDailyDealSlot displayItem, DailyDealSlotState dataItem) =>
        displayItem.Show(dataItem);

    protected override void OnEnable() => Refresh();

    protected override void OnStart() => Listen(GameEvents.OnGameConfigReloaded, Refresh);
}
