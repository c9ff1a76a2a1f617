namespace Greenstack.Game;

/// <summary>Rolls loot boxes and loot tables. It grants nothing: each drop does that with its <c>Award</c>.</summary>
public sealed class LootDropController : BaseNonComponent
{
    public LootBoxSetting? LootBoxSetting { get; private set; }

    /// <summary>One drop for each row that was drawn, in the order in which they first came up.</summary>
    public List<LootDropData> DropsAvailable { get; private set; } = [];

    public int DropsAvailableCount => DropsAvailable.Count;

    public bool HasDropAvailable => DropsAvailable.Count > 0;

    public static LootDropController ForLootBox(LootBoxSetting lootBox)
    {
        var controller = new LootDropController();
        controller.Assign(lootBox);
        return controller;
    }

    public static bool IsLegendaryDropped(LootBoxEntrySetting entry) => entry.DropChance >= Dice.Range(1, 101);

    /// <summary>The rows of a table, without the cards that the player can't receive yet.</summary>
    public static LootTableEntrySetting[] FindPlayerLootTable(string tableId) => FindTable(tableId, includesLockedPlaces: false);

    /// <summary>The rows of a table, including the cards of locked places. These are for gifts.</summary>
    public static LootTableEntrySetting[] FindPlayerGlobalLootTable(string tableId) =>
        FindTable(tableId, includesLockedPlaces: true);

    /// <summary>One row by weight; null when the table has nothing for this player.</summary>
    public static LootTableEntrySetting? RandomDropFromLootTable(string tableId) =>
        Pick(KeepUseful(FindPlayerLootTable(tableId)));

    public static LootTableEntrySetting? RandomDropFromGlobalLootTable(string tableId) =>
        Pick(KeepUseful(FindPlayerGlobalLootTable(tableId)));

    public void Assign(LootBoxSetting boxSetting)
    {
        LootBoxSetting = boxSetting;
        DropsAvailable = [];
        foreach (LootBoxEntrySetting line in boxSetting.BoxEntries)
        {
            if (!line.IsLegendaryEntry || IsLegendaryDropped(line))
                RollLine(line);
        }
    }

    private static LootTableEntrySetting[] FindTable(string tableId, bool includesLockedPlaces) => Array.FindAll(
        GameSettingsManager.Settings.LootTables, row => row.TableId == tableId && IsWithinReach(row, includesLockedPlaces));

    private static bool IsWithinReach(LootTableEntrySetting row, bool includesLockedPlaces)
    {
        if (row.IsManagerCard)
            return row.ManagerSetting is { CountryId.Length: > 0 } manager && (includesLockedPlaces || manager.IsHomeOpen);
        return !row.IsStrainCard || row.StrainSetting switch
        {
            null => false,
            { IsEventStrain: true, Key: var key } => key == row.TableId || GameState.FindStrainState(key) is { IsUnlocked: true },
            var strain => includesLockedPlaces || strain.IsHomeOpen,
        };
    }

    /// <summary>Leaves out cards that are no longer needed, unless there is nothing else.</summary>
    private static LootTableEntrySetting[] KeepUseful(LootTableEntrySetting[] rows) =>
        Array.FindAll(rows, row => row.IsUseful) is { Length: > 0 } useful ? useful : rows;

    private static LootTableEntrySetting? Pick(IEnumerable<LootTableEntrySetting> rows) => rows.WeightedRandom(row => row.Weight);

    /// <summary>The line's table, or the number of different rows to which the line is limited, drawn from it.</summary>
    private static List<LootTableEntrySetting> ChooseCandidates(LootBoxEntrySetting line)
    {
        List<LootTableEntrySetting> pool = [.. KeepUseful(line.LootTable)];
        if (line.UniqueLimit <= 0)
            return pool;
        List<LootTableEntrySetting> chosen = [];
        while (chosen.Count < line.UniqueLimit && Pick(pool) is { } row)
        {
            pool.Remove(row);
            chosen.Add(row);
        }
        return chosen;
    }

    private void RollLine(LootBoxEntrySetting line)
    {
        int picks = Dice.Range(line.QuantityMin, line.MostPicks + 1);
        List<LootTableEntrySetting> candidates = ChooseCandidates(line);
        // A plain amount can take thousands of draws that all come out the same.
        if (picks > 0 && candidates is [{ IsCashCard: false } only] && only.QuantityMinInt == only.QuantityMaxInt)
        {
            AddPick(only, line.BoxId).DroppedValue += (picks - 1.0) * only.QuantityMinInt;
            return;
        }
        for (int done = 0; done < picks && Pick(candidates) is { } row; done++)
            AddPick(row, line.BoxId);
    }

    private LootDropData AddPick(LootTableEntrySetting row, string source)
    {
        if (DropsAvailable.Find(earlier => earlier.LootTableEntryId == row.EntryId) is { } drop)
        {
            drop.AssignDroppedValue();
            return drop;
        }
        drop = new LootDropData(source);
        drop.Assign(row, assignRandomDropValue: true);
        DropsAvailable.Add(drop);
        return drop;
    }
}
