/*
 * Follows buds and stock on their way from the plants: along a table's belt to its basket, up the
 * top conveyor to the hopper, or on a sweeper's tray to the dispensary. Most amounts are put in by
 * hand and counted at the far end, to show that nothing is lost or counted twice. Where other
 * helpers would disturb the count, workers, cart or shop are switched off first.
 */
namespace Greenstack.Tests;

public sealed class ConveyorTests : GrowRoomTest
{
    [Fact]
    public void OnlyAPlantedTableHasABeltAndItsStripesRunTowardsTheBasket()
    {
        PlantTables(1);
        LookAt(Table(1));

        // Each call plays one frame, so the two lists are exactly one frame apart.
        List<float> before = Stripes();
        List<float> after = Stripes();

        Assert.InRange(before.Count, 16, 17);
        float step = Table(1).Conveyor.Speed * (float)TestGame.Frame;
        // Searches the whole list, since a stripe need not keep its index from one frame to the
        // next.
        Assert.Contains(after, x => Math.Abs(x - (before[8] - step)) < 0.01f);
    }

    [Fact]
    public void AClearedTableLosesWhatRodeOnItsBeltAndWorksOnAtLevelOne()
    {
        PlantTables(60);
        Game.Step();
        Table(1).Belt.BudTrimmedFromPlant(Table(1).Plants[0], 1e9);

        Table(1).ClearPlot();
        Game.Run(20, frame: 0.1);

        Assert.Equal((1, 1, 4), (Table(1).PlotState.Level, Table(1).ActiveWorkers.Count, Table(1).Plants.Count));
        // The bud on the belt was worth 1e9, so a total below 1e6 shows that it never reached the
        // basket, and at least 1 shows that work went on.
        Assert.InRange(Table(1).PlotState.LifetimeProduction, 1, 1e6);
    }

    [Fact]
    public void TheTopConveyorReachesTheRoofAndFollowsTheCartsManager()
    {
        PlantTables(1, 1, 1, 1, 1, 1);
        StartAbility("manager-03", BoosterTypes.ConveyorSpeed, 2);

        // Six tables fill one room and begin a second, which is then the last.
        Assert.Equal([false, true], Room.PlotGroups.Select(room => room.IsLastRoom));
        ConveyorAnimator belt = Room.TopConveyor.ConveyorAnimator;
        Assert.Equal(Room.RoofY - GrowRoomTopConveyor.CapDepth, belt.Owner.ToWorld(belt.Start).Y);
        Assert.Equal(2 * Defaults.TopConveyorSpeed, belt.Speed);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ABudOnTheTopConveyorReachesItsOwnHopperOnce(bool playerLeaves)
    {
        Game.Step();
        TopConveyorBud bud = Room.TopConveyor.AddBud(Strain("rose"), 7, Table(1).LoadHeight);
        Game.Step();

        if (playerLeaves)
            Game.TravelTo("2");
        Game.RunUntil(() => !bud.IsActiveInScene);

        // A bud that was lost when the player left would give 0, and one counted twice would give
        // 14.
        Assert.Equal(7, Home.ProcessingRoom.Balance);
    }

    [Fact]
    public void BudsOnATablesBeltCountWhenTheyReachTheBasket()
    {
        PlantIdleTables(0);
        PlotComponent table = Table(1);

        table.Belt.BudTrimmedFromPlant(table.Plants[3], 40);
        table.Belt.BudTappedFromPlant(table.Plants[0], 0.2);
        Game.Run(0.6);
        Assert.Equal(0, table.PlotState.LifetimeProduction);

        Game.Run(15, frame: 0.1);
        // The sum is 41 and not 40.2, so the fraction from the tap ends up as a whole unit.
        Assert.Equal(41, table.PlotState.LifetimeProduction);
    }

    [Fact]
    public void ASweeperServesOneTableATripAndCarriesNoMoreThanTheCart()
    {
        double load = Home.ProcessingRoom.Production;
        PlantIdleTables(1.5 * load, 0, 3);
        // Stops sales, so that the balance at the end is the sum of what the sweeper brought.
        GameScene.Required.Dispensary.Enabled = false;
        SweeperController sweeper = Room.PlotGroups[0].Owner.AddChildWith(new SweeperController());

        // The first table holds one and a half loads. The sweeper takes a full load there, then
        // the 3 from the third table, passing the empty one, and comes back for the remaining
        // half.
        foreach (double expected in (double[])[load, 3, load / 2])
        {
            Game.RunUntil(() => sweeper.amountOnTray > 0);
            Assert.Equal(expected, sweeper.amountOnTray, precision: 6);
            Game.RunUntil(() => sweeper.amountOnTray == 0);
        }

        Assert.Equal((1.5 * load) + 3, Home.Dispensary.Balance, precision: 6);
    }

    [Fact]
    public void SweepersBeyondTheExpectedLeaveWhenTheirAbilityEnds()
    {
        PlantTables(1);
        ManagerLocationState manager = StartAbility("manager-02", BoosterTypes.AddSweeper, 1);
        ProductionCheats.AddSweeper();
        ProductionCheats.AddSweeper();
        Game.Run(1);

        manager.StartCooldown();
        // One second longer than leaving takes, so that sweepers on their way out are gone before
        // the count.
        Game.Run(SweeperController.LeaveSeconds + 1, frame: 0.1);

        Assert.Single(Room.Owner.FindAllBelow<SweeperController>());
    }

    /// <summary>Tables with this stock, and neither workers nor cart.</summary>
    private void PlantIdleTables(params double[] stocks)
    {
        PlantTables([.. stocks.Select(_ => 1)]);
        Cart.Enabled = false;
        foreach ((int i, double stock) in stocks.Index())
        {
            Table(i + 1).RemoveWorkers();
            Table(i + 1).PlotState.ProductionAmount = stock;
        }
    }

    private List<float> Stripes()
    {
        var picture = new DrawList { SpriteLog = [] };
        Game.World.Step(TestGame.Frame, picture);
        return picture.SpriteLog.FindAll(drawn => drawn.Sprite.Name == "growroom/table-belt-stripe")
            .ConvertAll(drawn => drawn.Place.Center.X);
    }
}
