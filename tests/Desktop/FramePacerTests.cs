/*
 * Drives FramePacer with made-up clock readings, so no real time passes.
 */
using Greenstack.Desktop;

namespace Greenstack.Tests;

public sealed class FramePacerTests
{
    private readonly FramePacer pacer = new();

    [Fact]
    public void SleepsThatRunLongStillMakeSixtyFramesASecondAndLoseNoTime()
    {
        double now = 0;
        double handedOut = 0;
        pacer.BeginFrame(now);
        for (int frame = 0; frame < 600; frame++)
        {
            // Four milliseconds of work, then a sleep that overshoots by two. Without making up
            // for the overshoot, 600 frames would take about 11.2 seconds instead of 10.
            now += 0.004;
            now += pacer.TimeToNextFrame(now).TotalSeconds + 0.002;
            handedOut += pacer.BeginFrame(now);
        }

        Assert.InRange(now, 9.99, 10.01);
        Assert.Equal(now, handedOut, 6);
    }

    [Fact]
    public void ALongFrameIsPassedOnWholeAndTheNextOneIsNotHurried()
    {
        pacer.BeginFrame(0);

        Assert.Equal(3, pacer.BeginFrame(3));
        // The wait is a whole sixtieth again, so the three late seconds are not caught up with
        // short frames.
        Assert.Equal(1.0 / 60, pacer.TimeToNextFrame(3).TotalSeconds, 4);
    }

    [Fact]
    public void APauseDoesNotCountTowardsTheNextFrame()
    {
        pacer.BeginFrame(0);
        pacer.StartAfresh();

        // Without StartAfresh this would hand out the whole hour, as the long frame above is
        // handed out.
        Assert.Equal(1.0 / 60, pacer.BeginFrame(3600));
    }
}
