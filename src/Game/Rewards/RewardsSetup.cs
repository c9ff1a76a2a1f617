/*
 * Registers the managers for deliveries and coupons, adds the reward alerts and the delivery
 * button to the play scene, and offers cheats for testing crates, coupons and referrals.
 */
namespace Greenstack.Game;

/// <summary>Crates, daily rewards, deliveries and coupons.</summary>
public sealed class RewardsSetup : FeatureSetup
{
    public override Component[] Managers() => [new FreeDeliveryManager(), new CouponManager()];

    public override void AddToPlayScene(SceneObject scene)
    {
        scene.AddChildWith(new FreeCrateAlertController());
        scene.AddChildWith(new DailyRewardAlertController());
        scene.AddChildWith(new FreeDeliveryButton());
    }

    public override Cheat[][] CheatRows() =>
    [
        [OpenCrate(CrateSkinType.Crate3), OpenCrate(CrateSkinType.Crate6), OpenCrate(CrateSkinType.Manager2)],
        [Coupon("WELCOME"), Coupon("HARVEST"), new("+1 referral", static () => LiveState.Required.TotalReferralCount++)],
    ];

    /// <summary>
    /// The popup is looked up on the click, not while the list of cheats is being built.
    /// </summary>
    private static Cheat OpenCrate(CrateSkinType crate) =>
        new($"{crate}", () => PopupController.Required.Get<PopupCrateOpen>().OpenLootBox(crate));

    /// <summary>
    /// Opens the claim popup for the code, as a shortcut past typing it.
    /// </summary>
    private static Cheat Coupon(string code) =>
        new($"Code {code}", () => PopupController.Required.Get<PopupCouponClaim>().ShowForCoupon(code));
}
