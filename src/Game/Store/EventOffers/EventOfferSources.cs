namespace Greenstack.Game;

/// <summary>Where the player came upon an event's offer, as the analytics name it.</summary>
public static class EventOfferSources
{
    public const string Hud = "HUD";
    public const string Interstitial = "Interstitial";
    public const string Store = "Store";
}
