namespace Greenstack.Engine;

/// <summary>What a routine yields: the thing it waits for.</summary>
public readonly struct Wait
{
    private readonly Kind kind;
    private readonly float seconds;
    private readonly object? subject;

    private Wait(Kind kind, float seconds = 0, object? subject = null)
    {
        this.kind = kind;
        this.seconds = seconds;
        this.subject = subject;
    }

    private enum Kind
    {
        NextFrame,
        EndOfFrame,
        Seconds,
        RealSeconds,
        Condition,
        Routine,
        Steps,
    }

    public static Wait NextFrame => default;

    /// <summary>Until this frame has been drawn.</summary>
    public static Wait EndOfFrame => new(Kind.EndOfFrame);

    internal bool IsEndOfFrame => kind == Kind.EndOfFrame;

    internal IEnumerator<Wait>? NestedSteps => kind == Kind.Steps ? (IEnumerator<Wait>)subject! : null;

    /// <summary>In scaled seconds, and at least until the next frame.</summary>
    public static Wait Seconds(float seconds) => new(Kind.Seconds, seconds);

    public static Wait RealSeconds(float seconds) => new(Kind.RealSeconds, seconds);

    /// <summary>Asks at once, so that a condition that already holds costs no frame, and then every frame.</summary>
    public static Wait Until(Func<bool> condition) => new(Kind.Condition, subject: condition);

    /// <summary>Until another routine has ended or been stopped.</summary>
    public static Wait For(Routine routine) => new(Kind.Routine, subject: routine);

    /// <summary>Runs <paramref name="steps"/> as a part of the waiting routine.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new(Kind.Steps, subject: steps);

    internal double DueTime(TimeKeeper time) => (kind == Kind.RealSeconds ? time.RealNow : time.Now) + seconds;

    internal bool IsOver(TimeKeeper time, long sinceFrame, double dueTime) => kind switch
    {
        Kind.NextFrame => time.Frame > sinceFrame,
        Kind.Seconds => time.Frame > sinceFrame && time.Now >= dueTime,
        Kind.RealSeconds => time.Frame > sinceFrame && time.RealNow >= dueTime,
        Kind.Condition => ((Func<bool>)subject!)(),
        Kind.Routine => !((Routine)subject!).IsRunning,
        _ => false,
    };
}
