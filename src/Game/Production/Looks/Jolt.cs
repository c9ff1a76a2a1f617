namespace Greenstack.Game;

/// <summary>A swing that dies down. It goes by the clock, so one that nobody sees costs nothing.</summary>
public struct Jolt(float seconds, float swings)
{
    private double start = double.NegativeInfinity;

    public readonly bool IsRunning => FrameTime.Now - start < seconds;

    /// <summary>Between -1 and 1, and 0 at rest.</summary>
    public readonly float Value
    {
        get
        {
            float share = (float)(FrameTime.Now - start) / seconds;
            return share < 1 ? MathF.Sin(share * swings * MathF.Tau) * (1 - share) : 0;
        }
    }

    /// <summary>Squashes what is drawn towards its origin, at most by the share <paramref name="strength"/>.</summary>
    public readonly Affine Squash(float strength)
    {
        float by = Value * strength;
        return new Affine(new Vector2(1 + by, 0), new Vector2(0, 1 - by), Vector2.Zero);
    }

    public void Start() => start = FrameTime.Now;
}
