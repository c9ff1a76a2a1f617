namespace Greenstack.Game;

/// <summary>Where the player found an event's offer, in the words of the analytics.</summary>
public static class EventOfferSources
{
    public const string Hud = "HUD";
    public const string Interstitial = "Interstitial";
    public const string Store = "Store";
}
