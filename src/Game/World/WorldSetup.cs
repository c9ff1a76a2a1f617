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

    public override void AddToHud(HUDController hud)
    {
        hud.MapButton.Add(new MapButtonController(hud.MapButton));
        hud.GameplayControls.Add(new RenoAlertController());
        hud.Ledge.PlaceSpot.AddChild(UIRenovateButton.Build());
        Icon bottleneck = hud.IdleIncomeHUD.AddChild(new Icon(null, 22) { Active = false }.CenterAt(179, 28));
        hud.IncomeButton.Add(new LocationInfoComponent { IconImage = bottleneck, IdleIncomeButton = hud.IncomeButton });
    }
}
