namespace Greenstack.Game;

/// <summary>One rolled drop of a loot table. Goals and deliveries save theirs until it is claimed.</summary>
public sealed class LootDropData() : BaseNonComponent
{
    [JsonKey("dv")] public double DroppedValue;
    [JsonKey("leid")] public string? LootTableEntryId;

    private LootTableEntrySetting? mLootTableEntrySetting;

    public LootDropData(string lootSource)
        : this() => LootSource = lootSource;

    /// <summary>Where it came from, for the grant's analytics; empty for a drop that was read from a save.</summary>
    public string LootSource { get; } = "";

    /// <summary>Null when the design data no longer has the row.</summary>
    public LootTableEntrySetting? LootEntry =>
        mLootTableEntrySetting ??= Array.Find(GameSettingsManager.Settings.LootTables, row => row.EntryId == LootTableEntryId);

    public LootDropTypes? LootDropType => LootEntry?.DropType;

    public int DroppedValueCeil => (int)Math.Ceiling(DroppedValue);

    public int DroppedValueFloor => (int)Math.Floor(DroppedValue);

    public void Assign(LootTableEntrySetting entry, bool assignRandomDropValue)
    {
        (mLootTableEntrySetting, LootTableEntryId) = (entry, entry.EntryId);
        if (assignRandomDropValue || DroppedValue <= 0)
            DroppedValue = Roll(entry);
    }

    /// <summary>Grants the drop. Whoever calls it shows it.</summary>
    public void Award()
    {
        switch (LootEntry)
        {
            case { DropType: LootDropTypes.Gems }:
                GameState.AddGems(DroppedValueCeil, arePaid: false, LootSource);
                break;
            case { DropType: LootDropTypes.Cash }:
                GameState.CurrentLocationState?.AddCash(DroppedValue);
                break;
            case { DropType: LootDropTypes.Buds }:
                GameState.AddTokins(DroppedValueCeil, LootSource);
                break;
            case { DropType: LootDropTypes.ConsumableBoost } row:
                InventoryManager.AddItem(row.ItemValue, DroppedValueCeil);
                break;
            case { DropType: LootDropTypes.Crate } row:
                InventoryManager.AddItem("chest-" + row.ItemValue, DroppedValueCeil);
                break;
            case { DropType: LootDropTypes.StrainCard or LootDropTypes.ManagerCard } row:
                AwardCards(row);
                break;
        }
    }

    private static double Roll(LootTableEntrySetting row) => Math.Round(row.DropType == LootDropTypes.Cash
        ? double.Lerp(row.QuantityMin, row.QuantityMax, Dice.Value) * Math.Max(1, GameStateQuery.ProfitPerSecond)
        : double.Lerp(row.QuantityMinInt, row.QuantityMaxInt, Dice.Value));

    // Cards always go to the records of the main game, never to an event's.
    private void AwardCards(LootTableEntrySetting row)
    {
        switch (row.DropType, GameSettingsManager.FindItem(row.ItemValue))
        {
            case (LootDropTypes.StrainCard, { ItemType: "StrainCard", Source: var key }):
                AwardStrainCards(GameState.FindOrCreateStrainState(key, GameState.FirstLocationId));
                break;
            case (LootDropTypes.ManagerCard, { ItemType: "ManagerCard", Source: var key }):
                AwardManagerCards(GameState.FindOrCreateManagerState(key, GameState.FirstLocationId));
                break;
            default:
                InventoryManager.AddItem(row.ItemValue, DroppedValueCeil);
                break;
        }
    }

    private void AwardStrainCards(StrainState strain)
    {
        bool isNew = !strain.IsUnlocked;
        strain.AwardCards(DroppedValueCeil, LootSource);
        if (isNew)
            AnalyticsManager.Send("unlock_strain", new() { ["strain"] = strain.Key, ["source"] = LootSource });
    }

    private void AwardManagerCards(ManagerState manager)
    {
        bool isNew = !manager.IsUnlocked;
        manager.AwardCards(DroppedValueCeil, LootSource);
        if (!isNew)
            return;
        string name = manager.ManagerSetting?.Name ?? manager.Key;
        AnalyticsManager.Send(
            "unlock_manager", new() { ["manager"] = manager.Key, ["manager_name"] = name, ["source"] = LootSource });
    }
}
