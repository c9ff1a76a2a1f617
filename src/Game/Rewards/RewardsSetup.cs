namespace Greenstack.Game;

/// <summary>Crates, daily rewards, deliveries and coupons.</summary>
public sealed class RewardsSetup : FeatureSetup
{
    public override Cheat[][] CheatRows() =>
    [
        [OpenCrate(CrateSkinType.Crate1), OpenCrate(CrateSkinType.Crate3), OpenCrate(CrateSkinType.Crate6), OpenCrate(CrateSkinType.Manager2)],
    ];

    private static Cheat OpenCrate(CrateSkinType crate) =>
        new($"{crate}", () => PopupController.Required.Get<PopupCrateOpen>().OpenLootBox(crate));
}
