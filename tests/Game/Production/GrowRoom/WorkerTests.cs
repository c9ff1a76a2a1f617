/*
 * Tests the workers at the tables: how much they produce, how they spread over the plants, and
 * what taps do to a bud in progress. Production is measured by playing the game in steps and
 * reading LifetimeProduction or the OnBudProduced events. Tests about taps first call StartOfTrim,
 * since a tap is only of interest while a worker is trimming. Where chance would spoil a
 * comparison, Dice is seeded just before the part that counts.
 */
using WorkerState = Greenstack.Game.WorkerController.WorkerState;

namespace Greenstack.Tests;

public sealed class WorkerTests : GrowRoomTest
{
    private const string Grower = "manager-02";

    [Theory]
    [InlineData(24, 1)]
    [InlineData(99, 2)]
    [InlineData(200, 3)]
    [InlineData(200, 4)]
    [InlineData(200, 6)]
    public void ACrewOfAnySizeProducesWhatTheFormulaSays(int level, int crew)
    {
        PlantTables(level);
        // ExtraWorkers leaves out the first worker, so a crew of 3 is set as 2.
        Home.Plots[0].ExtraWorkers = crew - 1;
        Table(1).ReplantStrain(Strain("rose"));

        Game.Run(600, frame: 0.1);

        // The total over 600 seconds, divided by the time and the expected rate, is 1 for a
        // perfect match; a tenth either way is allowed for chance and unfinished buds.
        Assert.InRange(Home.Plots[0].LifetimeProduction / 600 / Table(1).Stats.ProfitPerSecond, 0.9, 1.1);
    }

    [Fact]
    public void LongFramesDoNotSlowTheWork()
    {
        // Both runs use the same plot, so each arrives anew, seeds the dice alike and counts only
        // what was added since its own start.
        double ProducedIn(double frame)
        {
            Arrive();
            Dice.Seed(7);
            double before = Home.Plots[0].LifetimeProduction;
            Game.Run(300, frame);
            return Home.Plots[0].LifetimeProduction - before;
        }

        PlantTables(1);

        Assert.InRange(ProducedIn(0.3) / ProducedIn(TestGame.Frame), 0.97, 1.03);
    }

    [Fact]
    public void WorkersShareNoPlantWhileOneIsFree()
    {
        PlantTables(100);
        // With a single worker the check for distinct plants below would pass without testing
        // anything.
        Assert.Equal(3, Table(1).ActiveWorkers.Count);

        for (int i = 0; i < 300; i++)
        {
            Game.Step(0.1);
            Assert.Distinct(Table(1).ActiveWorkers.Select(worker => worker.plantBeingTrimmed));
        }
    }

    [Fact]
    public void TapsPayABudSoonerButNeverMoreThanItIsWorth()
    {
        PlantTables(9);
        WorkerController worker = StartOfTrim();
        double worth = Table(1).Stats.Profit;
        double part = Defaults.TapWorkerTimeChunk / Table(1).Stats.Duration;
        // One tap pays for a fixed piece of the trimming time: its share of the duration times the
        // bud's worth and the location's factor, rounded up to whole coins.
        double chunk = Math.Ceiling(part * worth * Home.LocationSetting!.GrowRoomTapMulitplier);
        List<(bool Tapped, double Value)> buds = [];
        Table(1).OnBudProduced += (tapped, value) => buds.Add((tapped, value));

        // By chance the worker might stay at the plant, and would then be trimming again at once.
        Dice.Seed(1);
        // Thirty taps are more than the bud has chunks, so the last ones find nothing left and pay
        // 0, while the sum stays at exactly one bud.
        for (int i = 0; i < 30; i++)
            worker.Tapped();
        Game.Step();

        Assert.NotEqual(WorkerState.Trimming, worker.GetState());
        Assert.Equal((true, chunk), buds[0]);
        Assert.Equal((true, 0), buds[^1]);
        Assert.Equal(worth, buds.Sum(bud => bud.Value));
    }

    [Fact]
    public void AWorkerSentAwayDeliversTheRestOfTheBudAndTakesNoMoreTaps()
    {
        PlantTables(9);
        WorkerController worker = StartOfTrim();
        worker.Tapped();

        worker.PlayLeaveAnimation();
        worker.Tapped();

        // No frame is played after the first tap, so the total is that tap's part plus the rest
        // paid on leaving. A second tap that still paid would push it above one bud.
        Assert.Equal(Table(1).Stats.Profit, Home.Plots[0].LifetimeProduction);
    }

    [Theory]
    [InlineData(BoosterTypes.UpgradeCost, new[] { 2 })]
    [InlineData(BoosterTypes.SuperTap, new[] { 1, 2, 3, 4, 5 })]
    public void ATapReachesOneTableOrWithTheAbilityItsRoomAndAHastySecondIsIgnored(BoosterTypes ability, int[] reached)
    {
        // Six tables fill the first room and start the second, so table 6 shows that the ability
        // stops at the room's edge. UpgradeCost is the case without any effect on taps.
        PlantTables(1, 1, 1, 1, 1, 1);
        StartAbility(Grower, ability, 0.5f);
        Vector2 middle = LookAt(Table(2));
        StartOfTrim();
        List<int> paid = [];
        List<PlotComponent> counted = [];
        Room.GetPlots().ForEach(plot => plot.OnBudProduced += (_, _) => paid.Add(plot.Index));
        GameEvents.OnTapBudCreated.Add(counted.Add);

        Game.World.TapAt(middle);
        // No frame passes between the two taps, so the second comes too soon and must add nothing
        // to either list.
        Game.World.TapAt(middle);

        Assert.Equal(reached, paid);
        // Neighbours reached through the ability pay out too, but only the table under the finger
        // counts as tapped.
        Assert.Equal([Table(2)], counted);
        Assert.Single(Game.Sound.Played, "Swipe-Plant-Collect");
    }

    /// <summary>Plays until all workers are at their first trim, and returns the lowest one.</summary>
    private WorkerController StartOfTrim()
    {
        List<WorkerController> workers = Room.Owner.FindAllBelow<WorkerController>();
        Game.RunUntil(() => workers.TrueForAll(worker => worker.GetState() == WorkerState.Trimming));
        Game.Step();
        return workers[0];
    }
}
