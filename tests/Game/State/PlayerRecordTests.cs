/*
 * Checks the rules for what a player owns and is: gems, items, strains, location, install version
 * and test groups, plus the analytics events that report on them. Most tests change the state of a
 * booted game directly, call one operation and look at the state it leaves. Refused operations
 * matter as much as successful ones, since they must leave balances as they were.
 */
namespace Greenstack.Tests;

public sealed class PlayerRecordTests : IDisposable
{
    private readonly TestGame game = TestGame.Boot();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A price of 30 takes the 20 free gems and 10 of the 15 paid ones, leaving 5. At 36 the price
    /// exceeds the total of 35, so nothing is taken, not even the free part. Zero succeeds, while a
    /// negative price is refused, as it would otherwise add gems.
    /// </summary>
    [Theory]
    [InlineData(0, true, 20, 15)]
    [InlineData(20, true, 0, 15)]
    [InlineData(30, true, 0, 5)]
    [InlineData(35, true, 0, 0)]
    [InlineData(36, false, 20, 15)]
    [InlineData(-1, false, 20, 15)]
    public void FreeGemsAreSpentBeforePaidOnes(int price, bool succeeds, int freeLeft, int paidLeft)
    {
        game.State.mFreeGems = 20;
        game.State.AddGems(15, arePaid: true, "test");

        Assert.Equal(succeeds, game.State.DeductGems(price, "thing", "test"));
        Assert.Equal((freeLeft, paidLeft), (game.State.mFreeGems, game.State.mPaidGems));
        Assert.Equal(succeeds ? price : 0, game.State.TotalGemsSpent);
    }

    [Fact]
    public void TheInventoryNeverGoesBelowZeroAndAnnouncesChanges()
    {
        InventoryManager inventory = InventoryManager.Required;
        List<int> announced = [];
        GameEvents.OnInventoryChanged.Add((_, change) => announced.Add(change), inventory);

        inventory.AddItem("card", 3);

        Assert.False(inventory.DeductItem("card", 4));
        Assert.True(inventory.DeductItem("card", 3));
        // The refused deduction of 4 announced nothing, and the removal appears as a negative
        // change.
        Assert.Equal([3, -3], announced);
        Assert.Equal(0, inventory.CountItem("card"));
    }

    [Fact]
    public void AnEventKeepsItsOwnStrainsStartingAtThePlayersLevel()
    {
        StrainState own = game.State.AllStrains.Values.First();
        // The level must be set before the event's record is created, because that record takes
        // its starting level from it.
        own.Level = 4;

        StrainState inEvent = game.State.FindOrCreateStrainState(own.Key, "event1");
        inEvent.Level++;

        // Raising the event's strain to 5 leaves the player's own at 4, so the two are separate
        // records.
        Assert.Equal((4, 5), (game.State.FindStrainState(own.Key)?.Level, game.State.FindStrainState(own.Key, "event1")?.Level));
    }

    [Fact]
    public void APlayerInALocationThatIsGoneIsPutBackIntoTheFirst()
    {
        game.State.CurrentLocationId = "gone";
        Assert.Equal("1", game.Restart().FinishBoot().State.CurrentLocationId);
    }

    /// <summary>
    /// The second part counts as a fraction, so "1.7" is 170 and not 107. A third part is ignored,
    /// and a missing version counts as 168.
    /// </summary>
    [Theory]
    [InlineData(null, 168)]
    [InlineData("1.15", 115)]
    [InlineData("1.7", 170)]
    [InlineData("1.7.3", 170)]
    public void TheInstallVersionIsReadInHundredths(string? version, int expected) =>
        Assert.Equal(expected, new GameState { InstallVersion = version }.InstallVersionInt);

    /// <summary>
    /// Odds of 100 and 0 take chance out of the test. With NewPlayerOnly set, a player of 5 hours
    /// still joins and one of 7 hours does not.
    /// </summary>
    [Theory]
    [InlineData(100, 0, 99, true)]
    [InlineData(0, 0, 0, false)]
    [InlineData(100, 1, 5, true)]
    [InlineData(100, 1, 7, false)]
    public void TestGroupsAreJoinedByOddsAndAgeAndKeptInNewVersions(float odds, int newOnly, int hoursOld, bool joins)
    {
        var test = new TestGroupSetting { TestId = "test", Odds = odds, Version = 1, NewPlayerOnly = newOnly };
        GameSettingsManager.Instance.Settings.TestGroups = [test];
        game.State.IsNewInstall = false;
        // The age is set in seconds, counted back from the game's present time.
        game.State.InstallTimestamp = TimeManager.Time - (hoursOld * 3600);
        GameEvents.Trigger_GameConfigReloaded();
        Assert.Equal(joins, TestGroupManager.IsInGroup("test"));

        (test.Version, test.Odds) = (2, 0);
        GameEvents.Trigger_GameConfigReloaded();
        // The odds are now 0, so a fresh draw would turn a member out. The earlier decision
        // stands, and the new version is noted for those who had not joined as well.
        Assert.Equal(joins, TestGroupManager.IsInGroup("test"));
        Assert.Equal(2, Assert.Single(game.State.TestGroupDatas, entry => entry.TestId == "test").Version);
    }

    [Fact]
    public void AnalyticsAddsThePlayersProgressWithoutOverwritingTheCallers()
    {
        AnalyticsManager.Instance.Send("my event", new() { ["location_id"] = "mine" });
        // This must send no event of its own: the last event recorded is still "my_event", the one
        // sent before it.
        game.State.AddTokins(1, "l_quiet");

        (string name, Dictionary<string, object> properties) = game.Analytics.Events[^1];
        Assert.Equal("my_event", name);
        Assert.Equal("mine", properties["location_id"]);
        // The caller gave no gem_balance, so it was filled in, while the caller's location_id was
        // kept.
        Assert.Equal(game.State.Gems, properties["gem_balance"]);
    }
}
