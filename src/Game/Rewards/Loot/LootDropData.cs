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
    public string LootSource { get; set; } = "";

    /// <summary>These are the strain's first cards. This stays true after they have been granted.</summary>
    public bool DidUnlockStrain { get; private set; }

    /// <summary>These are the manager's first cards. This stays true after they have been granted.</summary>
    public bool DidUnlockManager { get; private set; }

    /// <summary>Null when the table had nothing to give, or the design data no longer has the row.</summary>
    public LootTableEntrySetting? LootEntry
    {
        get => mLootTableEntrySetting ??= GameSettingsManager.FindLootEntry(LootTableEntryId);
        set
        {
            mLootTableEntrySetting = value;
            LootTableEntryId = value?.EntryId ?? LootTableEntryId;
        }
    }

    public LootDropTypes? LootDropType => LootEntry?.DropType;

    public RarityLevels Rarity => LootEntry?.CardRarity ?? RarityLevels.Common;

    public int DroppedValueCeil => (int)Math.Ceiling(DroppedValue);

    /// <summary>Not an int, since a drop of cash can be too large for one.</summary>
    public double DroppedValueFloor => Math.Floor(DroppedValue);

    /// <summary>The record that a drop of cards goes to: always the main game's, never an event's.</summary>
    public CollectibleState? CardRecord => (LootDropType, GameSettingsManager.FindItem(LootEntry?.ItemValue)) switch
    {
        (LootDropTypes.StrainCard, { ItemType: "StrainCard", Source: var key }) =>
            GameState.FindOrCreateStrainState(key, GameState.FirstLocationId),
        (LootDropTypes.ManagerCard, { ItemType: "ManagerCard", Source: var key }) =>
            GameState.FindOrCreateManagerState(key, GameState.FirstLocationId),
        _ => null,
    };

    /// <summary>Cards of one strain, which are still to be granted.</summary>
    public static LootDropData ForStrain(StrainSetting strain, int cardCount, string source)
    {
        string item = GameState.FindOrCreateStrainState(strain.Key, GameState.FirstLocationId).StrainCardItemKey;
        return ForCards(LootDropTypes.StrainCard, item, strain.Name, cardCount, source);
    }

    /// <summary>Cards of one manager, which are still to be granted.</summary>
    public static LootDropData ForManager(ManagerSetting manager, int cardCount, string source)
    {
        string item = GameState.FindOrCreateManagerState(manager.Key, GameState.FirstLocationId).ManagerCardInventoryKey;
        return ForCards(LootDropTypes.ManagerCard, item, manager.Name, cardCount, source);
    }

    /// <param name="assignRandomDropValue">If false, the drop keeps its value, as long as that is above 0.</param>
    public void Assign(LootTableEntrySetting? entry, bool assignRandomDropValue)
    {
        if (entry is null)
            return;
        LootEntry = entry;
        if (assignRandomDropValue || DroppedValue <= 0)
        {
            DroppedValue = 0;
            AssignDroppedValue();
        }
        NoteUnlocks();
    }

    public void AssignFromLootTable(string lootTableId, bool assignRandomDropValue) =>
        Assign(LootDropController.RandomDropFromLootTable(lootTableId), assignRandomDropValue);

    /// <summary>Also draws cards of places that the player has not unlocked.</summary>
    public void AssignFromGlobalLootTable(string lootTableId, bool assignRandomDropValue) =>
        Assign(LootDropController.RandomDropFromGlobalLootTable(lootTableId), assignRandomDropValue);

    /// <summary>Rolls one more value of the row and adds it.</summary>
    public void AssignDroppedValue()
    {
        if (LootEntry is { } row)
            DroppedValue += Roll(row);
    }

    /// <summary>Grants the drop. Showing it is up to the caller.</summary>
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
            case { DropType: LootDropTypes.ConsumableBoost or LootDropTypes.Crate } row:
                InventoryManager.AddItem(row.InventoryKey, DroppedValueCeil);
                break;
            case { DropType: LootDropTypes.StrainCard or LootDropTypes.ManagerCard } row:
                AwardCards(row);
                break;
            default:
                Log.Error($"{this} of {LootSource} gives nothing");
                break;
        }
    }

    public override string ToString() => $"[LootDropData: DropType={LootDropType}, DropAmount={DroppedValue.Readable()}]";

    private static LootDropData ForCards(LootDropTypes type, string item, string name, int cardCount, string source)
    {
        var drop = new LootDropData(source) { DroppedValue = cardCount };
        drop.Assign(LootTableEntrySetting.ForItem(type, item, cardCount, "none", name + " Card"), assignRandomDropValue: false);
        return drop;
    }

    private static double Roll(LootTableEntrySetting row) => Math.Round(row.IsCashCard
        ? row.RandomQuantity * Math.Max(1, GameStateQuery.ProfitPerSecond)
        : double.Lerp(row.QuantityMinInt, row.QuantityMaxInt, Dice.Value));

    private void NoteUnlocks()
    {
        CollectibleState? record = CardRecord;
        DidUnlockStrain = record is StrainState { IsUnlocked: false };
        DidUnlockManager = record is ManagerState { IsUnlocked: false };
    }

    private void AwardCards(LootTableEntrySetting row)
    {
        NoteUnlocks();
        switch (CardRecord)
        {
            case StrainState strain:
                AwardStrainCards(strain);
                break;
            case ManagerState manager:
                AwardManagerCards(manager);
                break;
            default:
                InventoryManager.AddItem(row.ItemValue, DroppedValueCeil);
                break;
        }
    }

    private void AwardStrainCards(StrainState strain)
    {
        strain.AwardCards(DroppedValueCeil, LootSource);
        if (DidUnlockStrain)
            AnalyticsManager.Send("unlock_strain", new() { ["strain"] = strain.Key, ["source"] = LootSource });
    }

    private void AwardManagerCards(ManagerState manager)
    {
        manager.AwardCards(DroppedValueCeil, LootSource);
        if (!DidUnlockManager)
            return;
        string name = manager.ManagerSetting?.Name ?? manager.Key;
        AnalyticsManager.Send(
            "unlock_manager", new() { ["manager"] = manager.Key, ["manager_name"] = name, ["source"] = LootSource });
    }
}
