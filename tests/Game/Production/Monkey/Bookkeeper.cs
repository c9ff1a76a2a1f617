namespace Greenstack.Tests;

/// <summary>Checks frame by frame that cash leaves only for what is bought, and that nothing is bought without it.</summary>
public sealed class Bookkeeper(TestGame game)
{
    /// <summary>A table's price factor is a float, and it is raised to the power of its level.</summary>
    private const double PriceTolerance = 1e-4;

    /// <summary>A save may only ever hold one of these pairs.</summary>
    private readonly HashSet<(Holdings Owned, double Spent)> history = [];

    public int Purchases { get; private set; }

    private GrowLocationState Location => game.State.CurrentLocationState;

    private CountryState Country => Location.CountryState;

    private double Spent => Country.LifeTimeEarning - Country.Cash;

    public void Audit(Action frame)
    {
        (Holdings before, double spentBefore) = (Holdings.Of(Location), Spent);
        (long elixirBefore, int milestonesBefore) = (game.State.Tokins, Country.TotalTableMilestonesPurchased);
        // An ability may lower prices, or bring customers who tip in Elixir.
        bool hasAbility = Location.CountRunningAbilities() > 0;
        history.Add((before, spentBefore));

        frame();

        var after = Holdings.Of(Location);
        double[] prices = after == before ? [] : [.. before.PricesUpTo(after)];
        double slack = Rounding + prices.Length + (prices.Sum() * PriceTolerance);
        double least = hasAbility ? 0 : prices.Sum();
        double paid = Spent - spentBefore;
        Assert.True(paid >= least - slack && paid <= prices.Sum() + slack, $"{paid} for {prices.Sum()}: {before} to {after}");
        Assert.All(Balances(), balance => Assert.InRange(balance, 0, double.MaxValue));
        if (after.Tables != before.Tables && !hasAbility)
        {
            int milestones = before.TableMilestonesUpTo(after);
            Assert.Equal(milestones, Country.TotalTableMilestonesPurchased - milestonesBefore);
            Assert.Equal(milestones * Location.LocationSetting!.TokinsPerMilestone, game.State.Tokins - elixirBefore);
        }
        Purchases += after == before ? 0 : 1;
        history.Add((after, Spent));
    }

    /// <param name="killed">The save may be an older one then.</param>
    public void AuditRestart(bool killed, Action restart)
    {
        (Holdings Owned, double Spent)[] possible = killed ? [.. history] : [(Holdings.Of(Location), Spent)];
        restart();
        var owned = Holdings.Of(Location);
        Assert.Contains(possible, moment => moment.Owned == owned && Math.Abs(moment.Spent - Spent) <= Rounding);
    }

    private double Rounding => Country.LifeTimeEarning * 1e-12;

    private IEnumerable<double> Balances() =>
    [
        Country.Cash, game.State.Tokins, game.State.Gems, Location.UncollectedCash, Location.Dispensary.Balance,
        Location.ProcessingRoom.Balance, .. Location.Plots.Select(plot => plot.ProductionAmount),
    ];
}
