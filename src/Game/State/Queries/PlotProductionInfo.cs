namespace Greenstack.Game;

/// <summary>What a plot produces. Everything is 0 for an empty plot.</summary>
/// <param name="Profit">What one harvest by all workers together is worth.</param>
/// <param name="Duration">The seconds that one harvest takes, including the walk to the plant.</param>
/// <param name="Budtenders">The workers at the plot.</param>
public readonly record struct PlotProductionInfo(
    double Profit, double ProfitMultiplier, double Duration, double DurationMultiplier, float ConveyorSpeed, int Budtenders)
{
    public double ProfitPerSecond => Math.Ceiling(ExactProfitPerSecond);

    /// <summary>For comparisons by the player. If it were rounded up, all strains would look the same on a small table.</summary>
    public double ExactProfitPerSecond => Duration > 0 ? Profit / Duration : 0;
}
