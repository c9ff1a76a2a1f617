namespace Greenstack.Engine;

/// <summary>
/// A value over time, given by keys in rising order: <c>new Curve((0, 1), (0.1f, 1.2f, Ease.OutQuad), (0.4f, 1))</c>.
/// </summary>
public sealed class Curve
{
    private readonly CurveKey[] keys;

    public Curve(params ReadOnlySpan<CurveKey> keys) => this.keys = keys.ToArray();

    /// <summary>The time of the last key.</summary>
    public float Duration => keys.Length > 0 ? keys[^1].Time : 0;

    /// <summary>Before the first key and after the last, the value stays the same.</summary>
    public float Evaluate(float time)
    {
        if (keys.Length == 0)
            return 0;
        if (time <= keys[0].Time)
            return keys[0].Value;

        for (int i = 1; i < keys.Length; i++)
        {
            (CurveKey from, CurveKey to) = (keys[i - 1], keys[i]);
            if (time < to.Time)
                return float.Lerp(from.Value, to.Value, to.Ease.At((time - from.Time) / (to.Time - from.Time)));
        }

        return keys[^1].Value;
    }
}

/// <summary>A point of a <see cref="Curve"/>; <paramref name="Ease"/> shapes the way to it.</summary>
public readonly record struct CurveKey(float Time, float Value, Ease Ease = Ease.InOutSine)
{
    public static implicit operator CurveKey((float Time, float Value) key) => new(key.Time, key.Value);

    public static implicit operator CurveKey((float Time, float Value, Ease Ease) key) => new(key.Time, key.Value, key.Ease);
}
