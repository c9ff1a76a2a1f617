namespace Greenstack.Game;

/// <summary>Evaluates the curves of the design data.</summary>
public static class CurveValue
{
    /// <summary>
    /// The value comes from the first segment that covers <paramref name="x"/>, or if none does, from the last one.
    /// </summary>
    public static double Eval(List<CurveSetting> curve, int x)
    {
        foreach (CurveSetting segment in curve)
        {
            if (segment.xMin <= x && x <= segment.xMax)
                return segment.Eval(x);
        }

        return curve[^1].Eval(x);
    }

    public static double Eval(string curveId, int x, double defaultValue) =>
        GameSettingsManager.Instance.FindCurve(curveId) is { Count: > 0 } curve ? Eval(curve, x) : defaultValue;
}
