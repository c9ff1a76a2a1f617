/*
 * Checks how the processing room turns stock into bottles, by itself, by a tap, from the cart and
 * through a restocking ability. The constructor scales production to loads of 10, on which the
 * expected figures rest. Record is the saved state, whose Balance is the stock, while Machine is
 * the controller in the scene that works on it.
 */
namespace Greenstack.Tests;

public sealed class ProcessingRoomTests : GrowRoomTest
{
    private const string Packer = "manager-03";

    public ProcessingRoomTests()
    {
        Record.ProductionMultiplier = 10 / Record.Production;
        Game.Step();
    }

    private static ProcessingRoomController Machine => GameScene.Required.ProcessingRoom;

    private ProcessingRoomState Record => Home.ProcessingRoom;

    /// <summary>
    /// Two loads of 10 leave the stock in two and a half durations, so 30 becomes 10. A stock of
    /// 0.5 stays where it is, and at tutorial step 9 nothing is bottled at all.
    /// </summary>
    [Theory]
    [InlineData(20, 30, 10)]
    [InlineData(20, 0.5, 0.5)]
    [InlineData(9, 30, 30)]
    public void ItBottlesOneLoadAtATimeAndEarnsNothingByIt(int tutorialStep, double stock, double left)
    {
        Game.State.TutorialStepNumber = tutorialStep;
        Record.Balance = stock;

        Game.Run(Record.Duration * 2.5);

        Assert.Equal((left, 0, 0), (Math.Round(Record.Balance, 6), Home.Dispensary.Balance, Home.CountryState.Cash));
    }

    /// <summary>
    /// With a multiplier of 5, a stock of 3 gives 15 bottled and a full load gives 50 out of 80.
    /// The stock of 0.5 is neither multiplied nor used up, but the tap still sounds.
    /// </summary>
    [Theory]
    [InlineData(3, 15, 0, false)]
    [InlineData(80, 50, 30, true)]
    [InlineData(0.5, 0.5, 0.5, true)]
    public void ATapBottlesAtOnceAndSoundsWhileStockIsLeft(double stock, double bottle, double left, bool sounds)
    {
        Home.LocationSetting!.ProcessingTapMultiplier = 5;
        Record.Balance = stock;

        Game.World.TapAt(GameScene.Required.Camera.WorldToScreen(Machine.Owner.ToWorld(new Vector2(140, 100))));

        Assert.Equal((bottle, left), (Math.Round(Machine.AmountToBottle, 6), Math.Round(Record.Balance, 6)));
        Assert.Equal(sounds, Game.Sound.Played.Contains("Tap-Bottle-Machine"));
    }

    [Fact]
    public void TheCartsLoadsAreBottledWholeAndNothingPilesUp()
    {
        PlantTables(9, 9, 9, 9, 9);

        for (int second = 0; second < 120; second++)
        {
            // Waiting for stock catches each delivery before it is bottled. A balance above one
            // load would mean that an earlier one was still lying there.
            Game.RunUntil(() => Record.Balance > 0, frame: 0.1);
            Assert.InRange(Record.Balance, 1, Record.Production);
            Assert.InRange(Machine.BinController.Fill, 0.1, 0.6);
            Game.Run(1, frame: 0.1);
        }

        Record.Balance = 30;
        Assert.True(Machine.StartBottler(isFromTap: false));
        Assert.Equal(10, Machine.AmountToBottle, precision: 6);
    }

    /// <summary>
    /// An ability of 20 is worth 20 loads of 10, so 200 are added at the start, on arrival and at
    /// the cooldown.
    /// </summary>
    [Fact]
    public void ARestockingAbilityAddsStockAtItsStartOnArrivalAndAtItsEnd()
    {
        ManagerLocationState manager = StartAbility(Packer, BoosterTypes.Restock, 20);
        Assert.Equal(200, Record.Balance, precision: 6);

        Arrive();
        Game.Step();
        Assert.Equal(400, Record.Balance, precision: 6);

        manager.StartCooldown();
        Assert.Equal(600, Record.Balance, precision: 6);
    }
}
