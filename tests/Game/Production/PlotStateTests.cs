/*
 * Checks the price, milestone and boost arithmetic of a single plot against the small test design,
 * without a scene. The tests plant through Home, pay through Country and compare exact figures.
 * They mostly rest on a first price of 100.
 */
namespace Greenstack.Tests;

public sealed class PlotStateTests : RulesTest
{
    /// <summary>
    /// The price doubles with each level here: three levels from level 1 cost 100 + 200 + 400 =
    /// 700, and two from level 5 cost 1600 + 3200 = 4800.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(1, 1, 100)]
    [InlineData(1, 3, 700)]
    [InlineData(5, 2, 4800)]
    public void PricesOfLevelsAddUp(int level, int count, double price) =>
        Assert.Equal(price, Home.Plant(1, level: level).GetUpgradePriceForNextLevels(count));

    [Theory]
    [InlineData(2, 1, 700, 3)]
    [InlineData(2, 1, 699, 2)]
    [InlineData(2, 5, 1600, 1)]
    [InlineData(2, 5, 1599, 0)]
    [InlineData(10, 1, 11_100, 2)]
    [InlineData(2, 50, 1e30, 0)]
    public void TheLevelsThatCashPaysForAreCounted(float growth, int level, double cash, int count)
    {
        PlotState plot = Home.Plant(1, level: level);
        plot.PlotSetting!.PriceMultipler = growth;
        Country.AddCash(cash);

        Assert.Equal(count, plot.CountUpgradesCanAfford());
    }

    /// <summary>
    /// A quarter off makes the first three levels 75 + 150 + 300 = 525, just the cash given. Plot 6
    /// still costs 100, so the discount does not reach it.
    /// </summary>
    [Fact]
    public void AManagersDiscountCountsInPricesAndInWhatIsAffordable()
    {
        GiveAbility(SmallDesign.Grower, SmallDesign.Boost(BoosterTypes.UpgradeCost, 0.25f));
        PlotState plot = Home.Plant(1);
        Home.Hire(SmallDesign.Grower).ActivateBoost();
        Country.AddCash(525);

        Assert.Equal(75, plot.GetNextLevelUpgradePrice());
        Assert.Equal(3, plot.CountUpgradesCanAfford());
        Assert.Equal(100, Home.Plant(6).GetNextLevelUpgradePrice());
    }

    [Fact]
    public void MilestonesAreEarnedOnceAndTheLastEndsTheLevels()
    {
        PlotState plot = Home.Plant(1);

        // The query is lazy, so Level is read right after the AddLevel call that returned true.
        // Sixty calls are more than the 49 levels up to 50, and the surplus must neither raise the
        // level nor report a milestone.
        int[] milestones = [.. Enumerable.Range(0, 60).Where(_ => plot.AddLevel()).Select(_ => plot.Level)];

        Assert.Equal([10, 25, 50], milestones);
        Assert.Equal((50, 6, 0.25f, 1), (plot.Level, plot.ProfitMultiplier, plot.DurationMultiplier, plot.ExtraWorkers));
        Assert.Equal(double.MaxValue, plot.GetNextLevelUpgradePrice());
        Assert.Equal(double.MaxValue, plot.GetNextMilestoneUpgradePrice());
    }

    [Fact]
    public void NewDesignDataChangesPricesAndBoostsButNotTheStock()
    {
        PlotState plot = Home.Plant(1, level: 40);
        plot.AddProduction(77);
        Assert.Equal(100, plot.PlotSetting?.InitialPrice);
        GameSettings design = SmallDesign.Build();
        design.LocationSettings[0].Plots[0].InitialPrice = 7;
        design.Countries[0].PlotMilestones = [new() { Level = 30, Boost2 = SmallDesign.Boost(BoosterTypes.AddWorker, 2.5f) }];
        GameConfigData.Use(design);

        plot.RebuildMultipliersFromMilestones();

        // The new last milestone pulls level 40 down to 30, the old profit boost is gone, and 2.5
        // extra workers count as 2.
        Assert.Equal((30, 1, 2), (plot.Level, plot.ProfitMultiplier, plot.ExtraWorkers));
        Assert.Equal((77, 77), (plot.ProductionAmount, plot.LifetimeProduction));
        Assert.Equal(7, plot.PlotSetting?.InitialPrice);
    }
}
