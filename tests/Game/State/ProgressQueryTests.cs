/*
 * Checks figures derived from the player's state: the next location and country, whether the grow
 * room has an upgrade ready, how long a sum takes to earn, and the columns of a stats snapshot.
 * Each test shapes the state first and then compares the answers with fixed numbers, which depend
 * on the design's prices and rates.
 */
namespace Greenstack.Tests;

public sealed class ProgressQueryTests : RulesTest
{
    [Fact]
    public void TheNextLocationIsTheFirstLockedOneOfAnUnlockedCountry()
    {
        // Location 4 is recorded before 3, so the answer can't rest on the order of creation; nor
        // may the unlocked event pass for the highest location.
        State.FindOrCreateLocationState("4");
        State.FindOrCreateLocationState("3");
        State.Unlocked("2");
        State.Unlocked(SmallDesign.Event);

        Assert.Equal(("2", "3"), (Query.HighestUnlockedLocation, Query.HighestLockedLocationAtCurrentCountry));
        Assert.Equal(2e6, Query.NextLocationUnlockCostByCountry("1"));
        Assert.Equal(double.MaxValue, Query.NextLocationUnlockCostByCountry("2"));

        State.Unlocked("3");

        // With nothing left to unlock in the first country, the query still answers 3 and doesn't
        // move on to the locked 4.
        Assert.Equal(("3", "2"), (Query.HighestLockedLocationAtCurrentCountry, Query.GetNextUnlockCountryId()));
    }

    /// <summary>
    /// With five tables 50 cash is enough, but 6000 is too little while the expansion timer has 10
    /// seconds left. At 0 seconds left no cash is needed.
    /// </summary>
    [Theory]
    [InlineData(0, 0, null, true)]
    [InlineData(1, 999, null, false)]
    [InlineData(1, 1000, null, true)]
    [InlineData(5, 49, null, false)]
    [InlineData(5, 50, null, true)]
    [InlineData(5, 6000, 10.0, false)]
    [InlineData(5, 0, 0.0, true)]
    [InlineData(5, 51_100, 10.0, true)]
    public void TheGrowRoomHasUpgradesReadyWhenAPlotARoomOrAMilestoneIsAvailable(
        int planted, double cash, double? expansionLeft, bool isReady)
    {
        for (int index = 1; index <= planted; index++)
            Home.Plant(index);
        Home.FindOrCreatePlot(6);
        Country.AddCash(cash);
        if (expansionLeft is { } seconds)
            Timers.SetTimeLeft(Home.ExpansionTimerKey, seconds);

        Assert.Equal(isReady, Query.GrowRoomUpgradesReady);
    }

    [Theory]
    [InlineData(59, "< 1m")]
    [InlineData(60, "1m")]
    [InlineData(7_884_000, "91d 6h")]
    [InlineData(7_884_001, "> 3 months")]
    public void TheTimeToEarnASumIsToldRoughly(double seconds, string text)
    {
        Assert.Equal("> 3 months", TimeToEarnQuery.Formatted(0));
        Home.Plant(1);

        // One table earns 2 a second. The limit of 7,884,000 seconds is 91.25 days and still gets
        // written out.
        Assert.Equal(text, TimeToEarnQuery.Formatted(seconds * 2));
    }

    [Fact]
    public void ASnapshotHasABlockOfColumnsForEachLocationOfTheFirstCountry()
    {
        Home.Plant(1);

        PlayerStatsSnapshot snapshot = PlayerStatsSnapshot.FromGameState(State, "test");
        var cells = snapshot.CsvHeaderRow().Split(',').Zip(snapshot.ToCsvRow().Split(',')).ToDictionary();

        Assert.Equal(37 + 3 * 15, cells.Count);
        // The second table costs 1000, which takes 500 seconds at 2 a second.
        Assert.Equal(("test", "500", "GrowRoom"), (cells["Reason"], cells["1_TimeToNextRow"], cells["1_Bottleneck"]));
        Assert.Equal(("500000", "0"), (cells["TimeUntilNextLocation"], cells["3_IsUnlocked"]));
    }
}
