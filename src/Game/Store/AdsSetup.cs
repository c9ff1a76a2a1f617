/*
 * Plugs videos and boosts into the game through the overrides of FeatureSetup: the managers, two
 * HUD controls, the controllers of the play scene and the rows of the cheat panel. The managers
 * listed here are the ones that the cheats and the ad controls reach through their Instance.
 */
namespace Greenstack.Game;

/// <summary>Videos and what they pay for: the profit boost, its chip on the HUD, and the host's offers.</summary>
public sealed class AdsSetup : FeatureSetup
{
    public override Component[] Managers() =>
    [
        new GlobalAdBoostManager(),
        new AdManager(),
        new AdOfferManager(),
    ];

    public override void AddToHud(HUDController hud)
    {
        hud.Ledge.BoostSpot.AddChild(new ButtonAdView2x());
        hud.Ledge.EventSpot.AddChild(new GrowthBoostChip());
    }

    public override void AddToPlayScene(SceneObject scene)
    {
        // Provided under the interface, so that whoever asks for it needn't know the popup
        // classes.
        World.Provide<ITestAdScreens>(new TestAdScreens());
        scene.AddChildWith(new AdOfferCharacterController());
        scene.AddChildWith(new AdOfferAlertController());
        scene.AddChildWith(new BottleNeckAlertController());
    }

    public override Cheat[][] CheatRows() =>
    [
        [
            new("Host offer", () => AdOfferManager.Instance.PickNextAdOffer()),
            new("One of each boost", GiveBoosts),
        ],
        [
            new("2x screen", () => PopupController.Required.Create<PopupAd2xBoost>()),
            new("Fake ad", () => PopupController.Required.Create<PopupFakeAd>()),
            new("Rate us", () => PopupController.Required.Create<PopupRateUs>()),
        ],
    ];

    private static void GiveBoosts()
    {
        // Takes every boost in the settings, whether or not it is for sale or suits the location.
        // Each press adds one more.
        foreach (ConsumableBoostSetting boost in GameSettingsManager.Instance.Settings.ConsumableBoosts)
            InventoryManager.Required.AddItem(boost.Key, 1);
    }
}
