namespace Greenstack.Game;

/// <summary>
/// A value that follows its target smoothly. It goes by the clock, so it needs no update while nobody asks for it.
/// </summary>
/// <param name="seconds">The time in which it covers about two thirds of the distance.</param>
public struct Glide(float seconds)
{
    private float value;
    private double? lastTime;

    /// <summary>Returns its current value. On the first call, that is the target.</summary>
    public float Toward(float target)
    {
        double now = FrameTime.Now;
        value = lastTime is { } then ? float.Lerp(target, value, MathF.Exp((float)(then - now) / seconds)) : target;
        lastTime = now;
        return value;
    }
}
