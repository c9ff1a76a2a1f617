/*
 * Starts routines on a Host component and counts how far they get, frame by frame. The routines
 * are iterators that raise the shared count around their waits, so its value shows which steps
 * have run. The tests cover nested waits, stopping, scaled and real time, and repeated calls. A
 * new test instance sets up its own host, and the count begins at 0.
 */
namespace Greenstack.Tests;

public class RoutineTests : WorldTest
{
    private readonly Host host;
    private int count;

    public RoutineTests() => host = World.Root.AddChildWith(new Host());

    [Fact]
    public void ARoutineRunsAtOnceUpToItsFirstRealWait()
    {
        host.StartRoutine(Steps());
        // Both increments before the wait for the next frame have run: a condition that is already
        // true and an inner routine cost no frame.
        Assert.Equal(2, count);
        Step();
        // The inner routine ends and the outer one goes on in the same frame: 2 + 1 + 10.
        Assert.Equal(13, count);

        IEnumerator<Wait> Steps()
        {
            count++;
            yield return Wait.Until(() => true);
            yield return Wait.For(Inner());
            count += 10;
        }

        IEnumerator<Wait> Inner()
        {
            count++;
            yield return Wait.NextFrame;
            count++;
        }
    }

    /// <summary>
    /// Starting counts 1 at once, and each of the three frames would add 1. Only disabling the
    /// component lets the routine live on, to 4. Switching the object off kills it, even if it is
    /// on again before the next frame.
    /// </summary>
    [Theory]
    [InlineData("stopped", 1)]
    [InlineData("all stopped", 1)]
    [InlineData("switched off and on", 1)]
    [InlineData("destroyed", 1)]
    [InlineData("component disabled", 4)]
    public void ARoutineDiesWithItsHostOrByItsHandle(string fate, int expectedCount)
    {
        Routine routine = host.StartRoutine(CountFrames());
        switch (fate)
        {
            case "stopped":
                routine.Stop();
                break;
            case "all stopped":
                host.StopAllRoutines();
                break;
            case "switched off and on":
                host.Owner.Active = false;
                host.Owner.Active = true;
                break;
            case "destroyed":
                host.Owner.DestroyNow();
                break;
            default:
                host.Enabled = false;
                break;
        }

        Step(3);

        Assert.Equal(expectedCount, count);
    }

    [Fact]
    public void ScaledWaitsStandStillAtTimeScaleZeroAndRealOnesDoNot()
    {
        host.After(0.5f, () => count += 1);
        host.StartRoutine(CountAfter(Wait.RealSeconds(0.5f), 10));
        FrameTime.Scale = 0;
        // The real wait of 0.5 s is over after this second, while the scaled one hasn't moved.
        Advance(1);
        Assert.Equal(10, count);

        FrameTime.Scale = 1;
        Advance(0.45);
        Assert.Equal(10, count);
        // Scaled time is now 0.55 s, counted from the moment the scale went back to 1.
        Advance(0.1);
        Assert.Equal(11, count);
    }

    [Fact]
    public void ARoutineThatWaitsForAnotherGoesOnWhenThatIsStopped()
    {
        Routine endless = host.After(1000, () => { });
        host.StartRoutine(CountAfter(Wait.For(endless), 1));
        Step(2);
        Assert.Equal(0, count);

        // Being stopped counts as an end too; otherwise the waiting routine would hang forever.
        endless.Stop();
        Step();

        Assert.Equal(1, count);
    }

    [Fact]
    public void RepeatingCallsKeepTheirBeatInFramesOfAnyLengthWhileTheObjectIsActive()
    {
        host.CallRepeatedly(0, 1, () => count++);

        // 335 steps of 0.3 s make 100.5 s, so calls are due at 0, 1, and so on to 100, which is
        // 101. If each wait began anew at the frame of the last call, a beat would take 1.2 s and
        // only 84 calls would fit.
        for (int i = 0; i < 335; i++)
            World.Step(0.3);
        Assert.Equal(101, count);

        host.Owner.Active = false;
        Advance(2);
        Assert.Equal(101, count);
    }

    private IEnumerator<Wait> CountAfter(Wait wait, int amount)
    {
        yield return wait;
        count += amount;
    }

    /// <summary>
    /// Never ends by itself, so only its handle or its host can stop the count.
    /// </summary>
    private IEnumerator<Wait> CountFrames()
    {
        while (true)
        {
            count++;
            yield return Wait.NextFrame;
        }
    }

    private sealed class Host : Component;
}
