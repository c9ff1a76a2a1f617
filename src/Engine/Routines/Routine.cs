namespace Greenstack.Engine;

/// <summary>The handle of a running iterator of <see cref="Wait"/>s.</summary>
public sealed class Routine
{
    private readonly Component host;
    private readonly int epoch;
    private readonly bool outlivesActivity;
    private IEnumerator<Wait> steps;
    private Stack<IEnumerator<Wait>>? callers;
    private Wait wait;
    private long waitFrame;
    private double dueTime;
    private bool hasEnded;

    internal Routine(Component host, IEnumerator<Wait> steps, bool outlivesActivity)
    {
        this.host = host;
        this.steps = steps;
        this.outlivesActivity = outlivesActivity;
        epoch = host.RoutineEpoch;
        hasEnded = !outlivesActivity && !host.CanHostRoutines;
    }

    /// <summary>False once it has run out, was stopped, or lost its host.</summary>
    public bool IsRunning =>
        !hasEnded && host.IsAlive && (outlivesActivity || (epoch == host.RoutineEpoch && host.Owner.IsAlive));

    internal bool WaitsForEndOfFrame => wait.IsEndOfFrame;

    public void Stop() => hasEnded = true;

    public static IEnumerator<Wait> Delay(Wait delay, Action action)
    {
        yield return delay;
        action();
    }

    internal static IEnumerator<Wait> Repeat(float firstDelay, float interval, Action action)
    {
        // Counted from when the call was due, not from when it came, so that long frames don't upset the rhythm.
        for (double due = FrameTime.Now + firstDelay; ; due = Math.Max(due + interval, FrameTime.Now))
        {
            yield return Wait.Seconds((float)(due - FrameTime.Now));
            action();
        }
    }

    /// <summary>Continues if the wait is over, or in any case with <paramref name="force"/>.</summary>
    internal void Resume(World world, bool force)
    {
        try
        {
            if (force || wait.IsOver(world.Time, waitFrame, dueTime))
                RunToNextWait(world.Time);
        }
        catch (Exception fault) when (world.Survives(fault))
        {
            hasEnded = true;
        }
    }

    private void RunToNextWait(TimeKeeper time)
    {
        while (IsRunning)
        {
            if (!steps.MoveNext())
            {
                if (callers is { Count: > 0 })
                    steps = callers.Pop();
                else
                    hasEnded = true;
            }
            else if (steps.Current.NestedSteps is { } nested)
            {
                (callers ??= new()).Push(steps);
                steps = nested;
            }
            else
            {
                wait = steps.Current;
                waitFrame = time.Frame;
                dueTime = wait.DueTime(time);
                if (!wait.IsOver(time, waitFrame, dueTime))
                    return;
            }
        }
    }
}
