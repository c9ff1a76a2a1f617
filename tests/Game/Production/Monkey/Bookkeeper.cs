namespace Greenstack.Tests;

/// <summary>Checks in every frame that cash is only spent on what is bought, and that nothing is bought without it.</summary>
public sealed class Bookkeeper(TestGame game)
{
    /// <summary>A table's price factor is a float, and it is raised to the power of its level.</summary>
    private const double PriceTolerance = 1e-4;

    /// <summary>A save may only ever hold one of these pairs.</summary>
    private readonly HashSet<(Holdings Owned, double Spent)> history = [];

    private GrowLocationState? audited;

    public int Purchases { get; private set; }

    /// <summary>A frame is judged by the town where it began, even if it ends in another.</summary>
    private GrowLocationState Location => audited ?? game.State.CurrentLocationState;

    private CountryState Country => Location.CountryState;

    private double Spent => Country.LifeTimeEarning - Country.Cash;

    public void Audit(Action frame)
    {
        (Holdings before, double spentBefore) = (Holdings.Of(Location), Spent);
        (long elixirBefore, int milestonesBefore) = (game.State.Tokins, Country.TotalTableMilestonesPurchased);
        // An ability may lower prices, or bring customers who tip in Elixir.
        bool hasAbility = Location.CountRunningAbilities() > 0;
        history.Add((before, spentBefore));

        audited = Location;
        double mapPricesBefore = MapPrices();
        frame();
        if (!GameStateManager.HasState)
        {
            // During this frame the cloud's save was restored, which is an older one, and the game is rebooting.
            audited = null;
            AuditRestart(killed: true, () => game.FinishBoot());
            return;
        }

        var after = Holdings.Of(Location);
        bool hasStartedOver = after.Renovations > before.Renovations;
        double[] prices = [MapPrices() - mapPricesBefore, .. after == before || hasStartedOver ? [] : before.PricesUpTo(after)];
        double slack = Rounding + prices.Length + (prices.Sum() * PriceTolerance);
        double least = hasAbility ? 0 : prices.Sum();
        double paid = Spent - spentBefore;
        Assert.True(paid >= least - slack && paid <= prices.Sum() + slack, $"{paid} for {prices.Sum()}: {before} to {after}");
        Assert.All(Balances(), balance => Assert.InRange(balance, 0, double.MaxValue));
        if (after.Tables != before.Tables && !hasStartedOver && !hasAbility)
        {
            int milestones = before.TableMilestonesUpTo(after);
            Assert.Equal(milestones, Country.TotalTableMilestonesPurchased - milestonesBefore);
            Assert.Equal(milestones * Location.LocationSetting!.TokinsPerMilestone, game.State.Tokins - elixirBefore);
        }
        Purchases += after == before ? 0 : 1;
        history.Add((after, Spent));
        audited = null;
    }

    /// <param name="killed">If so, the save may be an older one.</param>
    public void AuditRestart(bool killed, Action restart)
    {
        (Holdings Owned, double Spent)[] possible = killed ? [.. history] : [(Holdings.Of(Location), Spent)];
        restart();
        var owned = Holdings.Of(Location);
        Assert.Contains(possible, moment => moment.Owned == owned && Math.Abs(moment.Spent - Spent) <= Rounding);
    }

    private double Rounding => Country.LifeTimeEarning * 1e-12;

    /// <summary>The list price of all the player's towns, renovations and countries that this country's cash pays for.</summary>
    private double MapPrices()
    {
        GameSettingsManager design = GameSettingsManager.Instance;
        double towns = GameStateQuery.Instance.GetLocationsUnlockedByCountry(Country.CountryId).Sum(town =>
            town.LocationSetting!.UnlockCost
            + Enumerable.Range(1, town.PrestigeCount)
                .Sum(number => design.FindLocationPrestige(town.LocationId, number)?.Cost ?? 0));
        return towns
            + GameStateQuery.Instance.AllUnlockedCountries.Where(c => c.PayingCountry == Country).Sum(c => c.Setting!.UnlockCost);
    }

    private IEnumerable<double> Balances() =>
    [
        Country.Cash, game.State.Tokins, game.State.Gems, Location.UncollectedCash, Location.Dispensary.Balance,
        Location.ProcessingRoom.Balance, .. Location.Plots.Select(plot => plot.ProductionAmount),
    ];
}
