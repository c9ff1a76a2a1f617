namespace Greenstack.Game;

/// <summary>
/// A figure that follows its target softly. It goes by the clock, so it needs no update while nobody asks for it.
/// </summary>
/// <param name="seconds">The time in which it makes about two thirds of the way.</param>
public struct Glide(float seconds)
{
    private float value;
    private double? lastTime;

    /// <summary>Where it is now. At the first call, that is at the target.</summary>
    public float Toward(float target)
    {
        double now = FrameTime.Now;
        value = lastTime is { } then ? float.Lerp(target, value, MathF.Exp((float)(then - now) / seconds)) : target;
        lastTime = now;
        return value;
    }
}
