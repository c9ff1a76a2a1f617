/*
 * Numbers each effect explicitly, from 0 to 17, so that reordering the names or adding one doesn't
 * shift the values of the others.
 */
namespace Greenstack.Game;

/// <summary>The effects of abilities and milestones.</summary>
public enum BoosterTypes
{
    None = 0,
    Duration = 1,
    Production = 2,
    Automate = 3,
    AddWorker = 4,
    ConveyorSpeed = 5,
    CustomerRate = 6,
    CustomerSpeed = 7,
    SweeperSpeed = 8,
    Profit = 9,
    UpgradeCost = 10,
    TapProduction = 11,
    AddSweeper = 12,
    SuperTap = 13,
    VIPCustomers = 14,
    SuperBuds = 15,
    Restock = 16,
    SuperBottles = 17,
}
