namespace Greenstack.Game;

/// <summary>The sections of the event store. Each has the number of its <see cref="PopupStoreGoToSelection"/>.</summary>
public enum PopupEventStoreTabs
{
    Home = 0,
    Boost = 2,
    Gems = 3,
    Elixir = 4,
    Coins = 5,
}
