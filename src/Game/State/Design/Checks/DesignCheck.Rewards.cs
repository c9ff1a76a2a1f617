namespace Greenstack.Game;

// Loot, crates, goals, events and the store.
public sealed partial class DesignCheck
{
    private readonly HashSet<string> crateNames = [.. Enum.GetNames<CrateSkinType>()];
    private HashSet<string> boosts = [];
    private HashSet<string> lootTables = [];
    private HashSet<string> chests = [];

    private void CheckRewards()
    {
        boosts = Keys(settings.ConsumableBoosts, row => row.Key);
        chests = Keys(settings.StoreChests, row => row.Key);
        CheckLootTables();
        CheckCrates();

        if (Table(settings.DailyRewards).Length > 0)
            Counts(settings.DailyRewards.Select(row => row.Day), 1, "", "Day");
        foreach (DailyRewardSetting day in settings.DailyRewards.Where(row => row.RewardType is "Crate" or "Boost"))
            Refers(day.RewardValue, day.RewardType == "Crate" ? crateNames : boosts, day.Key);

        foreach (FreeDeliverySetting delivery in Table(settings.FreeDeliveries))
            Refers(delivery.ItemValue, delivery.ItemType == FreeDeliveryItemTypes.Crate ? crateNames : lootTables, delivery.Key);
        foreach (GoalSetting goal in Table(settings.Goals))
            MayRefer(goal.LootTableId, lootTables, goal.GoalId);
    }

    private void CheckLootTables()
    {
        lootTables = [.. settings.LootTables.Select(row => row.TableId)];
        foreach (LootTableEntrySetting entry in Table(settings.LootTables))
        {
            Require(entry.QuantityMin >= 0 && entry.QuantityMax >= entry.QuantityMin, entry.EntryId,
                "its quantities are out of order");
            NotNegative(entry.Weight, entry.EntryId);
            if (entry.DropType is LootDropTypes.StrainCard or LootDropTypes.ManagerCard)
                Refers(entry.ItemValue, items, entry.EntryId);
            else if (entry.DropType == LootDropTypes.ConsumableBoost)
                Refers(entry.ItemValue, boosts, entry.EntryId);
        }
    }

    private void CheckCrates()
    {
        foreach (LootBoxEntrySetting line in Table(settings.LootBoxes))
            Refers(line.TableId, lootTables, line.BoxId);

        HashSet<string> boxes = [.. settings.LootBoxes.Select(line => line.BoxId)];
        foreach (LocationGameSettings l in Table(settings.LocationSettings))
        {
            string[] crates =
                [l.Crate1Id, l.Crate2Id, l.Crate3Id, l.Crate4Id, l.Crate5Id, l.Crate6Id, l.Manager1CrateId, l.Manager2CrateId];
            foreach (string crate in crates)
                MayRefer(crate, boxes, l.LocationId);
        }

        CrateScheduleSetting[] schedule = Table(settings.FreeChestSchedule);
        Require(schedule.Any(row => row.IsOneTime) && schedule.Any(row => !row.IsOneTime), "",
            "needs a one-time row and a regular row");
        foreach (CrateScheduleSetting crate in schedule)
            MayRefer(crate.LootBoxIdOverride, boxes, $"Index {crate.Index}");
    }

    private void CheckOffers()
    {
        Keys(settings.Events, row => row.Key);
        foreach (EventSetting liveEvent in settings.Events)
        {
            Require(EventManager.IsEventId(liveEvent.Key), liveEvent.Key, "Key must begin with \"event\"");
            Require(locations.Contains(liveEvent.Key) && countries.Contains(liveEvent.Key), liveEvent.Key,
                "needs a location and a country of the same id");
            Above(liveEvent.StartTimestamp, liveEvent.EndTimestamp, liveEvent.Key);
        }

        foreach (EventAssignedStrain assigned in Table(settings.EventAssignedStrains))
            Refers(assigned.StrainId, strains, assigned.EventKey);
        foreach (StoreDailyDealSlotSetting slot in Table(settings.DailyDealSlots))
            Refers(slot.RequiredLocation, locations, $"Slot {slot.Slot}");
        foreach (StoreDailyDealSetting deal in Table(settings.DailyDeals))
        {
            if (deal.RewardType is DailyDealRewardType.Chest or DailyDealRewardType.Boost)
                Refers(deal.RewardValue, deal.RewardType == DailyDealRewardType.Chest ? chests : boosts, deal.Key);
        }

        foreach (StorePackageSetting package in Table(settings.StorePackages))
        {
            MayRefer(package.StoreChestKey, chests, package.Key);
            MayRefer(package.BoostKey, boosts, package.Key);
            MayRefer(package.StrainKey, strains, package.Key);
            MayRefer(package.ManagerKey, managers, package.Key);
        }
    }
}
