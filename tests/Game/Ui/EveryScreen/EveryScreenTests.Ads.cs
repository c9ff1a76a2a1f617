namespace Greenstack.Tests;

public sealed partial class EveryScreenTests
{
    private static ScreenNotes AdsScreens => new()
    {
        [nameof(PopupConfirmPurchase)] = _ => GrowRoomExpandUI.Required.OnSkipWaitClick(),
        [nameof(PopupIdleIncome)] = _ => PopupController.Required.Create<PopupIdleIncome>().ShowIncome(2_505_599, 888.8e33),
    };
}
