namespace Greenstack.Engine;

/// <summary>
/// One state of an <see cref="Animator"/>: what it shows over time, and what it calls on the way.
/// <c>new AnimationClip("Hide", 0.2f).Track(1, 0, Ease.InBack, zoom => card.Zoom = zoom).AtEnd(Close)</c>
/// </summary>
public sealed class AnimationClip(string name, float length = 0)
{
    private readonly List<(float Time, Action Call)> events = [];
    private Action<float>? show;

    public string Name { get; } = name;

    /// <summary>In seconds. A clip that neither loops nor has a <see cref="Next"/> rests at its end.</summary>
    public float Length { get; } = length;

    public bool Loops { get; init; }

    /// <summary>The name of the clip that follows when this one has run out.</summary>
    public string? Next { get; init; }

    internal Action? Entered { get; private set; }

    internal Action? Exited { get; private set; }

    /// <summary>In order of time.</summary>
    internal ReadOnlyList<(float Time, Action Call)> Events => new(events);

    /// <summary>Lets <paramref name="apply"/>, which is given the seconds into the clip, set the looks.</summary>
    public AnimationClip Shows(Action<float> apply)
    {
        show += apply;
        return this;
    }

    public AnimationClip Track(Curve curve, Action<float> apply) => Shows(time => apply(curve.Evaluate(time)));

    /// <summary>A value that changes over the whole length of the clip.</summary>
    public AnimationClip Track(float from, float to, Ease ease, Action<float> apply) =>
        Shows(time => apply(float.Lerp(from, to, ease.At(Length > 0 ? time / Length : 1))));

    /// <summary>
    /// Calls <paramref name="call"/> whenever the clip passes that time, however long the frame is, seen or not.
    /// </summary>
    public AnimationClip At(float time, Action call)
    {
        time = Math.Clamp(time, 0, Length);
        events.Insert(events.FindLastIndex(other => other.Time <= time) + 1, (time, call));
        return this;
    }

    public AnimationClip AtEnd(Action call) => At(Length, call);

    public AnimationClip OnEnter(Action call)
    {
        Entered += call;
        return this;
    }

    public AnimationClip OnExit(Action call)
    {
        Exited += call;
        return this;
    }

    /// <summary>Sets the looks of a moment without calling any event.</summary>
    public void Sample(float time) => show?.Invoke(time);
}
