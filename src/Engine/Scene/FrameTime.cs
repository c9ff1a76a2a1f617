namespace Greenstack.Engine;

/// <summary>The current world's time. Scaled time stands still at time scale 0. Nothing here comes from the wall clock.</summary>
public static class FrameTime
{
    public const float FixedStep = 0.02f;

    public static float Scale
    {
        get => World.Current.Time.Scale;
        set => World.Current.Time.Scale = Math.Max(0, value);
    }

    /// <summary>Scaled seconds of this frame; a long frame counts as a third of a second.</summary>
    public static float Delta => World.Current.Time.Delta;

    /// <summary><see cref="Delta"/> evened out over the last few frames.</summary>
    public static float SmoothDelta => World.Current.Time.SmoothDelta;

    /// <summary>The full length of this frame.</summary>
    public static double UnscaledDelta => World.Current.Time.UnscaledDelta;

    /// <summary>
    /// How long the player could look at the last picture. A frame that was held up showed nothing new, so it counts as at
    /// most a tenth of a second, and clicks made meanwhile come after it.
    /// </summary>
    public static double WatchedDelta => World.Current.Time.WatchedDelta;

    /// <summary>Scaled seconds since the world began.</summary>
    public static double Now => World.Current.Time.Now;

    /// <summary>Unscaled seconds since the world began.</summary>
    public static double RealNow => World.Current.Time.RealNow;

    /// <summary>
    /// The sum of <see cref="WatchedDelta"/>. Measure with this whether a player can have seen something before a click.
    /// </summary>
    public static double WatchedNow => World.Current.Time.WatchedNow;

    public static long Frame => World.Current.Time.Frame;
}
