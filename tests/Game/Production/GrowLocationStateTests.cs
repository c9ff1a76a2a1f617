/*
 * Checks what a location's saved state keeps and what it gives up: on renovation, when written to
 * JSON and read back, and when its plants are compared with the best arrangement. The tests work
 * on the state and its queries directly and play no frames. Query results are cached, so a test
 * that swaps the state must clear them first.
 */
namespace Greenstack.Tests;

public sealed class GrowLocationStateTests : RulesTest
{
    [Fact]
    public void RenovatingStartsOverAndLeavesNoTimerToTheNextManager()
    {
        Home.Plant(1, level: 10);
        Home.Dispensary.AddLevels(10);
        Home.Hire(SmallDesign.Grower).ActivateBoost();
        Home.Hire(SmallDesign.Seller).StartCooldown();
        Timers.SetTimeLeft(Home.ExpansionTimerKey, 50);
        ManagerLocationState elsewhere = State.Unlocked("2").Hire(SmallDesign.Grower);
        elsewhere.ActivateBoost();
        Country.AddCash(9);
        List<string> heard = [];
        // Each handler notes a figure at the moment it is called. The list therefore proves the
        // order of the events and also that the plot still stands at the first one and is gone by
        // the second.
        GameEvents.OnBeforeLocationChange.Add(() => heard.Add($"before {Home.AssignedPlotCount}"));
        GameEvents.OnLocationChanged.Add(() => heard.Add($"changed {Query.AssignedPlotsNonEventLocations.Count}"));
        GameEvents.OnPrestige.Add(location => heard.Add($"renovated {location.PrestigeCount}"));

        Home.Prestige();

        Assert.Equal(["before 1", "changed 0", "renovated 1"], heard);
        Assert.Equal((9, 1, 0), (Country.Cash, Home.Dispensary.Level, Query.PlotProfitPerSecond(Home, "l1p1")));
        Assert.False(Home.HasStartedExpansion || Home.Dispensary.HasAssignedManager);
        Assert.False(Home.GrowRoom.FindRoomNumber(1)?.HasAssignedManager);
        ManagerLocationState[] hired = [Home.Hire(SmallDesign.Packer), Home.Hire(SmallDesign.Grower)];
        // Slots are numbered from 1 again, so these hires get numbers that were used before. They
        // must be ready, without the boost or cooldown of whoever held the number earlier.
        Assert.Equal([(1, true), (2, true)], hired.Select(slot => (slot.ManagerId, slot.IsReady)));
        Assert.True(elsewhere.IsBoostActive);
    }

    [Fact]
    public void ASavedLocationComesBackAsItWas()
    {
        Home.Plant(3, level: 25).AddProduction(8);
        Home.Hire(SmallDesign.Grower, room: 2).ActivateBoost();
        Home.Hire(SmallDesign.Packer);
        Home.ProcessingRoom.AddLevels(11);
        Home.Plant(6);
        double profit = Query.LocationProfitPerSecond(Home);
        string text = GameJson.Write(Home);

        State.AllGrowLocationsState["1"] = GameJson.Read<GrowLocationState>(text)!;
        // The cached figures stem from the replaced object. Without this the profit below could
        // match without being worked out from what was read.
        Query.ClearAllCaches();

        Assert.Equal(text, GameJson.Write(Home));
        Assert.Equal(profit, Query.LocationProfitPerSecond(Home));
        Assert.Equal(4, Home.FindOrCreatePlot(6).ProfitPerSecond);
        // Counted after the lookup of plot 6, so it also shows that the plot was found and not
        // created.
        Assert.Equal(2, Home.Plots.Count);
    }

    [Fact]
    public void PlotGroupsOfOtherLocationsAreDroppedFromASave()
    {
        GrowRoomState room = GameJson.Read<GrowRoomState>(
            """{ "LocationId": "1", "mPlotGroups": { "1g2": {}, "2g1": {}, "event9g1": {}, "retired": {} } }""")!;

        room.FindOrCreatePlotGroup("2g2");

        // Groups of location 2 and of the event are dropped, and the request for 2g2 adds none. A
        // key that names no location is kept.
        Assert.Equal(["1g2", "retired"], room.AllPlotGroups.Keys);
    }

    [Fact]
    public void ResortingIsOfferedWhenTheBestStrainStandsOnAWeakPlot()
    {
        State.FindOrCreateStrainState(SmallDesign.Fine).Level = 1;
        Home.Plant(1, SmallDesign.Basic, level: 5);
        Home.Plant(2, SmallDesign.Fine);
        Home.ProcessingRoom.AddLevels(20);
        Home.Dispensary.AddLevels(20);
        Assert.False(Home.GrowRoom.ShouldShowAutoSort());

        Home.ExpansionsAdded = 1;

        // As planted, level 5 of the basic strain makes 10 and level 1 of the fine one 6. Swapped,
        // they make 30 and 2.
        Assert.Equal((10 + 6, 30 + 2), (Home.GrowRoom.ProductionPerSecond, Query.GetOptimizedGrowRoomOutput()));
        Assert.True(Home.GrowRoom.ShouldShowAutoSort());

        Home.Plant(1, SmallDesign.Fine, level: 5);

        // The answer is cached and stays true after the planting has changed, until a refresh is
        // forced.
        Assert.True(Home.GrowRoom.ShouldShowAutoSort());
        Assert.False(Home.GrowRoom.ShouldShowAutoSort(forceRefresh: true));
    }
}
