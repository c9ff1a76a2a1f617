namespace Greenstack.Game;

public enum EmitFrequencyType
{
    Once,
    Loop,
    LoopVariance,
}

/// <summary>
/// Sends things across the sky from one of its sides. They are made once and reused, so a sky that is left alone for hours
/// creates no garbage.
/// </summary>
public sealed class OutdoorSceneEmitter : Component
{
    public EmitFrequencyType LoopType { get; init; }

    /// <summary>Seconds between two emissions.</summary>
    public float Frequency { get; init; }

    public float FrequencyVariance { get; init; }

    /// <summary>Starts with the sky as full as if it had been running for <see cref="PreWarmSeconds"/>.</summary>
    public bool PreWarmOnStart { get; init; }

    public float PreWarmSeconds { get; init; } = 30;

    public bool EmitOnStart { get; init; } = true;

    /// <summary>Its elements come from the right.</summary>
    public bool IsInMaxPosition { get; init; }

    /// <summary>Each on an object of its own, at the height at which it flies.</summary>
    public OutdoorSceneElement[] ElementPool { get; init; } = [];

    public float TimeSinceEmit { get; private set; }

    public float NextEmitTime { get; private set; }

    public int EmitCount { get; private set; }

    /// <summary>Sends off any element that isn't already flying; null if there is none.</summary>
    public OutdoorSceneElement? Emit()
    {
        TimeSinceEmit = 0;
        ChooseInterval();
        for (int i = 0, first = Jitter.Index(ElementPool.Length); i < ElementPool.Length; i++)
        {
            OutdoorSceneElement element = ElementPool[(first + i) % ElementPool.Length];
            if (element.Owner.Active)
                continue;
            EmitCount++;
            element.Owner.X = IsInMaxPosition ? OutdoorSceneController.MaX : OutdoorSceneController.MinX;
            element.Owner.Active = true;
            element.OnEmitted();
            return element;
        }

        return null;
    }

    protected override void OnAttach()
    {
        // They wake with the sky and only then go into the pool, since the first waking is the expensive one.
        foreach (OutdoorSceneElement element in ElementPool)
            Owner.AddChild(element.Owner);
    }

    protected override void OnStart()
    {
        foreach (OutdoorSceneElement element in ElementPool)
            element.Owner.Active = false;
        if (PreWarmOnStart)
            PreWarm();
        else if (EmitOnStart)
            Emit();
        else
            ChooseInterval();
    }

    protected override void OnUpdate() => Pass(FrameTime.SmoothDelta);

    private OutdoorSceneElement? Pass(float seconds)
    {
        if (LoopType == EmitFrequencyType.Once && EmitCount > 0)
            return null;
        TimeSinceEmit += seconds;
        return TimeSinceEmit >= NextEmitTime ? Emit() : null;
    }

    private void PreWarm()
    {
        Emit();
        for (int second = 0; second <= PreWarmSeconds; second++)
            (Pass(1) as MovingOutdoorElement)?.MoveByTime(second);
    }

    private void ChooseInterval() => NextEmitTime =
        Frequency + (LoopType == EmitFrequencyType.LoopVariance ? Jitter.Range(-FrequencyVariance, FrequencyVariance) : 0);
}
