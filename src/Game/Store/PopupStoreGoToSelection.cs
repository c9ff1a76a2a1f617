namespace Greenstack.Game;

/// <summary>The places in the store's list that other screens lead to.</summary>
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
