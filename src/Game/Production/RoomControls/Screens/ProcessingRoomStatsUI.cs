/*
 * Supplies the processing room's texts and rate to the base class, which compares those of the
 * present level with those after the purchase.
 */
namespace Greenstack.Game;

/// <summary>The figures of the processing room.</summary>
internal sealed class ProcessingRoomStatsUI : RoomStatsUI
{
    public ProcessingRoomStatsUI()
    {
        AddLine("icons/bottle", "label-bottled-per-trip");
        AddLine("icons/cart", "label-cart-speed");
        AddRateLine();
    }

    protected override RoomFigures Figures(GrowLocationState location, int levelsAhead)
    {
        ProcessingRoomState room =
            GameStateQuery.Instance.GetProcessingRoomState(location, location.ProcessingRoom.Level + levelsAhead);
        // Cart speed is shown relative to its base: 3 against 2 gives 1.5. A gain lost in the
        // rounding leaves the text unchanged, so its line shows no arrow.
        return new(
            Amount(room.Production),
            LocalizationController.Format("popup-details-scalar", Math.Round(room.CartSpeed / room.BaseCartSpeed, 2)),
            room.CartIncomePerSecond);
    }
}
