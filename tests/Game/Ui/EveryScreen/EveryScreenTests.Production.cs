/*
 * Prepares the screens for planting and swapping; PlantThree fills plots first where there must be
 * plants to sort or swap, and a running cooldown gives the sorting screen a time to show.
 */
namespace Greenstack.Tests;

public sealed partial class EveryScreenTests
{
    private static ScreenNotes ProductionScreens => new()
    {
        [nameof(PopupAutoSort)] = game =>
        {
            PlantThree(game);
            TimerManager.Instance.SetTimeLeft(TimerIds.AUTO_REPLANT_AD_COOLDOWN, 80_000);
            ReplantButtonController.ShowAutoSort();
        },
        [nameof(PopupPickStrainForPlot)] = _ =>
            PopupController.Required.Get<PopupPickStrainForPlot>().ShowForPlot(GrowRoomController.Required.Plots[0], null),
        [nameof(PopupSwapItem)] = game => PopupController.Required.Get<PopupSwapItem>().ShowForPlot(PlantThree(game)),
    };
}
