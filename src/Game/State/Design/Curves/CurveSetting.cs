namespace Greenstack.Game;

/// <summary>One segment of a design curve, covering <see cref="xMin"/> to <see cref="xMax"/> inclusive.</summary>
public sealed class CurveSetting
{
    public int xMin;
    public int xMax;
    public CurveType CurveType;
    public double c;
    public double m;

    public double Eval(int x) => CurveType switch
    {
        CurveType.Exponential => m * Math.Pow(c, x),
        CurveType.ExpXtoMPlusC => Math.Pow(x, m) + c,
        _ => c + (m * x),
    };
}
