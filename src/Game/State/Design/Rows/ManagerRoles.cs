namespace Greenstack.Game;

/// <summary>The room that a manager works in. The stock room is the processing room with its cart.</summary>
public enum ManagerRoles
{
    GrowRoom = 0,
    StockRoom = 1,
    Dispensary = 2,
    None = 3,
}
