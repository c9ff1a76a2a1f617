namespace Greenstack.Game;

/// <summary>One band of the gem price for skipping a wait. Within it the price rises from one target to the other.</summary>
public sealed class TimeSkipCostSetting : BaseNonComponent
{
    public string Key = "";
    public double MinSeconds;
    public double MaxSeconds;
    public double MinGemTarget;
    public double MaxGemTarget;
}
