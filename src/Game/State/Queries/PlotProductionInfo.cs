namespace Greenstack.Game;

/// <summary>What a plot produces. Everything is 0 for an empty plot.</summary>
/// <param name="Profit">The worth of one harvest by all workers together.</param>
/// <param name="Duration">Seconds of one harvest, the walk to the plant included.</param>
/// <param name="Budtenders">The workers at the plot.</param>
public readonly record struct PlotProductionInfo(
    double Profit, double ProfitMultiplier, double Duration, double DurationMultiplier, float ConveyorSpeed, int Budtenders)
{
    public double ProfitPerSecond => Math.Ceiling(ExactProfitPerSecond);

    /// <summary>For the player to compare: rounded up, the strains on a small table would all look alike.</summary>
    public double ExactProfitPerSecond => Duration > 0 ? Profit / Duration : 0;
}
