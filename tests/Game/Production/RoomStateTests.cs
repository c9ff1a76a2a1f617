/*
 * Checks the level, cost and cart rules of the processing room and the dispensary on the bare game
 * state, without a scene. The figures come from the small test design, and two tests change its
 * curves to see which ones are used and what happens when they are missing.
 */
namespace Greenstack.Tests;

public sealed class RoomStateTests : RulesTest
{
    /// <summary>
    /// Level 1 is already reached and costs nothing; the steps to level 3 cost 50 together, so 49.9
    /// is refused.
    /// </summary>
    [Theory]
    [InlineData(1, 0, true)]
    [InlineData(3, 50, true)]
    [InlineData(3, 49.9, false)]
    public void ALevelIsAffordableWhenAllStepsToItAre(int level, double cash, bool isAffordable)
    {
        Country.AddCash(cash);

        Assert.Equal(isAffordable, Home.ProcessingRoom.CanAffordUpgradeToLevel(level));
        Assert.Equal(isAffordable, Home.ProcessingRoom.GetUpgradeCostToLevel(level) <= cash);
    }

    /// <summary>
    /// With nothing planted the trip still takes a second. Plots 11 and 12 add 200 of distance and
    /// 6 seconds.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(10, 700, 25)]
    [InlineData(12, 900, 31)]
    public void TheCartPassesEveryPlantedPlotAndRoom(int plots, float distance, float seconds)
    {
        for (int index = 1; index <= plots; index++)
            Home.Plant(index);

        Assert.Equal((distance, seconds), (Home.ProcessingRoom.CartTravelDistance, Home.ProcessingRoom.GetCartTravelTime()));
    }

    /// <summary>
    /// The boosts must be counted afresh from the level: a profit multiplier of 4 stays 4, while
    /// the stock and the hired manager are left alone.
    /// </summary>
    [Fact]
    public void ReplayingMilestonesNeitherDoublesBoostsNorLosesStockOrManager()
    {
        Home.Hire(SmallDesign.Seller);
        Home.Dispensary.Balance = 40;
        Home.Dispensary.AddLevels(29);
        Home.ProcessingRoom.AddLevels(29);

        GameStateManager.Instance.RebuildMultipliersFromMilestones();

        Assert.Equal((30, 4, 40), (Home.Dispensary.Level, Home.Dispensary.ProfitMultiplier, Home.Dispensary.Balance));
        Assert.Equal(SmallDesign.Seller, Home.Dispensary.Manager?.ManagerKey);
        Assert.Equal(2, Home.ProcessingRoom.ProductionMultiplier);
    }

    /// <summary>
    /// Level 15 lies 5 of 15 levels past the milestone at 10, with the next at 25, which gives 1/3.
    /// Level 20 gives 10/15.
    /// </summary>
    [Fact]
    public void ProgressIsMeasuredBetweenTwoMilestones()
    {
        Home.Dispensary.AddLevels(14);

        Assert.Equal(1 / 3f, Home.Dispensary.GetNextLevelUpgradeProgress());
        Assert.Equal(2 / 3f, Home.Dispensary.GetNextLevelUpgradeProgress(20));
        Assert.Equal(1 / 3f, Home.Plant(1, level: 15).GetNextLevelUpgradeProgress());
    }

    [Fact]
    public void AnEventUsesTheCurvesOfItsBalanceLocation()
    {
        Design.Curves["bottlingLevel_2"][0].m = 123;

        // The cost is twice the changed value of 123, which shows that the event reads the curve
        // of location 2.
        Assert.Equal(246, State.Unlocked(SmallDesign.Event).ProcessingRoom.GetUpgradeCost());
    }

    [Fact]
    public void MissingCurvesMakeLevelsUnaffordableAndCostNothing()
    {
        Design.Curves.Clear();
        Home.Plant(1);

        // Without curves there is no price to pay, so buying is refused and the rates are 0
        // instead of an exception.
        Assert.False(Home.Dispensary.CanAffordUpgradeToLevel(2));
        Assert.False(Home.DeductCash(Home.Dispensary.GetUpgradeCost()));
        Assert.Equal(0, Query.LocationProfitPerSecond(Home));
        Assert.Equal(0, Query.LocationBaseProfitPerSecond(Home));
    }
}
