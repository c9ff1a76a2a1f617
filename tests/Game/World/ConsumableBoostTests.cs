/*
 * Checks how consumable boosts are bought, stacked, limited to places and counted. The four
 * settings replace the design's own list, and the constructor grants 15 gems, enough for three
 * boosts at 5 each. Tests buy through the manager and then compare its multipliers with the gems,
 * inventory and cash that are left.
 */
namespace Greenstack.Tests;

public sealed class ConsumableBoostTests : RulesTest
{
    private readonly ConsumableBoostSetting twice = new() { Key = "twice", Multiplier = 2, Duration = 600, GemCost = 5 };
    private readonly ConsumableBoostSetting half = new() { Key = "half", Multiplier = 1.5f, Duration = 60, GemCost = 5 };
    private readonly ConsumableBoostSetting income =
        new() { Key = "income", BoostType = ConsumableBoostType.InstantIncome, Duration = 3600 };
    private readonly ConsumableBoostSetting growth = new()
    {
        Key = "growth",
        BoostType = ConsumableBoostType.GrowthMultiplier,
        Multiplier = 3,
        Duration = 60,
        GemCost = 5,
        LocationLimited = "group",
    };

    public ConsumableBoostTests()
    {
        Design.ConsumableBoosts = [twice, half, income, growth];
        Design.Events[0].EventOfferGroup = "group";
        State.AddGems(15, arePaid: false, "test");
    }

    private static ConsumableBoostManager Boosts => ConsumableBoostManager.Instance;

    /// <summary>
    /// The owned item pays for the first purchase and the 15 gems for the next three, so the fifth
    /// fails. Two of the same kind add their times, 600 + 600 and 60 + 60, while different kinds
    /// add their multipliers: 2 + 1.5 = 3.5.
    /// </summary>
    [Fact]
    public void TheSameBoostRunsLongerOthersAddUpAndAnOwnedOneIsUsedBeforeGems()
    {
        InventoryManager.Required.AddItem(twice.Key, 1);

        // ToList makes the purchases run once and in order, before the state is checked.
        Assert.Equal([true, true, true, true, false],
            ((ConsumableBoostSetting[])[twice, twice, half, half, half]).Select(Boosts.BuyBoost).ToList());

        Assert.Equal([1200, 120], State.ActiveConsumableBoosts.Select(boost => boost.TimeLeft));
        Assert.Equal((3.5f, 1f), (Boosts.ActiveProfitMultiplier("2"), Boosts.ActiveProfitMultiplier(SmallDesign.Event)));
        Assert.Equal((0, 0), (State.Gems, InventoryManager.Required.CountItem(twice.Key)));
    }

    /// <summary>
    /// FactorsWith gives the growth factor now and after buying. Once the boost is active both are
    /// 3, since a second one would only run longer.
    /// </summary>
    [Fact]
    public void AGrowthBoostIsRefusedOutsideItsEventAndWorksOnlyThere()
    {
        Assert.False(Boosts.BuyBoost(growth));
        Assert.Equal(15, State.Gems);

        State.CurrentLocationId = SmallDesign.Event;
        Assert.Equal((1, 3), Boosts.FactorsWith(growth));
        Assert.True(Boosts.BuyBoost(growth));
        Assert.Equal((3, 3), Boosts.FactorsWith(growth));
        Assert.Equal((3f, 1f), (Boosts.ActiveGrowthMultiplier(SmallDesign.Event), Boosts.ActiveGrowthMultiplier("1")));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1e6)]
    public void InstantIncomePaysTheUnboostedRateOrTheMinimum(float least)
    {
        Design.Defaults.MinCashPurchaseValue = least;
        Home.Plant(1);
        // Read before the doubling boost is bought, as the payment must ignore it. With a minimum
        // of 1e6 the hour pays 3600 times that instead.
        double rate = Country.BaseProfitPerSecond;
        Boosts.BuyBoost(twice);

        Boosts.BuyBoost(income);

        Assert.True(rate > 0);
        Assert.Equal(3600 * Math.Max(rate, least), Country.Cash, tolerance: 1);
    }

    /// <summary>
    /// Shop 1 can use only the first profit boost and shop 2 both. The event can use neither,
    /// though the first has no limit set, and is the one place where the growth boost counts.
    /// </summary>
    [Fact]
    public void OwnedBoostsCountOnlyWhereTheyCanBeUsed()
    {
        half.LocationLimited = "2";
        foreach (ConsumableBoostSetting boost in Design.ConsumableBoosts)
            InventoryManager.Required.AddItem(boost.Key, 1);
        string[] places = ["1", "2", SmallDesign.Event];

        Assert.Equal(
            [1, 2, 0], places.Select(place => InventoryQuery.CountBoostsByType(ConsumableBoostType.ProfitMultiplier, place)));
        Assert.Equal(
            [0, 0, 1], places.Select(place => InventoryQuery.CountBoostsByType(ConsumableBoostType.GrowthMultiplier, place)));
    }
}
