/*
 * Drives the upgrade button of the first table by simulated touches and checks the level, cash,
 * elixir and messages that result. A test plants tables at given levels, sets the balance and
 * scrolls the button into view, because touches go to positions on the screen. Plain taps go
 * through Press, while the hold and the drag time the finger's press and release themselves. The
 * last test measures allocations instead of purchases.
 */
namespace Greenstack.Tests;

public sealed class PlotUpgradeButtonTests : SpendingTest
{
    private static Button Button => Table(1).PUB.Button;

    /// <summary>
    /// Looked up on each use, because a test may restart the game and must then read the level from
    /// the loaded state.
    /// </summary>
    private PlotState Plot => Home.FindOrCreatePlot(1);

    private int TokinsPerMilestone => Home.LocationSetting!.TokinsPerMilestone;

    /// <summary>
    /// Tables start at level 3 and Max stops at the milestone of level 10, so cash for 12 levels
    /// buys 10 - 3 = 7. Cash for 3 buys those 3, and cash for none only brings up the message.
    /// </summary>
    [Theory]
    [InlineData(LevelUpgradeOptions.x1, 12, 1)]
    [InlineData(LevelUpgradeOptions.Max, 3, 3)]
    [InlineData(LevelUpgradeOptions.Max, 12, 7)]
    [InlineData(LevelUpgradeOptions.Max, 0, 0)]
    public void ATapBuysWhatTheOptionAllowsAndPaysForThat(LevelUpgradeOptions option, int affordable, int bought)
    {
        PlantTables(3);
        Reach(Button);
        if (option == LevelUpgradeOptions.Max)
            Tap("label-max");
        // Both prices must be read before the press, since they count from the current level. The
        // extra 1 keeps rounding from putting the last level out of reach.
        double before = Cash = Math.Ceiling(Plot.GetUpgradePriceForNextLevels(affordable)) + 1;
        double price = Math.Floor(Plot.GetUpgradePriceForNextLevels(bought));

        Press(Button);

        Assert.Equal((3 + bought, before - price, bought), (Plot.Level, Cash, Home.CountryState.TotalTablesUpgraded));
        Assert.Equal(bought == 0, Message?.StartsWith("Not enough cash", StringComparison.Ordinal) ?? false);
    }

    [Fact]
    public void HoldingBuysFasterAndFasterAndLiftingAddsNothing()
    {
        PlantTables(1);
        Cash = 1e30;
        Vector2 point = Reach(Button);
        int LevelsIn(double seconds)
        {
            int before = Plot.Level;
            Game.Run(seconds);
            return Plot.Level - before;
        }

        InputState.Current.Press(0, point);
        Assert.Equal(0, LevelsIn(0.3));
        Assert.True(Button.IsPressed);
        (int early, int late) = (LevelsIn(0.6), LevelsIn(0.6));
        // Both spans last 0.6 seconds and follow each other, so at least twice the levels means a
        // faster rate: 5 and then 9 would fail.
        Assert.InRange(early, 4, 8);
        Assert.True(late >= 2 * early, $"{early}, then {late}");

        InputState.Current.Release(0, point);
        Assert.Equal(0, LevelsIn(1));
        Press(Button);
        // Level 1 at the start, the levels of the hold, and one for the final tap. Lifting the
        // finger after a hold must not count as a tap.
        Assert.Equal(1 + early + late + 1, Plot.Level);
    }

    [Fact]
    public void ADragThatStartsOnTheButtonScrollsAndBuysNothing()
    {
        PlantTables(1);
        Cash = 1e6;
        Vector2 point = Reach(Button);
        float height = View.Owner.Y;

        Game.World.Drag(point, point + new Vector2(0, 60), frames: 60, release: false);
        Assert.False(Button.IsPressed);
        // The finger rests here for longer than a hold needs to start buying, so a hold that the
        // drag didn't cancel would show up as a purchase.
        Game.Run(1);
        InputState.Current.Release(0, point + new Vector2(0, 60));
        Game.Run(0.1);

        Assert.Equal((1, 1e6), (Plot.Level, Cash));
        Assert.True(View.Owner.Y < height - 40);
    }

    [Fact]
    public void AFinishedTableTakesNoMoneyAndSaysWhy()
    {
        PlantTables(Plot.MilestoneSettings[^1].Level);
        Cash = 1e200;

        Press(Button);

        Assert.Equal(1e200, Cash);
        Assert.Contains("max level", Message);
        Assert.Contains("MAXED", Button.Texts());
    }

    [Theory]
    [InlineData("waiting")]
    [InlineData("travel")]
    [InlineData("replanting")]
    [InlineData("quitting")]
    [InlineData("a crash")]
    public void AMilestonePaysItsElixirOnceWhateverFollows(string sequel)
    {
        PlantTables(9);
        Cash = 1e6;
        int before = Game.State.Tokins;
        Press(Button);

        if (sequel == "travel")
            Game.TravelTo("2");
        ReplantingModeManager.Instance.IsReplanting = sequel == "replanting";
        // A killed game writes nothing on its way out, so the crash is given a save that already
        // contains the purchase.
        if (sequel == "a crash")
            GameStateSaveManager.Instance.SaveLocal(Game.State);
        if (sequel is "quitting" or "a crash")
            Game.Restart(killed: sequel == "a crash").FinishBoot();
        Game.Run(3, frame: 0.1);

        // With a setting of zero the next check would pass although nothing was paid.
        Assert.True(TokinsPerMilestone > 0);
        Assert.Equal((10, before + TokinsPerMilestone), (Plot.Level, Game.State.Tokins));
        Assert.Equal(1, Home.CountryState.TotalTableMilestonesPurchased);
    }

    [Fact]
    public void AMilestoneBringsItsWorkerAndItsElixirIsCountedOnArrival()
    {
        PlantTables(24);
        Cash = 1e9;
        int before = Game.State.Tokins;

        Press(Button);
        Game.Step();

        Assert.Equal(2, Table(1).Owner.FindAllBelow<WorkerController>().Count);
        Assert.Contains("Emerald on table 1\nWorkers +1", ToastManager.Required.Owner.Texts());
        // The display still shows the old total one frame after the purchase, and the new one only
        // after two seconds.
        Assert.Contains($"{before}", HUDController.Required.BudsHUD.Texts());
        Game.Run(2, frame: 0.1);
        Assert.Contains($"{before + TokinsPerMilestone}", HUDController.Required.BudsHUD.Texts());
    }

    [Theory]
    [InlineData(LevelUpgradeOptions.x1)]
    [InlineData(LevelUpgradeOptions.Max)]
    public void ButtonsLeaveNoGarbageWhileOnlyTheCashChanges(LevelUpgradeOptions option)
    {
        PlantTables(5, 30, 60);
        Game.State.Options.GrowRoomUpgradeOption = option;
        Cash = 1e40;
        Reach(Table(3).PUB.Button);
        List<WorldCanvas> canvases = GameScene.Required.GrowRoom.Owner.FindAllBelow<WorldCanvas>();
        void Earn()
        {
            Home.CountryState.Cash *= 1.01;
            GameStateQuery.Instance.ClearPPSCache();
            canvases.ForEach(static canvas => canvas.ForceLayout());
            ArrowCalloutController.Required.RefreshPOIs();
            ArrowCalloutController.Required.RefreshArrows();
        }

        // A first round outside the measurement lets caches and buffers fill, so that only
        // repeated allocations are counted.
        Earn();
        Assert.Equal(0, Garbage.Of(Earn, times: 50));
    }
}
