/*
 * Checks the profit rates that the game reckons from plots, processing room and dispensary, and
 * that cached rates never outlive a change. The small design supplies round numbers: a level 1
 * plot earns 2 a second and the first cart level handles 4. Tests plant plots, add levels or
 * boosts, and compare the query's answer with a sum worked out by hand. The previews and the
 * allocation test guard two side conditions: asking must change nothing and, once warmed up, cost
 * no memory.
 */
namespace Greenstack.Tests;

public sealed class ProfitQueryTests : RulesTest
{
    /// <summary>
    /// A level 5 plot grows 5 * 2 = 10 a second, but cart level 1 lets only 4 through and level 2
    /// only 7. At plot level 1 the plot itself is the limit, with 2.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 0, 2)]
    [InlineData(5, 1, 0, 4)]
    [InlineData(5, 2, 0, 7)]
    [InlineData(5, 2, 1, 11)]
    public void ALocationEarnsWhatItsSlowestRoomHandles(int plotLevel, int cartLevel, int renovations, double profit)
    {
        Home.PrestigeCount = renovations;
        Home.Plant(1, level: plotLevel);
        // The room starts at level 1, so one level less is added.
        Home.ProcessingRoom.AddLevels(cartLevel - 1);

        Assert.Equal(profit, Query.ProfitPerSecond);
    }

    /// <summary>
    /// Bottleneck names the stock room or the dispensary only if it alone is slowest, and otherwise
    /// falls back on the grow room. Slowest takes the first of the lowest rates in the order grow,
    /// cart, shop. For 9, 5, 5 they therefore differ.
    /// </summary>
    [Theory]
    [InlineData(5, 5, 5, ManagerRoles.GrowRoom, ManagerRoles.GrowRoom)]
    [InlineData(9, 5, 5, ManagerRoles.GrowRoom, ManagerRoles.StockRoom)]
    [InlineData(5, 9, 5, ManagerRoles.GrowRoom, ManagerRoles.GrowRoom)]
    [InlineData(9, 4, 5, ManagerRoles.StockRoom, ManagerRoles.StockRoom)]
    [InlineData(9, 9, 5, ManagerRoles.Dispensary, ManagerRoles.Dispensary)]
    public void TheTwoBottleneckRulesDifferOnTies(int grow, int cart, int shop, ManagerRoles strict, ManagerRoles slowest)
    {
        var rates = new RoomRates(grow, cart, shop);

        Assert.Equal((strict, slowest), (rates.Bottleneck, rates.Slowest));
    }

    [Fact]
    public void ABoughtLevelCountsEvenIfTheRateWasCachedDuringThePayment()
    {
        PlotState plot = Home.Plant(1);
        Country.AddCash(1000);
        // Paying comes before the level is added, so this listener makes the old rates be cached
        // in between. Adding the level must drop them again.
        GameEvents.OnCashChanged.Add(() => _ = Query.ProfitPerSecond + plot.ProfitPerSecond);

        Home.DeductCash(700);
        plot.AddLevels(3);
        // The plot makes 4 * 2 = 8, but the cart still passes only 4 until its own level is bought
        // below.
        Assert.Equal((8, 4), (plot.ProfitPerSecond, Query.ProfitPerSecond));

        Home.DeductCash(20);
        Home.ProcessingRoom.AddLevel();
        Assert.Equal(7, Query.ProfitPerSecond);
    }

    [Fact]
    public void PreviewsKeepPlotsApartAndChangeNothing()
    {
        Home.Plant(1, level: 11);
        Home.Plant(11);
        string before = GameJson.Write(Home);

        // Plot 1 at level 11 and plot 11 at level 1 would share a key if the two numbers were
        // joined without a separator. The results also show the steps: 9 levels give 10 each, 11
        // give 20 each and 25 give 40 each.
        Assert.Equal(220, Query.GetPlotProductionStats(Home, 1, 11).Profit);
        Assert.Equal(10, Query.GetPlotProductionStats(Home, 11, 1).Profit);
        Assert.Equal(90, Query.GetPlotProductionStats(Home, 1, 9).Profit);
        Assert.Equal(1000, Query.GetPlotProductionStats(Home, 11, 25).Profit);
        Assert.Equal(140, Query.GetDispensaryStats(Home, 10).ProfitPerSecond);
        // Comparing the saved text catches a preview that raised a level, or planted a plot, and
        // left it so.
        Assert.Equal(before, GameJson.Write(Home));
    }

    [Fact]
    public void TheBaseProfitCountsLastingMultipliersAndThePaidProfitTemporaryOnes()
    {
        Home.Plant(1);
        Home.Hire(SmallDesign.Grower).ActivateBoost();
        GlobalAdBoostManager.Instance.ExtendLocationBoost("1", 600);
        State.HasPurchasedPermanentProfitMult = true;
        State.Friends = [new(), new(), new(), new()];

        // The ability and the ad boost run out, so they count here, but not in the base rate
        // below.
        Assert.Equal(2 * 2 * 2, Country.ProfitPerSecond);
        Assert.Equal(2 * 1.2 * 2, Country.BaseProfitPerSecond, 5);
    }

    [Fact]
    public void TimeAwayIsPaidWithTheAbilityOnlyForAsLongAsItLasted()
    {
        GrowLocationState away = State.Unlocked("2");
        away.Plant(1);
        away.Hire(SmallDesign.Grower).ActivateBoost();

        GameStateManager.Instance.AddSeconds(1000, TimestepReason.Sync);

        // The ability covers the first 60 seconds at 4, and the other 940 are paid at 2, which
        // makes 240 + 1880 = 2120.
        Assert.Equal(60 * 4 + 940 * 2, Country.Cash, 6);
    }

    [Fact]
    public void RefillingTheRatesAndCountingTheCollectionLeaveNoGarbage()
    {
        foreach (string id in (string[])["1", "2", SmallDesign.Event])
        {
            GrowLocationState location = State.Unlocked(id);
            location.Plant(1, level: 30);
            location.Plant(7);
            foreach (string manager in (string[])[SmallDesign.Grower, SmallDesign.Packer, SmallDesign.Seller])
                location.Hire(manager).ActivateBoost();
        }

        // The first round may allocate while caches are built, so only the second is measured.
        AskEverything();
        Assert.Equal(0, Garbage.Of(AskEverything));

        void AskEverything()
        {
            // The cash changes before the reads, so the measured round does not just repeat the
            // one before on an unchanged state.
            Home.AddCash(1);
            _ = Country.ProfitPerSecond + Country.BaseProfitPerSecond + Query.LocationProfitPerSecond(SmallDesign.Event);
            _ = Home.FindOrCreatePlot(7).ProfitPerSecond + Home.CostForCheapestMilestone + Query.NextPrestigeCostByCountry("1");
            // The tuple is a value type, so gathering the answers in it adds no garbage of its
            // own.
            _ = (Home.RoleCausingBottleneck, Query.GrowRoomUpgradesReady, Query.HighestUnlockedLocation);
            _ = StrainStateQuery.Instance.CountStrainsWithRequiredCards + StrainStateQuery.Instance.TotalSeedsAvailable;
            _ = ManagerStateQuery.Instance.CountManagersWithRequiredCards;
        }
    }
}
