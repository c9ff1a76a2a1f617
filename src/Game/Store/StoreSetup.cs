namespace Greenstack.Game;

/// <summary>Purchases, deals and offers.</summary>
public sealed class StoreSetup : FeatureSetup
{
    public override void AddToHud(HUDController hud)
    {
        hud.StoreButton.Announce(Feature.Store);
        foreach (Button buyMore in (Button[])[hud.AddCoins, hud.AddElixir, hud.AddGems])
            buyMore.Clicked += () => ComingSoon.Show(Feature.Store);
    }
}
