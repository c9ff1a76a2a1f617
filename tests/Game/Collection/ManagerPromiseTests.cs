/*
 * Measures whether the abilities of sixteen managers, at the first and the top level, earn what
 * their boosters promise. HireIntoSlowestRoom makes the manager's room the one that limits the
 * income, so that a change there shows in the rate of the whole home. The tests then note the
 * plain values, activate the ability and compare rate, cash and price with the promise; the plain
 * values must be read before ActivateBoost. A last test compares the booster types in the settings
 * with the enum.
 */
namespace Greenstack.Tests;

/// <summary>The game's own managers do what their cards say, for a player who watches and for one who is away.</summary>
public sealed class ManagerPromiseTests : GrowRoomTest
{
    /// <summary>The other rooms are so much faster that no ability catches up with them.</summary>
    private const double Lead = 200;

    private const int TopLevel = 8;

    public static IEnumerable<object[]> Abilities =>
        from number in Enumerable.Range(1, 16)
        from level in new[] { 1, TopLevel }
        select new object[] { $"manager-{number:00}", level };

    [Theory]
    [MemberData(nameof(Abilities))]
    public void AnAbilityRaisesWhatIsEarnedLiveByWhatItsBoostersSay(string key, int level)
    {
        const double Seconds = 200;
        ManagerLocationState manager = HireIntoSlowestRoom(key, level);
        double plainRate = Home.Rate();
        double plainPrice = NextLevelPrice(manager.Role);
        // Changes the settings of the current level, so the level has to be set before. The
        // ability then outlasts the 30 + 200 seconds that are run below.
        manager.ManagerState.CurrentUpgradeLevelSettings!.Duration = 1000;

        manager.ActivateBoost();
        // Lets goods that were under way at the plain rate get through before the cash is
        // measured.
        Game.Run(30, frame: 0.1);

        // The workers' paths are random, and mustn't depend on what other features have rolled before.
        Dice.Seed(1);
        double cash = Home.CountryState.Cash;
        Game.Run(Seconds, frame: 0.1);

        Assert.InRange(Home.Rate() / plainRate / PromisedFactor(manager), 0.99, 1.01);
        // The cash depends on the random paths, so it gets 12% of tolerance where the computed
        // rate gets 1%.
        Assert.InRange((Home.CountryState.Cash - cash) / (Home.Rate() * Seconds), 0.88, 1.12);
        // Discounts add up, unlike the factors in PromisedFactor: 0.2 and 0.1 would leave 0.7 of
        // the price.
        double discount = manager.AllBoosts.Sum(boost => boost.BoosterType == BoosterTypes.UpgradeCost ? boost.BoosterEffect : 0);
        Assert.Equal(1 - discount, NextLevelPrice(manager.Role) / plainPrice, precision: 5);
    }

    [Theory]
    [MemberData(nameof(Abilities))]
    public void TimeAwayIsPaidWithTheAbilityOnlyForAsLongAsItLasted(string key, int level)
    {
        const double Away = 1000;
        ManagerLocationState manager = HireIntoSlowestRoom(key, level);
        double plainRate = Home.Rate();
        manager.ActivateBoost();
        // The rate is read again here, now with the ability on. A duration of 60 would count 60
        // seconds at this rate and 940 at the plain one; a duration above Away would make the
        // second part negative.
        double expected = (Home.Rate() * manager.Duration) + (plainRate * (Away - manager.Duration));

        Game.StayAway(TimeSpan.FromSeconds(Away));

        Assert.InRange((Home.CountryState.Cash + Home.UncollectedCash) / expected, 0.99, 1.01);
    }

    [Fact]
    public void EveryKindOfBoosterThatAShopCanUseBelongsToSomebody()
    {
        // No room employs sweepers, and all rooms work by themselves.
        BoosterTypes[] unused = [BoosterTypes.None, BoosterTypes.Automate, BoosterTypes.AddSweeper, BoosterTypes.SweeperSpeed];

        IEnumerable<BoosterTypes> had = GameSettingsManager.Instance.Settings.ManagerUpgrades
            .Where(ability => ability.Level == 1).SelectMany(ability => ability.AllBoosts, (_, boost) => boost.BoosterType);

        // Both sides are in the order of the enum's values, so they compare item by item. A new
        // booster type fails here until a level 1 ability has it or it is listed as unused.
        Assert.Equal(Enum.GetValues<BoosterTypes>().Except(unused), had.Distinct().Order());
    }

    /// <summary>
    /// Multiplies what each booster should do to the rate of its room; one that leaves the rate
    /// alone, such as UpgradeCost, counts as 1.
    /// </summary>
    private double PromisedFactor(ManagerLocationState manager)
    {
        PlotState table = Table(1).PlotState;
        double trim = GameStateQuery.Instance.GetPlotBaseProductionStats(Home, 1, table.Level, "").Duration
            - Defaults.WalkTimeBetweenPlants;
        ProcessingRoomState cart = Home.ProcessingRoom;
        // The switch binds tighter than the multiplication, so its result is the second factor.
        // With 4 seconds to trim, 1 of walking and a Duration boost of 0.25, it gives 5 / 4 =
        // 1.25.
        return manager.AllBoosts.Aggregate(1.0, (factor, boost) => factor * boost.BoosterType switch
        {
            BoosterTypes.Profit or BoosterTypes.Production or BoosterTypes.SuperBuds or BoosterTypes.SuperBottles
                or BoosterTypes.CustomerRate => boost.BoosterEffect,
            BoosterTypes.AddWorker => 1 + (boost.BoosterEffect / (1 + table.ExtraWorkers)),
            BoosterTypes.Duration =>
                (trim + Defaults.WalkTimeBetweenPlants) / ((trim * (1 - boost.BoosterEffect)) + Defaults.WalkTimeBetweenPlants),
            BoosterTypes.ConveyorSpeed =>
                cart.GetCartTravelTime(cart.BaseAverageCartSpeed)
                / cart.GetCartTravelTime(cart.BaseAverageCartSpeed * boost.BoosterEffect),
            _ => 1,
        });
    }

    private double NextLevelPrice(ManagerRoles role) => role switch
    {
        ManagerRoles.StockRoom => Home.ProcessingRoom.GetUpgradeCost(),
        ManagerRoles.Dispensary => Home.Dispensary.GetUpgradeCost(),
        _ => Table(1).PlotState.GetNextLevelUpgradePrice(),
    };

    private ManagerLocationState HireIntoSlowestRoom(string key, int level)
    {
        PlotState table = Home.Plant(1, "emerald");
        table.ProfitMultiplier = 1e6;
        ManagerLocationState manager = Home.Hire(key);
        manager.ManagerState.Level = level;

        // The multiplier and the level were set directly, so a rate cached earlier would no longer
        // fit.
        GameStateQuery.Instance.ClearPPSCache();
        double slowest = Home.GrowRoom.ProductionPerSecond / (manager.Role == ManagerRoles.GrowRoom ? 1 : Lead);
        // With the grow room at 1000, a stock room manager gets a stock room at 5 and a dispensary
        // at 1000. Multiplying by target / current rate below reaches these targets because the
        // rates grow in proportion to the multipliers.
        double RateOf(ManagerRoles room) => room == manager.Role ? slowest : slowest * Lead;
        Home.ProcessingRoom.ProductionMultiplier *= RateOf(ManagerRoles.StockRoom) / Home.ProcessingRoom.CartIncomePerSecond;
        Home.Dispensary.ProfitMultiplier *= RateOf(ManagerRoles.Dispensary) / Home.Dispensary.ProfitPerSecond;
        Arrive();
        return manager;
    }
}
