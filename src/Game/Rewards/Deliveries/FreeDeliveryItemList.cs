/*
 * Copies the manager's slots into a list for display, and gives each item its slot before calling
 * Refresh, which reads it.
 */
namespace Greenstack.Game;

/// <summary>The three slots of the deliveries.</summary>
public sealed class FreeDeliveryItemList()
    : UIListController<FreeDeliveryListItem, FreeDeliverySlotState>(() => new FreeDeliveryListItem())
{
    public override IReadOnlyList<FreeDeliverySlotState> GetDataItems() => [.. FreeDeliveryManager.Slots];

    public override void RefreshDisplayItem(FreeDeliveryListItem displayItem, FreeDeliverySlotState dataItem)
    {
        displayItem.SlotState = dataItem;
        displayItem.Refresh();
    }
}
