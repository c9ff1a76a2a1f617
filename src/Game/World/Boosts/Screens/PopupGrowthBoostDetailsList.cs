/*
 * Supplies the growth popup's list with its data, the boost manager's running growth boosts, and
 * with a way to make a line and put one boost into it.
 */
namespace Greenstack.Game;

/// <summary>The growth boosts that run at the current location.</summary>
public sealed class PopupGrowthBoostDetailsList()
    : UIListController<PopupGrowthBoostDetailsListItem, ConsumableBoostState>(() => new PopupGrowthBoostDetailsListItem())
{
    public override IReadOnlyList<ConsumableBoostState> GetDataItems() =>
        ConsumableBoostManager.Instance.ActiveBoosts(GameState.CurrentLocationId, ConsumableBoostType.GrowthMultiplier);

    public override void RefreshDisplayItem(PopupGrowthBoostDetailsListItem displayItem, ConsumableBoostState dataItem) =>
        displayItem.Show(dataItem);
}
