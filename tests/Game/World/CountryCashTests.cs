/*
 * Checks how cash is added, spent and announced, for a country's balance and for income that waits
 * in a shop. Amounts that aren't finite numbers must leave both untouched.
 */
namespace Greenstack.Tests;

public sealed class CountryCashTests : RulesTest
{
    /// <summary>
    /// A price of 10.7 counts as 10, and a balance of 9.5 as 10, so 9.5 pays for 10 and ends at 0
    /// rather than -0.5. Prices that are negative, NaN or infinite are refused.
    /// </summary>
    [Theory]
    [InlineData(10.2, 10.7, true, 0.2)]
    [InlineData(9.5, 10, true, 0)]
    [InlineData(9.5, 11, false, 9.5)]
    [InlineData(9.5, -1, false, 9.5)]
    [InlineData(9.5, double.NaN, false, 9.5)]
    [InlineData(9.5, double.PositiveInfinity, false, 9.5)]
    public void APriceIsRoundedDownAndTheBalanceUp(double cash, double price, bool isPaid, double left)
    {
        Country.AddCash(cash);
        int changes = 0;
        // Added after the credit, so it counts only the payment.
        GameEvents.OnCashChanged.Add(() => changes++);

        Assert.Equal(isPaid, Home.DeductCash(price));

        Assert.Equal(left, Country.Cash, 9);
        Assert.Equal(cash, Country.LifeTimeEarning);
        Assert.Equal(isPaid ? 1 : 0, changes);
    }

    /// <summary>
    /// Shop 1 is the watched one, but not while the map is open; its income then waits like that of
    /// shop 2.
    /// </summary>
    [Theory]
    [InlineData("1", false, 5, 5, 0)]
    [InlineData("1", true, 5, 0, 5)]
    [InlineData("2", false, 5, 0, 5)]
    [InlineData("1", false, double.NaN, 0, 0)]
    [InlineData("2", false, double.NaN, 0, 0)]
    [InlineData("2", false, double.PositiveInfinity, 0, 0)]
    public void IncomeIsPaidAtOnceOnlyInTheShopThatThePlayerWatches(
        string id, bool mapOpen, double amount, double cash, double waiting)
    {
        GameStateManager.Instance.EnableConstantUpdate = mapOpen;
        GrowLocationState location = State.Unlocked(id);

        location.AddCash(amount);

        Assert.Equal((cash, waiting), (Country.Cash, location.UncollectedCash));
    }

    [Fact]
    public void ASilentCreditCountsForGoalsButStaysOffTheHud()
    {
        List<string> heard = [];
        GameEvents.OnCashBalanceUpdated.Add(country => heard.Add($"shown {country.Cash}"));
        GameEvents.OnCashChanged.Add(() => heard.Add("changed"));
        GameEvents.OnCashAdded.Add((id, amount) => heard.Add($"{id} got {amount}"));

        Country.AddCash(5, silent: true);
        Country.AddCash(2);

        // The silent 5 causes no "shown" entry and first appears in the 7 of the next credit.
        Assert.Equal(["changed", "1 got 5", "shown 7", "changed", "1 got 2"], heard);
    }
}
