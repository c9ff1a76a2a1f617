namespace Greenstack.Game;

/// <summary>Rolls loot tables.</summary>
public sealed class LootDropController : BaseNonComponent
{
    /// <summary>The rows of a table, without the cards that the player can't receive yet.</summary>
    public static LootTableEntrySetting[] FindPlayerLootTable(string tableId) =>
        Array.FindAll(GameSettingsManager.Settings.LootTables, row => row.TableId == tableId && IsWithinReach(row));

    /// <summary>One row by weight; null when the table has nothing for this player.</summary>
    public static LootTableEntrySetting? RandomDropFromLootTable(string tableId) =>
        FindPlayerLootTable(tableId).WeightedRandom(row => row.Weight);

    private static bool IsWithinReach(LootTableEntrySetting row)
    {
        if (row.IsManagerCard)
            return row.ManagerSetting is { CountryState.IsUnlocked: true };
        return !row.IsStrainCard || row.StrainSetting switch
        {
            null => false,
            { IsEventStrain: true, Key: var key } => key == row.TableId || GameState.FindStrainState(key) is { IsUnlocked: true },
            var strain => strain.LocationState.IsUnlocked,
        };
    }
}
