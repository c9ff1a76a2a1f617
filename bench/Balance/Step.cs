namespace Greenstack.Balance;

/// <summary>Something that cash can buy.</summary>
/// <param name="Price">What is paid now.</param>
/// <param name="Outlay">What is paid, now and in the steps that follow, until <paramref name="Gain"/> is had.</param>
/// <param name="Gain">The rise in the room's profit per second.</param>
internal sealed record Step(double Price, double Outlay, double Gain, Action Take)
{
    public Step(double price, Action take)
        : this(price, price, 0, take)
    {
    }

    /// <summary>The seconds to save up for it and then to earn it back. The lowest is the best.</summary>
    public double Delay(double cash, double income) => (Math.Max(0, Outlay - cash) / Math.Max(1, income)) + (Outlay / Gain);
}
