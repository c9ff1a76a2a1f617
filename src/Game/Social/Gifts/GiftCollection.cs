/*
 * Pays out the entries of one gift, then reports and saves. Collect makes a new instance per gift,
 * whose fields add up the totals for the report and gather the card drops. Credit pays currencies,
 * crates and boosts directly, but only draws the cards, which RevealCards then hands over
 * together. The save comes last, so that it covers the whole gift.
 */
namespace Greenstack.Game;

/// <summary>Credits a gift from support, lets its icons fly and reports it.</summary>
public sealed class GiftCollection : BaseNonComponent
{
    private const string Source = "AdminReward";
    private const float CrateDelay = 1;

    private readonly List<LootDropData> cardDrops = [];
    private int gems;
    private int tokins;
    private int crates;
    private int boosts;
    private int cards;
    private double cash;

    private GiftCollection()
    {
    }

    private static DooberController? Flights => DooberController.Instance;

    public static void Collect(IEnumerable<GiftEntry> entries)
    {
        var collection = new GiftCollection();

        // If the flight of one reward fails, the next is credited all the same.
        foreach (GiftEntry entry in entries)
            World.Current.Try(() => collection.Credit(entry));
        collection.RevealCards();
        // Only crates and boosts, which go into the inventory, bring up this message. A gift of
        // currencies or cards alone doesn't.
        if (collection.crates + collection.boosts > 0)
            OverlayMessageManager.Say("om-onDealBuy");
        collection.Report();
        GameStateSaveManager.Instance.Save();
    }

    /// <summary>
    /// In each case the balance or the inventory changes before the icons fly, so a failing flight
    /// can't cost the player the reward. An unknown type is logged, and the remaining entries still
    /// follow.
    /// </summary>
    private void Credit(GiftEntry entry)
    {
        switch (entry.RewardType)
        {
            case AdminRewardTypes.Gems:
                // Count is Quantity rounded, with halves going to the even number: 2.5 gives 2
                // gems, 3.5 gives 4.
                gems += entry.Count;
                GameState.AddGems(entry.Count, arePaid: false, Source);
                Flights?.DropGems(entry.Count, default);
                break;
            case AdminRewardTypes.Tokins or AdminRewardTypes.Pearls:
                tokins += entry.Count;
                GameState.AddTokins(entry.Count, Source);
                Flights?.DropTokins(entry.Count, default);
                break;
            case AdminRewardTypes.Cash:
                // Cash uses the unrounded Quantity, because an entry may hold up to 1e300, far
                // more than the int in Count can.
                cash += entry.Quantity;
                GameState.CurrentCountryState.AddCash(entry.Quantity);
                Flights?.DropCash(entry.Quantity, default);
                break;
            case var type when AdminRewardTypes.IsCards(type):
                DrawCards(new AdminCardDropSetting(type, entry.Value));
                break;
            case var type when AdminRewardTypes.CrateOf(type) is { } crate:
                crates += entry.Count;
                InventoryManager.AddItem($"chest-{type}", entry.Count);
                Flights?.DropCrate(crate, default, CrateDelay);
                break;
            case var type when AdminRewardTypes.BoostOf(type) is { } boost:
                boosts++;
                InventoryManager.AddItem(boost.Key, entry.Count);
                Flights?.DropBoost(boost, 1, default);
                break;
            default:
                Log.Error($"A gift gives nothing: \"{entry.RewardType}\" is no kind of reward.");
                break;
        }
    }

    private void DrawCards(AdminCardDropSetting setting)
    {
        var drop = new LootDropData("admin_reward");
        drop.AssignFromGlobalLootTable(setting.CardLootTable, assignRandomDropValue: true);
        // Leaving here keeps a drop without a loot entry out of both the envelope and the card
        // total.
        if (drop.LootEntry is null)
        {
            Log.Warning("A gift names a loot table that has no cards.");
            return;
        }

        // This must follow the assignment from the loot table, so that the number named in the
        // gift replaces the random one.
        drop.DroppedValue = setting.CardCount;
        cards += setting.CardCount;
        cardDrops.Add(drop);
    }

    /// <summary>The crate screen grants what it reveals.</summary>
    private void RevealCards()
    {
        if (cardDrops.Count > 0)
            CrateDelivery.GiveInEnvelope([.. cardDrops]);
    }

    private void Report() => AnalyticsManager.Send("admin_reward_collected", new()
    {
        ["tokins_awarded"] = tokins,
        ["gems_awarded"] = gems,
        ["cash_awarded"] = cash.Readable(1),
        ["crates_awarded"] = crates,
        ["boosts_awarded"] = boosts,
        ["cards_awarded"] = cards,
    });
}
