/*
 * Plugs the world features into the game by handing over their managers and cheat rows and by
 * attaching their controls to the HUD.
 */
namespace Greenstack.Game;

/// <summary>The map, travel, renovation, boosts and idle income.</summary>
public sealed class WorldSetup : FeatureSetup
{
    public override Component[] Managers() =>
    [
        new ConsumableBoostManager(),
        new IdleIncomeManager(),
        new TravelManager(),
        new TownSurround(),
    ];

    public override Cheat[][] CheatRows() => WorldCheats.Rows;

    public override void AddToHud(HUDController hud)
    {
        hud.MapButton.Add(new MapButtonController(hud.MapButton));
        hud.GameplayControls.Add(new RenoAlertController());
        hud.Ledge.PlaceSpot.AddChild(UIRenovateButton.Build());
        // The component sits on the income button, but its icon is a child of the idle income
        // display, and starts inactive and without a picture.
        hud.IncomeButton.Add(new LocationInfoComponent
        {
            IconImage = hud.IdleIncomeHUD.AddChild(new Icon(null, 24) { Active = false }.CenterAt(177, 15)),
            IdleIncomeButton = hud.IncomeButton,
        });
    }
}
