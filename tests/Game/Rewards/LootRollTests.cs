/*
 * Rolls loot lines and compares the drops with the settings they came from. Line builds an entry
 * for a loot box, Roll puts such entries through LootDropController and returns the drops without
 * awarding them, and Draw fills a single drop straight from a table. Game state changes when a
 * test calls Award, unlocks a town through Reach or edits a record. Since draws are random, the
 * tests either fix the quantity with equal bounds or repeat the roll often enough for each outcome
 * to show.
 */
namespace Greenstack.Tests;

/// <summary>The roll and the grant, on the game's own tables.</summary>
public sealed class LootRollTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    private static GameSettings Design => GameSettingsManager.Instance.Settings;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The upper bound is left out unless it equals the lower one: 2 and 5 give 2, 3 or 4, while 3
    /// and 3 give 3. The chance matters for the exact spelling "legendary": with chance 0 that line
    /// gives nothing, but "Legendary" with chance 0 still gives its 2.
    /// </summary>
    [Theory]
    [InlineData(1, 2, "", 0, new[] { 1 })]
    [InlineData(0, 1, "", 0, new[] { 0 })]
    [InlineData(3, 3, "", 0, new[] { 3 })]
    [InlineData(2, 5, "", 0, new[] { 2, 3, 4 })]
    [InlineData(2, 2, "legendary", 0, new[] { 0 })]
    [InlineData(2, 2, "legendary", 50, new[] { 0, 2 })]
    [InlineData(2, 2, "legendary", 100, new[] { 2 })]
    [InlineData(2, 2, "Legendary", 0, new[] { 2 })]
    public void ALineDrawsBelowItsUpperBoundAndOnlyWithItsChance(int least, int bound, string rarity, int chance, int[] totals)
    {
        LootBoxEntrySetting line = Line("strains-common", least, bound);
        line.CrateRarity = rarity;
        line.DropChance = chance;

        // A roll without drops sums to 0, which is how a missed chance appears among the totals.
        // With 200 rolls it is next to impossible for a likely total to stay unseen.
        IEnumerable<int> seen = Enumerable.Range(0, 200).Select(_ => Roll(line).Sum(drop => drop.DroppedValueCeil));

        Assert.Equal(totals, seen.Distinct().Order());
    }

    [Fact]
    public void DropsOfTheSameKindAreMergedAndKeepToTheirUniqueLimit()
    {
        LootBoxEntrySetting cards = Line("strains-common", 200, 200);
        cards.UniqueLimit = 2;

        // The two gem lines stand on either side of the cards. They have to become one drop in the
        // place of the first, with 5000 + 7 = 5007, and the 200 cards have to be shared between
        // two strains.
        List<LootDropData> drops = Roll(Line("gems", 5000, 5000), cards, Line("gems", 7, 7));

        Assert.Equal(
            [LootDropTypes.Gems, LootDropTypes.StrainCard, LootDropTypes.StrainCard], drops.Select(drop => drop.LootDropType));
        Assert.Equal((5007, 200), (drops[0].DroppedValue, drops[1].DroppedValue + drops[2].DroppedValue));
    }

    /// <summary>
    /// In a new game the player's own tables leave out the four legendary cards, while the global
    /// tables for gifts hold them. The poseidaisy row is found in both.
    /// </summary>
    [Theory]
    [InlineData("strains-legendary", 0, 4)]
    [InlineData("managers-legendary", 0, 4)]
    [InlineData("poseidaisy", 1, 1)]
    public void OnlyGiftsCanHoldCardsOfLockedTowns(string table, int forPlayer, int forGifts) => Assert.Equal(
        (forPlayer, forGifts),
        (LootDropController.FindPlayerLootTable(table).Length, LootDropController.FindPlayerGlobalLootTable(table).Length));

    [Theory]
    [InlineData("strains-common")]
    [InlineData("managers-common")]
    public void CardsThatAreNoLongerNeededAreDrawnOnlyIfNoOthersAreLeft(string table)
    {
        LootBoxEntrySetting line = Line(table, 200, 200);
        CollectibleState[] records = [.. line.LootTable.Select(row => row.Card!.OwnRecord)];
        // With 200 picks each card of the table turns up, so the number of merged drops equals the
        // number of rows.
        Assert.Equal(records.Length, Roll(line).Count);

        // The cards are finished in two ways: from the third on by their level, and the second by
        // owning far more cards than it needs. The first is then the one still wanted.
        foreach (CollectibleState finished in records[2..])
            finished.Level = 99;
        new LootDropData("test") { LootEntry = line.LootTable[1], DroppedValue = 99999 }.Award();
        Assert.Equal(records[0], Assert.Single(Roll(line)).CardRecord);
        // A drop filled straight from the table has to follow the same rule as a box roll.
        Assert.All(Enumerable.Range(0, 20), _ => Assert.Equal(records[0], Draw(table).CardRecord));

        records[0].Level = 99;
        // Once no card is needed, the rule gives way and the whole table is drawn from again.
        Assert.Equal(records.Length, Roll(line).Count);
    }

    [Fact]
    public void OnlyTheFirstCardsOfAStrainUnlockIt()
    {
        // Both drops are drawn while the strain is still locked, so it has to be Award, not the
        // draw, that decides which one unlocks it.
        LootDropData[] drops = [Draw("strains-epic"), Draw("strains-epic")];

        Array.ForEach(drops, drop => drop.Award());

        Assert.Equal([true, false], drops.Select(drop => drop.DidUnlockStrain));
        Assert.Equal(2, game.State.FindStrainState("geodette")!.CardCount);
        Assert.Single(game.Analytics.Events, sent => sent.Name == "unlock_strain");
    }

    [Fact]
    public void CashIsSecondsOfProfitAndADropWithoutARowGrantsNothing()
    {
        game.State.CurrentLocationState.Plant(1, "emerald", level: 50);
        // Profit per second is cached, so the cache is cleared for the new plant to count.
        GameStateQuery.Instance.ClearPPSCache();
        var cash = new LootDropData("test");
        // With both bounds at 60, the drop is worth exactly sixty seconds of profit.
        cash.Assign(new LootTableEntrySetting { DropType = LootDropTypes.Cash, QuantityMin = 60, QuantityMax = 60 }, true);
        // At the start this table has no row for the player, as the test of locked towns shows, so
        // the drop stays without an entry.
        LootDropData nothing = Draw("strains-legendary");

        cash.Award();
        nothing.Award();

        // Without this check the next line would also pass if profit and cash were both zero.
        Assert.True(GameStateQuery.Instance.ProfitPerSecond > 1);
        Assert.Equal(60 * GameStateQuery.Instance.ProfitPerSecond, game.State.CurrentCountryState.Cash);
        Assert.Equal((null, 0), (nothing.LootEntry, nothing.DroppedValue));
    }

    [Fact]
    public void AtEveryTownEveryChestGivesWhatItsScreenPromises()
    {
        // With 400 rolls the measured share has a standard deviation of at most 2.5 points (at a
        // chance of 50%), so the margin of 11 points used below is more than four deviations wide.
        // Fewer rolls would need a wider margin.
        const int rolls = 400;
        foreach (LocationGameSettings town in Design.LocationSettings.Where(row => !EventManager.IsEventId(row.LocationId)))
        {
            Reach(town);
            foreach (LootBoxSetting box in Design.StoreChests.Select(chest => chest.LootBox))
            {
                LootBoxCardSummary promise = box.CardDropSummary;
                int withLegendary = 0;
                for (int i = 0; i < rolls; i++)
                {
                    // A lookup gives an empty sequence for a rarity that did not drop, so its sum
                    // is 0 and a promise of more than 0 fails.
                    ILookup<RarityLevels, int> cards = LootDropController.ForLootBox(box).DropsAvailable
                        .Where(drop => drop.CardRecord is not null).ToLookup(drop => drop.Rarity, drop => drop.DroppedValueCeil);
                    withLegendary += cards.Contains(RarityLevels.Legendary) ? 1 : 0;
                    foreach (RarityLevels rarity in Enum.GetValues<RarityLevels>().Where(IsExpected))
                        Assert.True(promise.CountOf(rarity) == cards[rarity].Sum(), $"{box.Id} miscounts its {rarity} cards.");

                    // Legendary cards come by chance, so their number is compared just in rolls
                    // that hold some. The other rarities have to match in each roll.
                    bool IsExpected(RarityLevels rarity) => rarity != RarityLevels.Legendary || cards.Contains(rarity);
                }
                Assert.InRange(100.0 * withLegendary / rolls, promise.LegendaryChance - 11, promise.LegendaryChance + 11);
            }
        }
    }

    [Fact]
    public void EveryStrainAndManagerOfATownIsInAChestForSaleAsSoonAsItIsReached()
    {
        foreach (LocationGameSettings town in Design.LocationSettings.Where(row => !EventManager.IsEventId(row.LocationId)))
        {
            Reach(town);
            // Built after Reach, because the listing of chests and the contents of their tables
            // depend on the towns reached. Rows with neither a strain nor a manager add a null,
            // hence the nullable element type.
            HashSet<CollectibleSetting?> onOffer =
            [
                .. Design.StoreChests.Where(chest => chest.IsListed).SelectMany(chest => chest.LootBox.BoxEntries)
                    .SelectMany(line => line.LootTable)
                        .Select(row => (CollectibleSetting?)row.StrainSetting ?? row.ManagerSetting),
            ];

            Assert.All(
                Design.Strains.Where(strain => strain.LocationId == town.LocationId), strain => Assert.Contains(strain, onOffer));
            // Managers belong to a country and strains to a town, so the managers of the whole
            // country have to be on offer from its first town on.
            Assert.All(
                Design.Managers.Where(manager => manager.CountryId == town.CountryId),
                manager => Assert.Contains(manager, onOffer));
        }
    }

    /// <summary>
    /// Card values read as count, colon, table, split at the first colon: "abc:a:b" gives table
    /// "a:b", and a count that is no number becomes 1. For gems such a value becomes 0, and "2.5"
    /// is cut to 2. An unknown boost and a chest give no entry at all.
    /// </summary>
    [Theory]
    [InlineData("Gems", "50", "50 gems", "gems", 50)]
    [InlineData("Buds", "2.5", "2 Elixir", "buds", 2)]
    [InlineData("Gems", "many", "0 gems", "gems", 0)]
    [InlineData("Card", "3:strains-rare", "3 rare cards", "strains-rare", 3)]
    [InlineData("Card", "abc:a:b", "1 common card", "a:b", 1)]
    [InlineData("ManagerCard", ":managers-rare", "1 rare manager card", "managers-rare", 1)]
    [InlineData("Strain", "4:sandstar", "Unlock Sandstar", "sandstar", 4)]
    [InlineData("Boost", "income-4h", "4 hours of income without boosts", "income-4h", 1)]
    [InlineData("Boost", "unknown", "", null, 0)]
    [InlineData("Chest", "Crate3", "Free crate", null, 0)]
    public void AnEventRewardHasALabelAndBecomesALootBoxEntry(string type, string value, string label, string? table, int draws)
    {
        var reward = new EventRewardDrop { mRewardType = type, mRewardValue = value };

        // SingleOrDefault allows for a reward that makes no entry, and throws if one reward were
        // to make several.
        LootBoxEntrySetting? line =
            LootBoxSetting.FromRewards("cup", [reward], CrateSkinType.Trophy2).BoxEntries.SingleOrDefault();

        Assert.Equal((label, table, draws), (reward.Label, line?.TableId, line?.MostPicks ?? 0));
    }

    private static LootBoxEntrySetting Line(string table, int least, int bound) =>
        new() { TableId = table, QuantityMin = least, QuantityMax = bound };

    private static List<LootDropData> Roll(params LootBoxEntrySetting[] lines) =>
        LootDropController.ForLootBox(new LootBoxSetting { BoxEntries = lines }).DropsAvailable;

    /// <summary>
    /// Fills one drop without going through a box. If the table has no row for the player,
    /// LootEntry stays null and awarding the drop grants nothing.
    /// </summary>
    private static LootDropData Draw(string table)
    {
        var drop = new LootDropData("test");
        drop.AssignFromLootTable(table, assignRandomDropValue: true);
        return drop;
    }

    /// <summary>
    /// Unlocks are not undone between towns, so callers have to go through the towns in rising
    /// order. The check at the end fails if a later town is already open.
    /// </summary>
    private void Reach(LocationGameSettings town)
    {
        game.State.FindOrCreateCountryState(town.CountryId).IsUnlocked = true;
        game.State.FindOrCreateLocationState(town.LocationId).Unlock();
        Assert.Equal(town.LocationId, GameStateQuery.Instance.HighestUnlockedLocation);
    }
}
