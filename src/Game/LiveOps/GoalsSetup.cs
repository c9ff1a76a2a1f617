namespace Greenstack.Game;

/// <summary>Goals and tournaments.</summary>
public sealed class GoalsSetup : FeatureSetup
{
    public override void AddToHud(HUDController hud)
    {
        hud.GoalsButton.Announce(Feature.Goals);
    }
}
