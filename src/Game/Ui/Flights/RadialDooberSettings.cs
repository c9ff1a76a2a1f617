namespace Greenstack.Game;

/// <summary>The shape of a burst of icons, which pop up around their source and then rush to the target.</summary>
public readonly record struct RadialDooberSettings()
{
    private static readonly Curve DefaultMove = new((0.25f, 0), (0.8f, 1, Ease.InCubic), (0.9f, 1));
    private static readonly Curve DefaultScale = new((0, 0.2f), (0.22f, 1.15f, Ease.OutBack), (0.8f, 0.85f), (0.9f, 0.3f));

    public int ObjectCount { get; init; } = 6;

    /// <summary>How much of the way to the target is done after how many seconds. The icon disappears at the last key.</summary>
    public Curve MoveAnimCurve { get; init; } = DefaultMove;

    public Curve ScaleAnimCurve { get; init; } = DefaultScale;

    public float EmitRadius { get; init; } = 60;

    /// <summary>The seconds over which the icons are released.</summary>
    public float EmitDuration { get; init; } = 0.6f;

    /// <summary>Degrees a second. Only about half of the icons spin.</summary>
    public float SpinSpeed { get; init; } = 160;

    public float TargetHitTime { get; init; } = 0.8f;

    public float ReleaseInterval => Math.Min(EmitDuration / ObjectCount, 0.1f);
}
