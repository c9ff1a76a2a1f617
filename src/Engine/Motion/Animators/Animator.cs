namespace Greenstack.Engine;

/// <summary>
/// Plays one clip at a time and changes clips by triggers and conditions, which it checks once a frame. Whenever it is
/// enabled it starts over with its first clip, unless it has already been told to play another.
/// </summary>
public sealed class Animator(params ReadOnlySpan<AnimationClip> clips) : Component
{
    private const int MostChangesAtOnce = 8;

    private readonly List<AnimationClip> clips = [.. clips];
    private readonly List<Transition> transitions = [];
    private readonly List<string> triggers = [];
    private Dictionary<string, float>? parameters;
    private int nextEvent;
    private bool isShowDue;

    /// <summary>Counts the jumps and changes of clip, so that a running step notices when a callback has caused one.</summary>
    private int take;

    public AnimationClip? CurrentClip { get; private set; }

    /// <summary>Empty while there is no clip.</summary>
    public string CurrentClipName => CurrentClip?.Name ?? "";

    /// <summary>Seconds into the current clip.</summary>
    public float Time { get; private set; }

    /// <summary>There is a clip, and it hasn't come to rest at its end.</summary>
    public bool IsPlaying { get; private set; }

    public float Speed { get; set; } = 1;

    /// <summary>Keeps playing at time scale 0.</summary>
    public bool IsUnscaled { get; set; }

    /// <summary>False for a plain player of clips, which waits for <see cref="Play"/>.</summary>
    public bool PlaysOnEnable { get; set; } = true;

    /// <summary>While this group is out of sight the looks aren't updated, but events are still called.</summary>
    public SortingGroup? SeenThrough { get; set; }

    internal bool IsListed { get; set; }

    public Animator Add(AnimationClip clip)
    {
        clips.Add(clip);
        if (IsRunning && PlaysOnEnable && clips.Count == 1)
            Enter(clip);
        return this;
    }

    /// <summary>
    /// Lets <paramref name="trigger"/> start the clip <paramref name="to"/>, from any clip or only from the
    /// clip <paramref name="from"/>. A trigger stays set until a transition takes it; of several transitions
    /// the one added first wins.
    /// </summary>
    public Animator OnTrigger(string trigger, string to, string? from = null, Func<bool>? when = null)
    {
        transitions.Add(new Transition(from, to, trigger, when));
        return this;
    }

    /// <summary>Changes to the clip <paramref name="to"/> as soon as <paramref name="condition"/> holds.</summary>
    public Animator When(Func<bool> condition, string to, string? from = null)
    {
        transitions.Add(new Transition(from, to, null, condition));
        return this;
    }

    public void SetTrigger(string name)
    {
        if (!triggers.Contains(name))
            triggers.Add(name);
    }

    public void SetFloat(string name, float value) => (parameters ??= [])[name] = value;

    public void SetBool(string name, bool value) => SetFloat(name, value ? 1 : 0);

    public float GetFloat(string name) => parameters?.GetValueOrDefault(name) ?? 0;

    public bool GetBool(string name) => GetFloat(name) != 0;

    public AnimationClip? FindClip(string name)
    {
        foreach (AnimationClip clip in clips)
        {
            if (clip.Name == name)
                return clip;
        }

        return null;
    }

    /// <summary>Starts a clip from its beginning, and shows that at once. Without a name it is the first clip.</summary>
    public void Play(string? name = null) =>
        Enter(name is null ? clips[0] : FindClip(name) ?? throw new ArgumentException($"There is no clip '{name}'."));

    /// <summary>Leaves the current clip; the looks stay as they are.</summary>
    public void Stop()
    {
        AnimationClip? left = CurrentClip;
        CurrentClip = null;
        IsPlaying = false;
        Time = 0;
        take++;
        left?.Exited?.Invoke();
    }

    /// <summary>Jumps to a moment of the current clip and shows it. The events that it jumps over are not called.</summary>
    public void Seek(float seconds)
    {
        if (CurrentClip is not { } clip)
            return;
        take++;
        Time = clip.Loops && clip.Length > 0 ? Math.Max(0, seconds) % clip.Length : Math.Clamp(seconds, 0, clip.Length);
        IsPlaying = isShowDue = true;
        nextEvent = 0;
        while (nextEvent < clip.Events.Count && clip.Events[nextEvent].Time < Time)
            nextEvent++;
        clip.Sample(Time);
    }

    internal void Advance(float seconds)
    {
        for (int i = 0; i < MostChangesAtOnce && IsRunning && TakeTransition(); i++)
        {
        }

        seconds *= Speed;
        while (IsRunning && IsPlaying && CurrentClip is { } clip)
        {
            float stride = Math.Clamp(seconds, 0, clip.Length - Time);
            bool reachesEnd = seconds >= clip.Length - Time;
            if (!PlayUpTo(clip, reachesEnd ? clip.Length : Time + stride) || !reachesEnd)
                break;
            seconds -= stride;
            LeaveEndOf(clip);
            if (clip.Length <= 0)
                break;
        }

        if (isShowDue && IsRunning && SeenThrough is not { WasSeen: false })
        {
            isShowDue = IsPlaying;
            CurrentClip?.Sample(Time);
        }
    }

    protected override void OnEnable()
    {
        World.Shared<AnimatorRunner>().Enlist(this);
        if (PlaysOnEnable && CurrentClip is null && clips.Count > 0)
            Play();
    }

    protected override void OnDisable()
    {
        triggers.Clear();
        Stop();
    }

    private bool TakeTransition()
    {
        string current = CurrentClipName;
        foreach ((string? from, string to, string? trigger, Func<bool>? condition) in transitions)
        {
            bool applies = (from is null || from == current) && (trigger is null ? to != current : triggers.Contains(trigger));
            if (!applies || condition?.Invoke() == false)
                continue;
            if (trigger is not null)
                triggers.Remove(trigger);
            Play(to);
            return true;
        }

        return false;
    }

    private void Enter(AnimationClip clip)
    {
        Stop();
        CurrentClip = clip;
        Seek(0);
        clip.Entered?.Invoke();
    }

    /// <summary>False when an event has stopped the clip or started another.</summary>
    private bool PlayUpTo(AnimationClip clip, float time)
    {
        int startedTake = take;
        while (nextEvent < clip.Events.Count && clip.Events[nextEvent].Time <= time)
        {
            (Time, Action call) = clip.Events[nextEvent++];
            clip.Sample(Time);
            call();
            if (take != startedTake)
                return false;
        }

        Time = time;
        return true;
    }

    private void LeaveEndOf(AnimationClip clip)
    {
        if (clip.Loops)
        {
            (Time, nextEvent) = (0, 0);
        }
        else if (clip.Next is { } next)
        {
            clip.Sample(clip.Length);
            Play(next);
        }
        else
        {
            IsPlaying = false;
        }
    }

    private readonly record struct Transition(string? From, string To, string? Trigger, Func<bool>? Condition);
}
