namespace Greenstack.Game;

/// <summary>The sections of the store. Their names appear in the reports.</summary>
public enum PopupStoreTabs
{
    Home = 0,
    Crates = 1,
    Boosts = 2,
    Gems = 3,
    Tokins = 4,
    Cash = 5,
    DailyDeals = 6,
    ManagerCrates = 7,
}
