namespace Greenstack.Engine;

internal enum TweenKind
{
    Pause,
    Glide,
    Punch,
    Shake,
    Sequence,
}

/// <summary>Everything a tween was asked to do.</summary>
internal struct TweenPlan
{
    public TweenKind Kind;
    public object? Target;
    public ITweenProperty? Property;
    public string? Id;

    public Vector2 From;
    public bool HasFrom;

    /// <summary>The end value, or how far a punch or shake reaches.</summary>
    public Vector2 To;

    public float Seconds;
    public float Delay;
    public Ease Ease;
    public bool IsUnscaled;

    /// <summary>How many times it runs; below 0 for ever.</summary>
    public int Loops;
    public bool IsYoyo;

    public int Swings;

    /// <summary>A punch's elasticity, a shake's randomness.</summary>
    public float Looseness;
    public int Seed;

    public Action<float>? OnValue;
    public Action? OnUpdate;
    public Action? OnComplete;
}
