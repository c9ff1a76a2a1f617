namespace Greenstack.Game;

/// <summary>What an event offer can hold.</summary>
public enum EventOfferRewardTypes
{
    Boost = 0,
    AdBoost = 1,
    Gems = 2,
    Tokins = 3,
    ProfitMult = 4,
}
