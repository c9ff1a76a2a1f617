namespace Greenstack.Game;

/// <summary>The map, travel, renovation, boosts and idle income.</summary>
public sealed class WorldSetup : FeatureSetup
{
    public override Component[] Managers() =>
    [
        new ConsumableBoostManager(),
        new IdleIncomeManager(),
    ];

    public override void AddToHud(HUDController hud)
    {
        hud.MapButton.Announce(Feature.Map);
    }
}
