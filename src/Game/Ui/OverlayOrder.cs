namespace Greenstack.Game;

/// <summary>What stands above the screens, from back to front: orders within <see cref="SortingLayer.Overlay"/>.</summary>
public static class OverlayOrder
{
    public const int LiftedHud = 10;
    public const int Toasts = 20;
    public const int Tutorial = 25;
    public const int CheatsInShop = 27;
    public const int Flights = 30;
    public const int Advisor = 35;
    public const int Messages = 40;
    public const int Videos = 45;
    public const int BootScreen = 50;
    public const int Intro = 55;
    public const int CheatsElsewhere = 60;
}
