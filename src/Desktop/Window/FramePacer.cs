namespace Greenstack.Desktop;

/// <summary>Measures frames and keeps them to their rate. All times are seconds of one steady clock.</summary>
internal sealed class FramePacer
{
    private double? lastStart;
    private double nextStart;

    public double ShortestFrame { get; set; } = 1.0 / 60;

    /// <summary>Begins a frame, and returns how long ago the previous one began.</summary>
    public double BeginFrame(double now)
    {
        double duration = now - lastStart ?? ShortestFrame;

        // Keeping to a schedule evens out sleeps that were a little long or short; time lost in a hitch isn't made up.
        bool isOnSchedule = lastStart is not null && now - nextStart < ShortestFrame / 2;
        nextStart = (isOnSchedule ? nextStart : now) + ShortestFrame;
        lastStart = now;
        return duration;
    }

    public TimeSpan TimeToNextFrame(double now) => TimeSpan.FromSeconds(Math.Max(0, nextStart - now));

    /// <summary>Call this after a pause, whose time isn't part of the next frame.</summary>
    public void StartAfresh() => lastStart = null;
}
