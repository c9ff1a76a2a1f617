/*
 * Checks whatever hands something to the player: loot tables, boxes, crates, daily rewards,
 * deliveries and store offers. CheckRewards fills boosts, chests and lootTables, which CheckOffers
 * and the event checks rely on, so it must run before them. It needs the items, strains and
 * managers from CheckCollection and the locations from CheckPlaces. CheckDrop is shared by ad
 * offers, event goals and tournament brackets.
 */
using System.Globalization;

namespace Greenstack.Game;

// Loot, crates and the store.
public sealed partial class DesignCheck
{
    private const string NeedsQuantity = "gives 0 of something: it needs a quantity";

    private static readonly HashSet<string> DailyKinds =
        [RewardDropTypes.Buds, RewardDropTypes.Gems, RewardDropTypes.Boost, RewardDropTypes.Crate];

    /// <summary>
    /// Rarity names match in any case here, whereas crate names must match exactly.
    /// </summary>
    private readonly HashSet<string> rarityNames = new(Enum.GetNames<RarityLevels>(), StringComparer.OrdinalIgnoreCase);
    private readonly HashSet<string> crateNames = [.. Enum.GetNames<CrateSkinType>()];
    private HashSet<string> boosts = [];
    private HashSet<string> lootTables = [];
    private HashSet<string> chests = [];

    private void CheckRewards()
    {
        // Boosts and chests come first, because CheckLootTables looks up both. The boxes in turn
        // need the set of loot tables.
        boosts = Keys(settings.ConsumableBoosts, row => row.Key);
        chests = Keys(settings.StoreChests, row => row.Key);
        CheckLootTables();
        CheckBoxes();
        CheckCrates();

        // An empty table is accepted, but once there is a single day, the whole calendar has to be
        // filled, numbered from 1 in order.
        if (Table(settings.DailyRewards).Length > 0)
        {
            Counts(settings.DailyRewards.Select(row => row.Day), 1, "", "Day");
            Require(settings.DailyRewards.Length >= GameState.DaysInRewardCalendar, "",
                $"needs {GameState.DaysInRewardCalendar} days");
        }

        foreach (DailyRewardSetting day in settings.DailyRewards)
        {
            Refers(day.RewardType, DailyKinds, day.Key);
            Expect(day.Quantity > 0, day.Key, NeedsQuantity);
            // RewardValue is checked only for crates and boosts. Buds and gems are described by
            // their quantity alone.
            if (day.RewardType is RewardDropTypes.Crate or RewardDropTypes.Boost)
                Refers(day.RewardValue, day.RewardType == RewardDropTypes.Crate ? crateNames : boosts, day.Key);
        }

        // Whatever isn't a crate is taken to name a loot table.
        foreach (FreeDeliverySetting delivery in Table(settings.FreeDeliveries))
            Refers(delivery.ItemValue, delivery.ItemType == FreeDeliveryItemTypes.Crate ? crateNames : lootTables, delivery.Key);
    }

    private void CheckLootTables()
    {
        lootTables = [.. settings.LootTables.Select(row => row.TableId)];
        foreach (LootTableEntrySetting entry in Table(settings.LootTables))
        {
            // A range of 0 to 0 is in order here, but a box can't count on such a row; see
            // IsSureToDrop.
            Require(entry.QuantityMin >= 0 && entry.QuantityMax >= entry.QuantityMin, entry.EntryId,
                "its quantities are out of order");
            NotNegative(entry.Weight, entry.EntryId);
            if (entry.DropType is LootDropTypes.StrainCard or LootDropTypes.ManagerCard)
                CheckCardRow(entry);
            else if (entry.DropType == LootDropTypes.Crate)
                Refers(entry.InventoryKey, chests, entry.EntryId);
            else if (entry.DropType == LootDropTypes.ConsumableBoost)
                Refers(entry.ItemValue, boosts, entry.EntryId);
        }
    }

    private void CheckCardRow(LootTableEntrySetting entry)
    {
        Refers(entry.ItemValue, items, entry.EntryId);
        Require(entry.IsStrainCard || entry.IsManagerCard, entry.EntryId, "a card's key must begin with \"sc\" or \"mc\"");
        // An unknown item gives null and passes, because the reference check above has already
        // dealt with it. Only a known item of the other card type is reported here.
        Require(ItemOf(entry)?.ItemType is not { } kind || kind == $"{entry.DropType}", entry.EntryId,
            "its item is another kind of card");
    }

    private ItemSetting? ItemOf(LootTableEntrySetting entry) =>
        Array.Find(settings.ItemSettings, item => item.Key == entry.ItemValue);

    /// <summary>Whether the line is always drawn, and every draw gives something even to a new player.</summary>
    private bool IsSureToDrop(LootBoxEntrySetting line)
    {
        LootTableEntrySetting[] rows = Array.FindAll(settings.LootTables, row => row.TableId == line.TableId);
        // A legendary line counts only with a DropChance of 100 or more, since otherwise it may
        // not be drawn. All rows must give at least one, as any of them could come up. All is true
        // for an empty table, but Any is then false, so a line without rows is never sure.
        return line.QuantityMin > 0 && (!line.IsLegendaryEntry || line.DropChance >= 100)
            && rows.All(row => row.QuantityMinInt > 0) && rows.Any(IsInReachFromTheStart);
    }

    private bool IsInReachFromTheStart(LootTableEntrySetting row)
    {
        string? source = ItemOf(row)?.Source;
        if (row.IsStrainCard)
        {
            // A strain card is in reach if its source has the same key as the loot table itself,
            // or if its strain belongs to the first location.
            return source == row.TableId
                || settings.Strains.Any(strain => strain.Key == source && strain.LocationId == GameState.FirstLocationId);
        }
        string? home =
            Array.Find(settings.LocationSettings, location => location.LocationId == GameState.FirstLocationId)?.CountryId;
        // Rows that are neither strain nor manager cards are in reach for everyone. A manager card
        // needs a manager from the country of the first location.
        return !row.IsManagerCard || settings.Managers.Any(manager => manager.Key == source && manager.CountryId == home);
    }

    private void CheckBoxes()
    {
        foreach (LootBoxEntrySetting line in Table(settings.LootBoxes))
        {
            Refers(line.TableId, lootTables, line.BoxId);
            Require(line.QuantityMin >= 0 && line.QuantityMax >= line.QuantityMin, line.BoxId, "its quantities are out of order");
        }
        // One sure line is enough for the whole box; the others may depend on chance or progress.
        foreach (IGrouping<string, LootBoxEntrySetting> box in settings.LootBoxes.GroupBy(line => line.BoxId))
            Require(box.Any(IsSureToDrop), box.Key, "can come up empty: it needs a line that is sure to drop");
    }

    private void CheckCrates()
    {

        HashSet<string> boxes = [.. settings.LootBoxes.Select(line => line.BoxId)];
        foreach (LocationGameSettings l in Table(settings.LocationSettings))
        {
            string[] crates =
                [l.Crate1Id, l.Crate2Id, l.Crate3Id, l.Crate4Id, l.Crate5Id, l.Crate6Id, l.Manager1CrateId, l.Manager2CrateId];
            foreach (string crate in crates)
                MayRefer(crate, boxes, l.LocationId);
        }

        CrateScheduleSetting[] schedule = Table(settings.FreeChestSchedule);
        // Both kinds of row are required, so a schedule made up only of one-time crates, or only
        // of regular ones, is reported.
        Require(schedule.Any(row => row.IsOneTime) && schedule.Any(row => !row.IsOneTime), "",
            "needs a one-time row and a regular row");
        foreach (CrateScheduleSetting crate in schedule)
            MayRefer(crate.LootBoxIdOverride, boxes, $"Index {crate.Index}");
    }

    /// <summary>
    /// Reads sets filled by CheckPlaces, CheckCollection and CheckRewards, so it has to come after
    /// them.
    /// </summary>
    private void CheckOffers()
    {
        foreach (StoreDailyDealSlotSetting slot in Table(settings.DailyDealSlots))
            Refers(slot.RequiredLocation, locations, $"Slot {slot.Slot}");
        foreach (StoreDailyDealSetting deal in Table(settings.DailyDeals))
        {
            Expect(deal.MinQuantity > 0, deal.Key, NeedsQuantity);
            // For a card deal RewardValue names a rarity, not a particular card. Chests and boosts
            // are named by key, and other types aren't looked up.
            if (deal.IsCardDeal)
                Refers(deal.RewardValue, rarityNames, deal.Key);
            else if (deal.RewardType is DailyDealRewardType.Chest or DailyDealRewardType.Boost)
                Refers(deal.RewardValue, deal.RewardType == DailyDealRewardType.Chest ? chests : boosts, deal.Key);
        }

        foreach (StorePackageSetting package in Table(settings.StorePackages))
        {
            MayRefer(package.StoreChestKey, chests, package.Key);
            MayRefer(package.BoostKey, boosts, package.Key);
            MayRefer(package.StrainKey, strains, package.Key);
            MayRefer(package.ManagerKey, managers, package.Key);
        }

        foreach (SaleSetting sale in Table(settings.Sales))
            Expect(sale.IsGems2x, sale.SaleId, $"\"{sale.SaleType}\" is no kind of sale");
        foreach (PermanentOfferSetting offer in Table(settings.PermanentOffers))
            Expect(offer.IsProfitMult, offer.Key, $"\"{offer.RewardType}\" is no reward that lasts");

        foreach (EventOfferSetting offer in Table(settings.EventOffers))
            Array.ForEach(offer.Rewards, reward => CheckEventReward(reward, offer.Key));

        foreach (AdOfferSetting offer in Table(settings.AdOffers))
        {
            Refers(offer.MinLocation, locations, offer.Key);
            CheckDrop(offer, offer.Key);
        }
    }

    /// <summary>A reward that is counted needs a number, and one that multiplies needs a factor.</summary>
    private void CheckEventReward(EventOfferRewardSetting reward, string offer)
    {
        if (reward.Type == EventOfferRewardTypes.Boost)
            Refers(reward.Value, boosts, offer);
        // A profit multiplier is exempt from the quantity because its value alone describes it. An
        // ad boost needs both a quantity and a factor.
        Expect(reward.Type == EventOfferRewardTypes.ProfitMult || reward.Quantity > 0, offer, NeedsQuantity);
        // A factor of 1 would change nothing, so "1" is reported and "2" passes.
        if (reward.Type is EventOfferRewardTypes.ProfitMult or EventOfferRewardTypes.AdBoost)
            Expect(reward.ValueFloat > 1, offer, $"\"{reward.Value}\" is no factor");
    }

    private void CheckDrop(BaseRewardDropSetting drop, string row)
    {
        switch (drop.RewardType)
        {
            case RewardDropTypes.Gems or RewardDropTypes.Buds:
                Expect(drop.RewardValueInt > 0, row, "needs an amount");
                break;
            case RewardDropTypes.Cards or RewardDropTypes.ManagerCards or RewardDropTypes.Strain:
                // "5:rare" passes if "rare" is a loot table. "5" and "5:rare:x" fail, because the
                // pattern wants exactly two parts.
                Require(drop.RewardValue.Split(':') is [var count, var tableId]
                    && int.TryParse(count, out _) && lootTables.Contains(tableId), row,
                    $"\"{drop.RewardValue}\" must be a count, a colon and a loot table");
                break;
            case RewardDropTypes.Boost:
                Refers(drop.RewardValue, boosts, row);
                break;
            // Here both kinds are named by crate skin, unlike a loot table's crate entry, which
            // names a store chest.
            case RewardDropTypes.Crate or RewardDropTypes.Chest:
                Refers(drop.RewardValue, crateNames, row);
                break;
            default:
                Report(row, $"\"{drop.RewardType}\" is no kind of reward");
                break;
        }
    }
}
