namespace Greenstack.Game;

/// <summary>What a consumable boost does.</summary>
public enum ConsumableBoostType
{
    ProfitMultiplier = 0,
    GrowthMultiplier = 1,
    InstantIncome = 2,
}
