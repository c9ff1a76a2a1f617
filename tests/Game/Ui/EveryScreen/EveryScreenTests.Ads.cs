namespace Greenstack.Tests;

public sealed partial class EveryScreenTests
{
    private static ScreenNotes AdsScreens => new()
    {
        [nameof(PopupConfirmPurchase)] = _ => GrowRoomExpandUI.Required.OnSkipWaitClick(),
        [nameof(PopupIdleIncome)] = _ => PopupController.Required.Create<PopupIdleIncome>().ShowIncome(2_505_599, 888.8e33),
        [nameof(PopupLazyPurchase)] = _ => LazyPurchase.OfferElixir(12, () => { }),
        [nameof(PopupTestOfferwall)] = _ => AdManager.Instance.ShowOfferwall(AdPlacements.StoreGemCard),
        [nameof(PopupTestVideo)] = _ => AdManager.Instance.ShowRewardedVideo(AdPlacements.GrowExpand, _ => { }),
    };
}
