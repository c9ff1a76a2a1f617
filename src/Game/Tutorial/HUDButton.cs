namespace Greenstack.Game;

/// <summary>The buttons of the HUD that a tutorial locks and points at.</summary>
public enum HUDButton
{
    /// <summary>Managers.</summary>
    ChampionCollection,

    /// <summary>Strains.</summary>
    ItemCollection,
    Boost,
    Goals,
    Store,
    Map,
    IdleProfit,
    Renovate,
    Settings,
    AddCoins,
    AddElixir,
    AddGems,
}
