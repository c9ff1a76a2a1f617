/*
 * Prepares the screens that hand out or describe rewards, by unlocking a location, planting a
 * server answer or playing a crate through to its summary.
 */
namespace Greenstack.Tests;

public sealed partial class EveryScreenTests
{
    private static ScreenNotes RewardsScreens => new()
    {
        [nameof(PopupChestInfo)] = game =>
        {
            game.State.FindOrCreateLocationState("2").Unlock();
            PopupController.Required.Get<PopupChestInfo>()
                .ShowLootBoxInfo(GameSettingsManager.Instance.FindStoreChest("chest-Crate5")!);
        },
        [nameof(PopupCouponClaim)] = game =>
        {
            // The answer must be in place before the popup asks for the coupon.
            game.Answer("coupon/claim", """{"data":{"code":"X","rewards":[{"t":"ManagerCard","v":"12:managers-common"}]}}""");
            PopupController.Required.Get<PopupCouponClaim>().ShowForCoupon("GREENTHUMB");
        },
        [nameof(PopupCrateOpen)] = game =>
        {
            PopupCrateOpen screen = PopupController.Required.Get<PopupCrateOpen>();
            screen.OpenLootBox(CrateSkinType.Crate6);
            // Taps on until the summary exists, then gives it 2 seconds to settle.
            while (screen.Summary is null)
                screen.OnPlayerTap();
            game.Run(2, frame: 0.25);
        },
    };
}
