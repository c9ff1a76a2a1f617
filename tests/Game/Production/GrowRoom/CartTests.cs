/*
 * Follows the cart that collects stock from the tables and unloads it for the dispensary. Tests
 * lay out tables with fixed stock through Stock, which also sets the capacity, and then play until
 * NextDelivery reports what arrived. Workers are removed, so the amounts on the tables change only
 * through the cart and what a test adds itself.
 */
using CartState = Greenstack.Game.CartController.CartState;

namespace Greenstack.Tests;

public sealed class CartTests : GrowRoomTest
{
    private const string Packer = "manager-03";

    /// <summary>
    /// With room for 10, the second case takes 6 from the first table and 4 of the 7 on the next,
    /// and never gets to the third. The last case shows that less than one unit is left lying.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0.0, 5, 0 }, 5, new[] { 0.0, 0, 0 })]
    [InlineData(new[] { 6.0, 7, 3 }, 10, new[] { 0.0, 3, 3 })]
    [InlineData(new[] { 0.5, 1 }, 1, new[] { 0.5, 0 })]
    public void ItTakesFromTheLowestUpUntilItIsFull(double[] stock, double delivered, double[] left)
    {
        Stock(capacity: 10, stock);

        Assert.Equal(delivered, NextDelivery(), precision: 6);
        Assert.Equal(left, Home.AssignedPlots.Select(plot => Math.Round(plot.ProductionAmount, 6)));
    }

    [Fact]
    public void ItStopsAtATableThatWasStockedAfterItSetOff()
    {
        Stock(capacity: 10, 0, 0, 50);
        Game.RunUntil(() => Cart.GetState() == CartState.Moving);
        Home.Plots[0].ProductionAmount = 2;

        NextDelivery();

        Assert.Equal(0, Home.Plots[0].ProductionAmount);
        // Two units from the first table leave room for eight, and 50 - 8 = 42.
        Assert.Equal(42, Home.Plots[2].ProductionAmount, precision: 6);
    }

    [Fact]
    public void ItLeavesABudInTheAirForTheNextTrip()
    {
        Stock(capacity: 1e30, 1e20);
        Game.RunUntil(() => Cart.GetState() == CartState.Loading);
        Table(1).RunBudAnimation(Table(1).Plants[0], 3e19, tapped: false);

        // Compared as a ratio, because decimal places mean nothing for numbers as large as 1e20.
        Assert.Equal(1, NextDelivery() / 1e20, precision: 12);
        Assert.Equal(3e19, NextDelivery());
    }

    [Theory]
    [InlineData(1, 1 / 60.0)]
    [InlineData(7, 1 / 60.0)]
    [InlineData(40, 0.3)]
    public void ATripLastsAsLongAsTheFormulaSaysWithFramesOfAnyLength(int tables, double frame)
    {
        Stock(capacity: 1e9, [.. Enumerable.Repeat(5.0, tables)]);
        double start = FrameTime.Now;

        NextDelivery(frame);

        double reckoned = Home.ProcessingRoom.GetCartTravelTime();
        // The unloading is noticed only when a frame has been played, so a trip may seem up to one
        // frame longer than reckoned.
        Assert.Equal(reckoned, FrameTime.Now - start, tolerance: (reckoned * 0.01) + frame);
    }

    [Fact]
    public void TheFirstLoadWaitsForTheTutorial()
    {
        Game.State.TutorialStepNumber = 3;
        Stock(capacity: 10, 5);
        Game.Run(10, frame: 0.1);
        Assert.Equal((CartState.Loading, 0), (Cart.GetState(), Cart.LoadedCount));

        Game.State.TutorialStepNumber = 4;

        Assert.Equal(5, NextDelivery());
    }

    [Fact]
    public void ALoadThatExceedsTheCapacityOnceAnAbilityEndsIsStillDelivered()
    {
        Stock(capacity: 10, 25, 25);
        ManagerLocationState manager = StartAbility(Packer, BoosterTypes.Production, 3);
        Game.RunUntil(() => Cart.LoadedCount > 0);

        // The ability had raised the capacity from 10 to 30. The 25 already loaded are now above
        // the limit; they stay on the cart, but the second table is not touched.
        manager.StartCooldown();

        Assert.Equal(25, NextDelivery());
        Assert.Equal(25, Home.Plots[1].ProductionAmount);
    }

    /// <summary>
    /// With a base of 280, doubling gives 560. A factor of 100 would give 28000 and is held at
    /// 2400, and 0.01 would give 2.8 and is raised to 100.
    /// </summary>
    [Theory]
    [InlineData(2, 560)]
    [InlineData(100, 2400)]
    [InlineData(0.01, 100)]
    public void AnAbilityChangesItsSpeedWithinTheLimits(float factor, float speed)
    {
        (Defaults.CartSpeedBase, Defaults.CartMinSpeed, Defaults.CartMaxSpeed) = (280, 100, 2400);
        // Only the fifth table has stock, so the cart is still on its way during the step that is
        // measured.
        Stock(capacity: 10, 0, 0, 0, 0, 5);
        Game.RunUntil(() => Cart.GetState() == CartState.Moving);
        StartAbility(Packer, BoosterTypes.ConveyorSpeed, factor);
        float before = Cart.Owner.Y;

        Game.Step(0.1);

        Assert.Equal(speed * 0.1, Cart.Owner.Y - before, tolerance: 0.01);
    }

    /// <summary>Tables with this much stock, and nobody who adds to it.</summary>
    private void Stock(double capacity, params double[] amounts)
    {
        PlantTables([.. amounts.Select(_ => 1)]);
        // Relies on a multiplier of 1 beforehand: a production of 4 then needs 2.5 to reach a
        // capacity of 10.
        Home.ProcessingRoom.ProductionMultiplier = capacity / Home.ProcessingRoom.Production;
        for (int i = 0; i < amounts.Length; i++)
        {
            Table(i + 1).RemoveWorkers();
            Home.Plots[i].ProductionAmount = amounts[i];
        }
    }

    /// <summary>Plays until the cart has unloaded, and returns how much that added to the dispensary's stock.</summary>
    private double NextDelivery(double frame = TestGame.Frame)
    {
        double? delivered = null;
        // Reads the balance at the moment of unloading, before a customer can buy from it. As the
        // balance was set to zero, it equals the load.
        void Note(double load, StrainSetting strain) => delivered = Home.Dispensary.Balance;
        CartController.OnUnloaded.Add(Note);
        Home.Dispensary.Balance = 0;
        Game.RunUntil(() => delivered is not null, atMostSeconds: 120, frame);
        CartController.OnUnloaded.Remove(Note);
        return delivered!.Value;
    }
}
