namespace Greenstack.Game;

/// <summary>What a row of a loot table drops. Buds are tokins.</summary>
public enum LootDropTypes
{
    Gems = 0,
    Cash = 1,
    StrainCard = 2,
    Buds = 3,
    ConsumableBoost = 4,
    Crate = 5,
    ManagerCard = 6,
}
