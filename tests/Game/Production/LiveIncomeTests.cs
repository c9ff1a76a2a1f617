namespace Greenstack.Tests;

/// <summary>A shop that is watched must earn what the formula pays for one that isn't.</summary>
public sealed class LiveIncomeTests : GrowRoomTest
{
    private const double Seconds = 600;

    private static readonly string[] Strains = ["emerald", "amber", "rose", "cottontuft", "frost", "violet"];

    // Once five tables are more than four times as fast as the cart, they fill it before it gets to the top.
    public static IEnumerable<object[]> Cases =>
        from shop in new (int Tables, int Level)[] { (1, 24), (5, 60), (12, 120), (40, 200) }
        from bottleneck in new[] { ManagerRoles.GrowRoom, ManagerRoles.StockRoom, ManagerRoles.Dispensary }
        from lead in new[] { 1.05, bottleneck == ManagerRoles.StockRoom && shop.Tables == 5 ? 4 : 10 }
        select new object[] { shop.Tables, shop.Level, bottleneck, lead };

    public static IEnumerable<object[]> FirstStrains => Strains.Select(strain => new object[] { strain });

    [Theory]
    [MemberData(nameof(Cases))]
    public void TenMinutesOfWatchingEarnWhatTheFormulaSays(int tables, int level, ManagerRoles bottleneck, double lead)
    {
        BuildShop(tables, level, bottleneck, lead);
        Assert.Equal(bottleneck, Home.RoleCausingBottleneck);

        Assert.InRange(EarnedOfFormula(), 0.9, 1.1);
    }

    // The formula rounds up to whole coins, which matters most where the rate is lowest.
    [Theory]
    [MemberData(nameof(FirstStrains))]
    public void TheVeryFirstTableEarnsWhatTheFormulaSays(string strain)
    {
        Game.State.FindOrCreateStrainState(strain).Level = 1;
        Home.Plant(1, strain);
        Arrive();

        Assert.InRange(EarnedOfFormula(), 0.9, 1.1);
    }

    // The cart fills up low down and turns back, while the formula assumes a trip to the top.
    [Theory]
    [InlineData(2, 1.3)]
    [InlineData(5, 2.3)]
    public void ACartThatIsFarTooSmallEarnsMoreThanTheFormulaWithinBounds(int tables, double atMost)
    {
        Home.Dispensary.AddLevels(50);
        PlantTables([.. Enumerable.Repeat(25, tables)]);

        Assert.InRange(EarnedOfFormula(), 1, atMost);
    }

    [Fact]
    public void TheTimeSpentOnTheMapIsPaidOnce()
    {
        BuildShop(12, 120, ManagerRoles.Dispensary, lead: 10);
        Home.Hire("manager-05");
        Game.Run(60, frame: 0.2);
        double before = Home.CountryState.Cash;

        PopupController.Required.Create<PopupMap>();
        Game.Run(60, frame: 0.2);
        PopupController.Required.HideAll();
        Game.Run(60, frame: 0.2);

        Assert.InRange((Home.CountryState.Cash - before) / Home.Rate() / 120, 0.9, 1.1);
    }

    [Fact]
    public void TheCartsBaseRateIncludesItsSpeedMilestones()
    {
        ProcessingRoomState room = Home.ProcessingRoom;
        room.AddLevels(200);
        PlantTables(1, 1, 1);

        Assert.True(room.SpeedMultiplier > 1);
        Assert.Equal(1, room.BaseCartIncomePerSecond / room.CartIncomePerSecond, precision: 5);
    }

    [Fact]
    public void AHundredCashTakeTheFirstTableToItsFirstMilestone() =>
        Assert.InRange(Home.Plant(1, "emerald").GetNextMilestoneUpgradePrice(), 1, 100);

    private double EarnedOfFormula()
    {
        double expected = Home.Rate() * Seconds;
        Game.Run(Seconds, frame: 0.2);
        return Home.CountryState.Cash / expected;
    }

    /// <summary>
    /// The rooms and the lowest table are at <paramref name="level"/>; the tables above lag behind, as they do in play.
    /// The other two rooms are <paramref name="lead"/> times as fast as the bottleneck.
    /// </summary>
    private void BuildShop(int tables, int level, ManagerRoles bottleneck, double lead)
    {
        Home.ExpansionsAdded = PlotGroupSetting.RoomsFor(tables) - 1;
        for (int i = 0; i < tables; i++)
            Home.Plant(i + 1, Strains[i % Strains.Length], level - (level * i * 2 / (3 * tables)));
        Home.ProcessingRoom.AddLevels(level - 1);
        Home.Dispensary.AddLevels(level - 1);

        double slowest = Home.GrowRoom.ProductionPerSecond / (bottleneck == ManagerRoles.GrowRoom ? 1 : lead);
        double RateOf(ManagerRoles room) => room == bottleneck ? slowest : slowest * lead;
        Home.ProcessingRoom.ProductionMultiplier *= RateOf(ManagerRoles.StockRoom) / Home.ProcessingRoom.CartIncomePerSecond;
        Home.Dispensary.ProfitMultiplier *= RateOf(ManagerRoles.Dispensary) / Home.Dispensary.ProfitPerSecond;
        Arrive();
    }
}
