namespace Greenstack.Game;

/// <summary>What a daily deal sells. Buds are tokins.</summary>
public enum DailyDealRewardType
{
    Card = 0,
    Gems = 1,
    Buds = 2,
    Chest = 3,
    Boost = 4,
    ManagerCard = 5,
}
