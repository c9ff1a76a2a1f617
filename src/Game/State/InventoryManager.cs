namespace Greenstack.Game;

/// <summary>The only way to change the player's countable items: cards, boosts and chests.</summary>
public sealed class InventoryManager : Singleton<InventoryManager>
{
    public Dictionary<string, int> InventoryState => GameState.InventoryState;

    public int CountItem(string key) => InventoryState.GetValueOrDefault(key);

    public bool HasItem(string key, int amount = 1) => CountItem(key) >= amount;

    public void AddItem(string key, int amount)
    {
        InventoryState[key] = CountItem(key) + amount;
        GameEvents.Trigger_InventoryChanged(key, amount);
    }

    /// <summary>If there are too few, it returns false and nothing changes.</summary>
    public bool DeductItem(string key, int amount)
    {
        if (!HasItem(key, amount))
            return false;
        AddItem(key, -amount);
        return true;
    }

    /// <summary>Removes an item completely, without announcing it.</summary>
    public void RemoveItem(string key) => InventoryState.Remove(key);
}
