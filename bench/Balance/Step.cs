namespace Greenstack.Balance;

/// <summary>Something that cash can buy.</summary>
/// <param name="Price">What is paid now.</param>
/// <param name="Outlay">What is paid, now and in the steps that follow, to get <paramref name="Gain"/>.</param>
/// <param name="Gain">The rise in the room's profit per second.</param>
/// <param name="TryTake">Pays and takes it; false when the game refuses.</param>
internal sealed record Step(double Price, double Outlay, double Gain, Func<bool> TryTake)
{
    /// <summary>With plenty of cash, time matters more: a tap counts as this share of the cash, up to a limit.</summary>
    private const double ShareOfCashPerTap = 0.005;
    private const double MostSecondsPerTap = 300;

    public Step(double price, Func<bool> tryTake)
        : this(price, price, 0, tryTake)
    {
    }

    public double Seconds { get; init; } = Effort.Tap;

    /// <summary>Where the player has to be; null for something bought on the map.</summary>
    public string? LocationId { get; init; }

    /// <summary>The seconds to save up for it and then to earn it back, its tap included. The lowest is the best.</summary>
    public double Delay(double cash, double income) => (Math.Max(0, Outlay - cash) / income)
        + ((Outlay + Math.Clamp(cash * ShareOfCashPerTap, income * Effort.Tap, income * MostSecondsPerTap)) / Gain);
}
