namespace Greenstack.Engine;

/// <summary>A world's time, which is simply the sum of the frame durations handed in.</summary>
internal sealed class TimeKeeper
{
    /// <summary>
    /// Scaled time never advances by more than this at once, so that a hitch doesn't throw things through walls.
    /// </summary>
    private const double LongestScaledFrame = 1.0 / 3;

    private const double LongestWatchedFrame = 0.1;

    private const float SmoothingWeight = 0.2f;

    private double fixedBacklog;
    private float smoothedUnscaled;

    public float Scale { get; set; } = 1;

    public double UnscaledDelta { get; private set; }

    public double WatchedDelta => Math.Min(UnscaledDelta, LongestWatchedFrame);

    public float Delta { get; private set; }

    public float SmoothDelta { get; private set; }

    public double Now { get; private set; }

    public double RealNow { get; private set; }

    public double WatchedNow { get; private set; }

    public long Frame { get; private set; }

    public void Advance(double seconds)
    {
        Frame++;
        UnscaledDelta = seconds;
        RealNow += seconds;
        WatchedNow += WatchedDelta;

        double stride = Math.Min(seconds, LongestScaledFrame);
        Delta = (float)(stride * Scale);
        Now += stride * Scale;
        fixedBacklog += stride * Scale;

        smoothedUnscaled = Frame == 1 ? (float)stride : MathHelper.Lerp(smoothedUnscaled, (float)stride, SmoothingWeight);
        SmoothDelta = smoothedUnscaled * Scale;
    }

    public bool TakeFixedStep()
    {
        if (fixedBacklog < FrameTime.FixedStep)
            return false;
        fixedBacklog -= FrameTime.FixedStep;
        return true;
    }
}
