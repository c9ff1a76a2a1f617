/*
 * Supplies the goal slots in display order and binds each to a row, building the rows anew on
 * every refresh.
 */
namespace Greenstack.Game;

/// <summary>The rows of the goal slots: complete goals first, empty slots last.</summary>
public sealed class PopupGoalsList() : UIListController<PopupGoalsListItem, GoalSlotState>(() => new PopupGoalsListItem())
{
    /// <summary>
    /// False sorts before true, so slots ready to claim lead. Equal keys keep the manager's order,
    /// as OrderBy is stable.
    /// </summary>
    public override IReadOnlyList<GoalSlotState> GetDataItems() =>
    [
        .. MainGameGoalManager.Instance.AllGoalSlots.OrderBy(slot => (!slot.IsReadyToClaim, slot.HasClaimed, !slot.IsAssigned)),
    ];

    public override void Refresh()
    {
        // New rows start with IsAdLoading false, which is how a refresh ends a row's wait for a
        // video.
        DestroyDisplayItems();
        base.Refresh();
    }

    public override void RefreshDisplayItem(PopupGoalsListItem displayItem, GoalSlotState dataItem)
    {
        displayItem.SlotState = dataItem;
        displayItem.Refresh();
    }
}
