namespace Greenstack.Balance;

/// <summary>Something that cash can buy.</summary>
/// <param name="Price">What is paid now.</param>
/// <param name="Outlay">What is paid, now and in the steps that follow, until <paramref name="Gain"/> is had.</param>
/// <param name="Gain">The rise in the room's profit per second.</param>
/// <param name="TryTake">Pays and takes it; false when the game refuses.</param>
internal sealed record Step(double Price, double Outlay, double Gain, Func<bool> TryTake)
{
    public Step(double price, Func<bool> tryTake)
        : this(price, price, 0, tryTake)
    {
    }

    /// <summary>The seconds to save up for it and then to earn it back. The lowest is the best.</summary>
    public double Delay(double cash, double income) => (Math.Max(0, Outlay - cash) / Math.Max(1, income)) + (Outlay / Gain);
}
