/*
 * Covers a single table from its purchase to replanting, with its workers, its stock and the
 * effects of the room's manager. Tests act on the table as a player would, by taps or through the
 * same calls, and read the result from the component or from the saved state. Tables are looked up
 * by number again after a restart or arrival, because the scene then holds new ones.
 */
namespace Greenstack.Tests;

public sealed class PlotComponentTests : GrowRoomTest
{
    private const string CommonGrower = "manager-02";
    private const string LegendaryGrower = "manager-16";

    [Fact]
    public void ATableIsBoughtOnceAndOnlyWithEnoughCash()
    {
        List<int> assigned = [];
        GameEvents.OnPlotAssigned.Add(assigned.Add);
        Assert.Equal((true, false), (Table(1).isNextPlot, Table(2).isNextPlot));
        Assert.True(Table(1).AssignStrain(Strain("emerald")));
        Assert.True(Table(2).isNextPlot);

        double price = Table(2).PlotSetting!.UnlockCost;
        Home.CountryState.AddCash(price - 1);
        Assert.False(Table(2).AssignStrain(Strain("amber")));
        // The cash is now (price - 1) + (price + 1), twice the price. One price is left after the
        // purchase, so the third attempt fails because the table is taken and not for want of
        // cash.
        Home.CountryState.AddCash(price + 1);
        Assert.True(Table(2).AssignStrain(Strain("amber")));
        Assert.False(Table(2).AssignStrain(Strain("rose")));

        Assert.Equal([1, 2], assigned);
        Assert.Equal(price, Home.CountryState.Cash);
        Assert.Equal(["amber", "amber", "amber", "amber"], Table(2).Plants.Select(plant => plant.StrainSetting.Key));
        Assert.Single(Table(2).ActiveWorkers);
    }

    [Fact]
    public void ATapOnTheDustSheetOffersTheTableButADragDoesNot()
    {
        PlantTables(1);
        Home.CountryState.AddCash(Table(2).PlotSetting!.UnlockCost);
        Vector2 sheet = LookAt(Table(2));
        Game.World.Drag(sheet, sheet + new Vector2(40, 0));
        // Neither the drag nor a tap on a table that is already planted may open the popup.
        Game.World.TapAt(LookAt(Table(1)));
        Assert.False(PopupController.Required.IsPopupVisible);

        Game.World.TapAt(LookAt(Table(2)));

        Assert.True(PopupController.Required.IsVisible(nameof(PopupPickStrainForPlot)));
        Assert.Same(Table(2), Room.SelectedPlot);
    }

    [Fact]
    public void TheBannerShowsWhileTheNextTableIsAffordableAndLeadsToIt()
    {
        PlantTables(1);
        // Without workers there is nothing to sell, so the cash stays at the amount each check
        // sets.
        Table(1).RemoveWorkers();
        BuyTableAlert alert = Room.BuyTableAlert;
        double price = Table(2).PlotSetting!.UnlockCost;
        bool StandsWith(double cash, bool isAllowed)
        {
            (Home.CountryState.Cash, alert.ShouldShowAlert) = (cash, isAllowed);
            // The banner is given two seconds to come or go before it is looked for.
            Game.Run(2);
            return alert.alertInstance.OrNull() is not null;
        }

        Assert.False(StandsWith(price, isAllowed: false));
        Assert.True(StandsWith(price, isAllowed: true));
        Assert.False(StandsWith(price - 1, isAllowed: true));
        Assert.True(StandsWith(price, isAllowed: true));

        alert.alertInstance!.UIE_ButtonPressed();
        Assert.Same(Table(2), Room.SelectedPlot);
    }

    [Fact]
    public void ReplantingKeepsTheStockAndTheBudsInTheAir()
    {
        PlantTables(1, 1);
        Cart.Enabled = false;
        PlotComponent table = Table(1);
        table.PlotState.ProductionAmount = 7;
        table.RunBudAnimation(table.Plants[0], 5, tapped: false);
        // The 5 in the air are not part of the stock until they land, which makes 7 + 5 = 12
        // further down.
        Assert.Equal(7, table.Stock);

        Assert.True(table.ReplantStrain(Strain("rose")));
        // The basket is emptied for show only; the stock is kept, and the fill is back a second
        // later.
        Assert.Equal(0, table.TableFillBasket.Fill);
        Game.Run(1);

        Assert.Equal(12, table.Stock);
        Assert.Equal(12 / (10 * table.Stats.Profit), table.TableFillBasket.Fill, precision: 5);
        Assert.Equal(1, Home.CountryState.TotalReplantCount);
        // Four plants and one worker, counted below the table itself, show that the old ones were
        // replaced and not joined by new ones.
        Assert.Equal(4, table.Owner.FindAllBelow<PlantComponent>().Count);
        Assert.Single(table.Owner.FindAllBelow<WorkerController>());

        Assert.False(Table(3).ReplantStrain(Strain("rose")));
        Assert.Equal(["Attempt to replant when strain not assigned"], Game.Complaints);
    }

    [Fact]
    public void ABudInTheAirIsInTheSave()
    {
        PlantTables(1);
        Table(1).RunBudAnimation(Table(1).Plants[0], 5, tapped: false);

        // Restarts without playing a frame, so the bud has not landed and must be credited by the
        // save.
        Game.Restart().FinishBoot();

        Assert.Equal(5, Table(1).Stock);
    }

    [Fact]
    public void ANewLevelOfAWorkingManagerBringsItsWorkerAtOnce()
    {
        PlantTables(1);
        ManagerState grower = StartAbility(CommonGrower, BoosterTypes.AddWorker, 1).ManagerState;
        // Has to be set before the level is bought. The table's own worker and two from the new
        // level make three.
        grower.NextUpgradeLevelSettings!.Boost = SmallDesign.Boost(BoosterTypes.AddWorker, 2);
        grower.AwardCards(1000, "test");
        Game.State.Tokins = 100_000;

        Assert.True(grower.LevelUp());

        Assert.Equal(3, Table(1).ActiveWorkers.Count);
    }

    [Fact]
    public void AnAbilityBringsWorkersWhoLeaveAtItsEndAndComeAgainAtOnceWithTheNext()
    {
        PlantTables(25, 1, 1, 1, 1, 1);
        WorkerController veteran = Table(1).ActiveWorkers[0];
        ManagerLocationState manager = StartAbility(CommonGrower, BoosterTypes.AddWorker, 1);
        // Level 25 gives the first table a second worker of its own, and the ability adds one. The
        // sixth table is in the next room and gets none.
        Assert.Equal((3, 2, 1), (Table(1).ActiveWorkers.Count, Table(5).ActiveWorkers.Count, Table(6).ActiveWorkers.Count));

        manager.StartCooldown();
        // The worker who has been there longest goes, and stops counting at once although still in
        // the scene.
        Assert.True(veteran.IsLeaving);
        Assert.Equal(2, Table(1).ActiveWorkers.Count);

        manager.ActivateBoost();
        Assert.Equal(3, Table(1).ActiveWorkers.Count);
        Game.Run(WorkerController.LeaveSeconds + 0.1);
        // The next ability brought a new worker and did not call this one back, who still leaves
        // when the time is up.
        Assert.Null(veteran.OrNull());
    }

    [Theory]
    [InlineData(CommonGrower, BoosterTypes.Profit, BoosterTypes.Profit, false)]
    [InlineData(CommonGrower, BoosterTypes.UpgradeCost, BoosterTypes.None, false)]
    [InlineData(LegendaryGrower, BoosterTypes.Duration, BoosterTypes.Duration, true)]
    public void AnAbilityShowsOnTheTablesOfItsRoomAlsoAfterArriving(
        string managerKey, BoosterTypes boost, BoosterTypes shown, bool dances)
    {
        // Looks the table up on each call, so it also works after the arrival, when the old
        // components are gone.
        static (BoosterTypes, bool) LookOf(int index) => (Table(index).TableFxCntrl.Shown, Table(index).Plants[3].IsDancing);
        PlantTables(1, 1, 1, 1, 1, 1);

        ManagerLocationState manager = StartAbility(managerKey, boost, 0.5f);
        Assert.Equal((shown, dances), LookOf(5));
        // Tables 5 and 6 stand on either side of the border between two rooms, so an effect that
        // spread too far would show here.
        Assert.Equal((BoosterTypes.None, false), LookOf(6));

        // The new scene did not see the ability start, so the look has to come from the manager's
        // saved state.
        Arrive();
        Assert.Equal((shown, dances), LookOf(5));
        manager.StartCooldown();
        Assert.Equal((BoosterTypes.None, false), LookOf(5));
    }
}
