namespace Greenstack.Game;

/// <summary>What one strain yields at one level.</summary>
public sealed class StrainPropertySetting : BaseNonComponent
{
    public string StrainKey = "";
    public int Level;

    /// <summary>The seconds of a harvest for comparing strains; plots use <see cref="StrainSetting.Duration"/>.</summary>
    public float Duration;

    public double ProfitMultiplier;

    public double BaseBudValue => ProfitMultiplier * DefaultSettings.StrainBaseProfit;

    public double BaseBudValuePerSecond => Duration > 0 ? BaseBudValue / (Duration + DefaultSettings.WalkTimeBetweenPlants) : 0;

    public string ProfitMultiplierFormatted => FormattableString.Invariant($"{Math.Floor(ProfitMultiplier * 100):0}%");
}
