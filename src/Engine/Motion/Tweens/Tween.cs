namespace Greenstack.Engine;

/// <summary>
/// The handle of a running tween. It may be kept for ever: a <c>default</c> one, and one whose tween has ended, does
/// nothing. A tween reads its start value at its first step, and ends silently when its target is removed.
/// </summary>
public readonly struct Tween
{
    private readonly TweenState? state;
    private readonly int version;

    internal Tween(TweenState state)
    {
        this.state = state;
        version = state.Version;
    }

    public bool IsRunning => Live is { HasLostTarget: false };

    private TweenState? Live => state?.Version == version ? state : null;

    /// <summary>Unless told otherwise a tween is <see cref="Ease.OutQuad"/>, and a sequence is linear.</summary>
    public Tween Eased(Ease ease)
    {
        Live?.Plan.Ease = ease;
        return this;
    }

    public Tween Delayed(float seconds)
    {
        Live?.Plan.Delay = seconds;
        return this;
    }

    /// <summary>Runs it that many times in all, or for ever; with <paramref name="yoyo"/> every other time backwards.</summary>
    public Tween Looped(int times = -1, bool yoyo = false)
    {
        Live?.Plan.Loops = times == 0 ? 1 : times;
        Live?.Plan.IsYoyo = yoyo;
        return this;
    }

    /// <summary>Lets it run at time scale 0 too.</summary>
    public Tween Unscaled()
    {
        Live?.Plan.IsUnscaled = true;
        return this;
    }

    /// <summary>Names it for <see cref="Tweens.Kill"/> and <see cref="Tweens.IsRunning"/>.</summary>
    public Tween WithId(string id)
    {
        Live?.Plan.Id = id;
        return this;
    }

    /// <summary>Sets the start value, and jumps to it at once even if the tween is delayed.</summary>
    public Tween From(Vector2 value)
    {
        if (Live is { HasLostTarget: false, Plan: { Property: { } property, Target: { } target } } live)
        {
            (live.Plan.From, live.Plan.HasFrom) = (value, true);
            property.Write(target, value);
        }

        return this;
    }

    public Tween From(float value) => From(new Vector2(value));

    public Tween OnUpdate(Action action)
    {
        Live?.Plan.OnUpdate = action;
        return this;
    }

    public Tween OnComplete(Action action)
    {
        Live?.Plan.OnComplete = action;
        return this;
    }

    /// <summary>
    /// For a sequence: runs <paramref name="step"/>, a tween just made, after everything that the sequence holds so far.
    /// </summary>
    public Tween Append(Tween step) => Add(step, joins: false);

    /// <summary>For a sequence: starts <paramref name="step"/> together with the step before it.</summary>
    public Tween Join(Tween step) => Add(step, joins: true);

    public Tween AppendInterval(float seconds) => Append(Tweens.Pause(seconds));

    public Tween AppendCallback(Action action) => Append(Tweens.Pause(0).OnComplete(action));

    /// <summary>Stops it where it is, or with <paramref name="complete"/> jumps to its end and runs its callbacks.</summary>
    public void Kill(bool complete = false) => Live?.Kill(complete);

    private Tween Add(Tween step, bool joins)
    {
        if (step.Live is { } stepState)
            Live?.AddStep(stepState, joins);
        return this;
    }
}
