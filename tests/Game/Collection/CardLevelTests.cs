/*
 * Checks how cards and tokins turn into levels, and how plants and hiring prices follow from
 * levels and locations, without any screen. Each test arranges strains, managers or plots through
 * State and Home, acts on them directly, and compares the resulting numbers. The query singletons
 * are handed no state here, so they have to answer from the one the test has changed.
 */
namespace Greenstack.Tests;

public sealed class CardLevelTests : RulesTest
{
    /// <summary>
    /// Each refused row departs from the paid one in a single value: a tokin less, a card less, or
    /// a level of 0 or 3.
    /// </summary>
    [Theory]
    [InlineData(1, 10, 51, true)]
    [InlineData(1, 10, 50, false)]
    [InlineData(1, 9, 51, false)]
    [InlineData(0, 10, 51, false)]
    [InlineData(3, 10, 51, false)]
    public void AStrainLevelIsPaidInFullOrNotBoughtAtAll(int level, int cards, int tokins, bool isBought)
    {
        StrainState strain = State.FindOrCreateStrainState(SmallDesign.Basic);
        strain.AwardCards(cards, "test");
        // Set after AwardCards, so that the row's level holds whatever the award does to it.
        strain.Level = level;
        State.Tokins = tokins;

        Assert.Equal(isBought, strain.LevelUp());

        Assert.Equal(isBought ? (level + 1, 0, 1) : (level, cards, tokins), (strain.Level, strain.StrainCardCount, State.Tokins));
    }

    [Fact]
    public void TheFirstCardUnlocksAManagerAndCountsTowardsTheNextLevel()
    {
        ManagerState seller = State.FindOrCreateManagerState(SmallDesign.Seller);
        Assert.Equal((false, 60, 0), (seller.IsUnlocked, seller.Duration, seller.CardsRequiredForNextLevel));

        seller.AwardCards(7, "test");

        // The level takes 5 of the 7 cards (2 are left below), so a progress of 1 is a capped
        // value.
        Assert.Equal((1, 1f, 7), (seller.Level, seller.CardProgressTowardsUpgrade, State.TotalCommonManagerCardsCollected));
        Assert.Same(seller, ManagerStateQuery.Instance.ManagersWithRequiredCards);
        Assert.False(ManagerStateQuery.Instance.CanAffordUpgrade());

        State.Tokins = 100;

        Assert.Same(seller, ManagerStateQuery.Instance.ManagersAvailableToUpgrade);
        Assert.True(seller.LevelUp());
        Assert.Equal((2, 1, 3f), (seller.ManagerCardCount, State.Tokins, seller.AllBoosts[0].BoosterEffect));
        Assert.Equal(4, ManagerStateQuery.Instance.ManagerLevelSumByRarity(RarityLevels.Common));
        Assert.Equal(0, ManagerStateQuery.Instance.GetHighestLevelByRarity(RarityLevels.Legendary));
    }

    [Fact]
    public void SeedsAreSharedByAllOrdinaryLocations()
    {
        StrainState strain = State.FindOrCreateStrainState(SmallDesign.Basic);
        Home.Plant(1);
        // One plant leaves 3 of 4 seeds. Two more at ordinary locations leave 1, and the plant at
        // the event takes none.
        Assert.Equal(3, strain.CurrentSeedsAvailable);

        Home.Plant(2);
        State.Unlocked("4").Plant(1);
        State.Unlocked(SmallDesign.Event).Plant(1);

        Assert.Equal((3, 1), (strain.CurrentPlacementCount, StrainStateQuery.Instance.TotalSeedsAvailable));
        Assert.Equal((2, 4), (strain.CurrentPlacementCountByCountry("1"), strain.CurrentProductionByCountry("1")));
    }

    [Fact]
    public void AStrainIsRatedAtTheLevelOfThePlotItWouldGrowOn()
    {
        State.FindOrCreateStrainState(SmallDesign.Fine).AwardCards(1, "test");
        Home.Plant(1, level: 5);
        PlotSetting[] plots = Design.LocationSettings[0].Plots;

        // Plot 0 holds a plant at level 5, which gives 5 * 6 = 30. Plot 1 is empty and gives the
        // plain 6.
        Assert.Equal(30, StrainStateQuery.Instance.StrainProfitPerSecondAtPlot(SmallDesign.Fine, plots[0]));
        Assert.Equal(6, StrainStateQuery.Instance.StrainProfitPerSecondAtPlot(SmallDesign.Fine, plots[1]));
    }

    [Fact]
    public void HiringCostsMoreAtDearAndRenovatedLocations()
    {
        Assert.Equal(2000, Design.Managers[0].CostAtLocation("1"));
        Home.Prestige();
        Assert.Equal(3000, Design.Managers[0].CostAtLocation("1"));
    }
}
