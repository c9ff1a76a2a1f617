namespace Greenstack.Game;

/// <summary>The places in a store's list that can be scrolled to. Coins stands for instant income.</summary>
public enum PopupStoreGoToSelection
{
    DailyPromotion = 0,
    Chest = 1,
    Boost = 2,
    Gems = 3,
    Elixir = 4,
    Coins = 5,
    none = 6,
}
