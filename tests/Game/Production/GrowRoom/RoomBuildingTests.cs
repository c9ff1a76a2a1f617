/*
 * Checks the grow room that is built in the scene against the state it is built from. The tests
 * change Home or the strain levels first and only then arrive, buy or travel, because the scene is
 * built from that state. They then read the result from Room and Table, from the names of the
 * sprites drawn, or from the memory allocated while frames run.
 */
namespace Greenstack.Tests;

public sealed class RoomBuildingTests : GrowRoomTest
{
    [Fact]
    public void ASaveWithTooManyRoomsBuildsOnlyThoseThatExist()
    {
        Home.ExpansionsAdded = 99;
        Arrive();

        // A count of 99 expansions asks for far more rooms than the design has, so building ends
        // at table 40 and a search for table 41 gives null.
        Assert.Equal(Enumerable.Range(1, 40), Room.GetPlots().Select(plot => plot.Index));
        // The second group starts at table 6, so the first room holds tables 1 to 5.
        Assert.Equal(6, Room.PlotGroups[1].StartPlotIndex);
        Assert.Equal(ShopLayout.RoofY(Home), Room.ExpandRoot.Y);
        Assert.Null(Room.FindPlot(41));
    }

    [Fact]
    public void ABoughtRoomRaisesTheRoofAndIsAnnouncedOnce()
    {
        int announcements = 0;
        GameEvents.OnGrowRoomExpanded.Add(() => announcements++);
        float oldRoof = Room.RoofY;
        // The old roof height and the setting of the room to buy are both taken before the count
        // goes up.
        PlotGroupSetting next = Home.NextPlotGroupSetting!;
        Home.ExpansionsAdded++;

        Room.AddPlotGroupFromPurchase(next);
        // The purchase leaves the roof where it was; it reaches its new height during the two
        // seconds played next.
        Assert.Equal(oldRoof, Room.ExpandRoot.Y);
        Game.Run(2);

        Assert.Equal(1, announcements);
        Assert.Equal(ShopLayout.RoofY(Home), Room.ExpandRoot.Y);
        // Table 6 is the first of the new room, which stands where the roof used to be.
        Assert.Equal(oldRoof, Table(6).Owner.WorldPosition.Y);
    }

    [Fact]
    public void TravelBuildsTheOtherLocationInItsOwnSkinAndLosesNoBudInTheAir()
    {
        PlantTables(1);
        Game.State.Unlocked("2").Plant(1, "amber");
        Game.RunUntil(() => Home.Plots[0].LifetimeProduction > 0);
        double harvest = Table(1).Stats.Profit;
        // Production is already counted but the stock is still 0, so the bud is in the air when
        // the trip begins.
        Assert.Equal(0, Table(1).Stock);

        // The order matters: the old location is told first, the new skin must be loaded before
        // the id changes, and only then is the change announced.
        GameEvents.Trigger_BeforeLocationChange();
        bool isLoaded = false;
        LocationSkinManager.Instance.LoadForNextLocation("2", result => isLoaded = result);
        Game.RunUntil(() => isLoaded);
        Game.State.CurrentLocationId = "2";
        GameEvents.Trigger_LocationChanged();
        LookAt(Table(1));

        List<string> drawn = DrawnSprites();
        Assert.Equal(harvest, Home.Plots[0].ProductionAmount);
        Assert.Contains("growroom/wall-2", drawn);
        Assert.Contains("plants/plant-amber", drawn);
        Assert.Contains("people/worker4-winter-head", drawn);
        // The list is searched for whole names, so "growroom/wall-2" doesn't count as
        // "growroom/wall".
        Assert.DoesNotContain("growroom/wall", drawn);
        Assert.Empty(Game.Complaints);
    }

    [Fact]
    public void EveryStrainHasItsPictures()
    {
        foreach (StrainSetting strain in GameSettingsManager.Instance.Settings.Strains)
            _ = new StrainArt(strain);

        Assert.Empty(SpriteCatalog.Current.MissingNames);
    }

    [Fact]
    public void FortyBusyTablesLeaveNoGarbageWhileBudsFlyAndFiguresChange()
    {
        PlantTables([.. Enumerable.Repeat(100, 40)]);
        Home.Plots.ForEach(plot => plot.ExtraWorkers = 3);
        Home.ProcessingRoom.ProductionMultiplier = 1e12;
        Arrive();
        LookAt(Table(3));

        // Only the grow room is being tested: sales rewrite the cash label, and saves write the record.
        var picture = new DrawList();
        SceneObject[] others = [.. GameScene.Required.Owner.Children.Where(child => child != Room.Owner)];
        Array.ForEach(others, other => other.Active = false);
        GameStateSaveManager.Instance.Enabled = false;
        void Play(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                if (i % 10 == 0)
                    Table(3).TapWorkers();
                Game.World.Step(TestGame.Frame, picture);
            }
        }

        // A minute or so of warm-up lets lists and caches reach their full size, so that the 600
        // measured frames show only lasting garbage.
        Play(3600);
        double producedBefore = Home.Plots[2].LifetimeProduction;
        Assert.Equal(0, Garbage.Of(() => Play(600)));
        // One table in view and one out of view prove that both cases were part of the
        // measurement.
        Assert.True(Table(3).WasSeen && !Table(30).WasSeen);
        Assert.True(Home.Plots[2].LifetimeProduction > producedBefore);
    }
}
