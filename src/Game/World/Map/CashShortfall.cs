/*
 * Reports how much cash the payer lacks: a price of 500 against a balance of 300 gives 200.
 */
namespace Greenstack.Game;

public static class CashShortfall
{
    public static void Offer(double price, CountryState payer, Action retry) => Shortfall.Show(ShortfallKind.Cash, price - payer.Cash);
}
