/*
 * Breaks the packaged design tables one value at a time and checks that DesignCheck reports the
 * mistake in words that lead to it. Edited parses the packaged document, replaces the value at a
 * path and returns the whole as text; the theory reads that text back as game data and searches
 * the problems found. A last test runs the other way: the unbroken tables must give no problems,
 * even after a trip through JSON.
 */
using System.Text.Json.Nodes;

namespace Greenstack.Tests;

public sealed class DesignCheckTests : WorldTest
{
    /// <summary>The packaged document with one value replaced.</summary>
    public static string Edited(string path, string json)
    {
        // The document is parsed afresh on each call, so one case's edit can't leak into the next.
        var document = JsonNode.Parse(PackagedFiles.ReadText(GameConfigData.PackagedPath)!)!;
        // Paths start below Settings, so "Strains/1/Rarity" means the second strain. The
        // replacement is itself JSON: a text needs its own quotes, and "null" puts a null there.
        document["Settings"]!.Edit(path, json);
        return document.ToJsonString();
    }

    /// <summary>
    /// The expected text is only a part of the message, and one matching problem is enough, so an
    /// edit may cause further problems without failing its case. Some values are picked to get past
    /// one rule and be caught by the next: a MaxTimeDeltaFromUpdate of 0 breaks the rule "above 0",
    /// while 0.001 passes that and breaks "above 0.5". Others leave a gap between rows: when the
    /// second segment of bottlingLevel_1 starts at 13, level 11 has no segment. Changing the
    /// wording of a message in DesignCheck means changing it here.
    /// </summary>
    [Theory]
    [InlineData("Defaults/MaxTimeDeltaFromUpdate", "0", "Defaults: MaxTimeDeltaFromUpdate must be above 0")]
    [InlineData("Defaults/MaxTimeDeltaFromUpdate", "0.001", "MaxTimeDeltaFromUpdate must be above 0.5")]
    [InlineData("Countries/0/PlotMilestones/1/Boost/BoosterEffect", "1e9", "AddWorker must not exceed")]
    [InlineData("LocationSettings/0/PlotGroups/0/PlotGroupId", "\"l2g1\"", "LocationSettings, row l2g1: its key is used twice")]
    [InlineData("Countries/0/Locations", "[\"1\"]", "row 2: must be among the Locations of its own country")]
    [InlineData("Events/0/EventRewardGroup", "\"nothing\"", "EventRewardGroup names \"nothing\"")]
    [InlineData("EventRewards/2/Rewards/0/mRewardValue", "\"shellabelle\"", "must be a count, a colon and a loot table")]
    [InlineData("AdOffers/4/mRewardValue", "\"nothing\"", "RewardValue names \"nothing\"")]
    [InlineData("Goals/0/GoalType", "\"AddFriend\"", "GoalType names \"AddFriend\"")]
    [InlineData("Goals", """[{ "GoalId": "g", "GoalType": "UpgradeStrain", "GoalTarget": "Rar" }]""", "GoalTarget names \"Rar\"")]
    [InlineData("TournamentGoals/0/GoalType", "\"Rows\"", "GoalType names \"Rows\"")]
    [InlineData("EventRewards/0/GoalType", "\"Rows\"", "GoalType names \"Rows\"")]
    [InlineData("Events/0/EventType", "\"PickStrain\"", "EventType names \"PickStrain\"")]
    [InlineData("DailyRewards/1/RewardType", "\"Gem\"", "RewardType names \"Gem\"")]
    [InlineData("DailyRewards", """[{ "Day": 1, "RewardType": "Gems", "Quantity": 1 }]""", "DailyRewards: needs 30 days")]
    [InlineData("DailyDeals/2/RewardValue", "\"rar\"", "RewardValue names \"rar\"")]
    [InlineData("Sales/0/SaleType", "\"Gems3x\"", "row summer-gems: \"Gems3x\" is no kind of sale")]
    [InlineData("PermanentOffers/0/RewardType", "\"ProfitMul\"", "\"ProfitMul\" is no reward that lasts")]
    [InlineData("EventOffers/1/Rewards/2/Value", "\"nothing\"", "Value names \"nothing\"")]
    [InlineData("EventOffers/1/Rewards/0/Quantity", "0", "row beach-pack: gives 0 of something")]
    [InlineData("Events", """
        [{ "Key": "event-x", "VenueId": "event-lagoon", "EventRewardGroup": "pearl", "LocationBalanceId": "1" }]
        """, "row event-x: its shop is too small for the goal pearl-9")]
    [InlineData("Defaults/LoadTime", "\"NaN\"", "LoadTime is not a finite number")]
    [InlineData("Defaults/LoadTime", "-5", "LoadTime must not be negative")]
    [InlineData("Defaults/CloudSaveWiFiInterval", "0", "CloudSaveWiFiInterval must be above 0")]
    [InlineData("Strains/1", "null", "Strains, row #2: is null")]
    [InlineData("Strains/1/Rarity", "9", "Rarity can't be 9")]
    [InlineData("Strains/1/Key", "\"emerald\"", "row emerald: its key is used twice")]
    [InlineData("StrainProperties/2/Level", "11", "row emerald: Level 3 is expected where 4 stands")]
    [InlineData("TimeSkipCosts/1/MinSeconds", "61", "must begin at 60 seconds")]
    [InlineData("LocationSettings/0/Plots/0/UnlockCost", "1", "row l1p1: must be free")]
    [InlineData("LocationSettings/0/Plots/3/PriceMultipler", "1", "row l1p4: PriceMultipler must be above 1")]
    [InlineData("LocationSettings/1/PlotGroups/1/PlotCount", "2000000000", "row l2g2: must hold 5 plots")]
    [InlineData("LocationSettings/1/CountryId", "\"9\"", "CountryId names \"9\"")]
    [InlineData("Countries/0/PlotMilestones", "[]", "location \"1\" has no PlotMilestones")]
    [InlineData("Countries/1/UnlockCostCountryCurrency", "\"3\"", "row 2: must be sold for the money of a country above it")]
    [InlineData("Curves/dispensaryLevel_3", "[]", "row dispensaryLevel_3: is missing")]
    [InlineData("Curves/bottlingLevel_1/1/xMin", "13", "no segment covers level 11")]
    [InlineData("LocationPrestige/1/0/Number", "1", "Number 0 is expected")]
    [InlineData("LootBoxes/0/TableId", "\"nothing\"", "TableId names \"nothing\"")]
    [InlineData("LootBoxes", """[{ "BoxId": "b", "TableId": "gems", "QuantityMax": 9 }]""", "can come up empty")]
    [InlineData("LootBoxes",
        """[{ "BoxId": "b", "TableId": "managers-epic", "QuantityMin": 1, "QuantityMax": 1 }]""", "up empty")]
    [InlineData("ItemSettings", "[]", "ItemValue names \"scemerald\"")]
    [InlineData("ItemSettings/0/ItemType", "\"ManagerCard\"", "its item is another kind of card")]
    [InlineData("FreeChestSchedule", "null", "needs a one-time row")]
    public void NamesTheMistakeAndItsRow(string path, string json, string expected) => Assert.Contains(
        DesignCheck.Run(GameJson.Read<GameConfigData>(Edited(path, json))!.Settings), problem => $"{problem}".Contains(expected));

    /// <summary>
    /// Guards the shipped tables themselves, so a mistake made while editing the packaged design
    /// shows up here and not in a running game.
    /// </summary>
    [Fact]
    public void ThePackagedDataIsSoundAndSurvivesTheCache()
    {
        // This is the text form in which the tables would be cached.
        string cached = GameJson.Write(GameConfigData.CurrentData);
        GameConfigData again = GameJson.Read<GameConfigData>(cached)!;

        // The check runs on the copy that was read back, so a value that is needed but got lost in
        // writing is reported too.
        Assert.Empty(DesignCheck.Run(again.Settings));
        // Comparing the two texts covers the whole document without comparing objects member by
        // member. A value altered by reading makes the second text differ from the first.
        Assert.Equal(cached, GameJson.Write(again));
    }
}
