namespace Greenstack.Engine;

/// <summary>What a <see cref="ParticleEmitter"/> throws, and how. Pairs are the least and the most; angles are degrees.</summary>
public sealed record ParticleStyle
{
    /// <summary>Sprite names; each particle takes one.</summary>
    public required IReadOnlyList<string> Sprites { get; init; }

    /// <summary>Each particle takes one.</summary>
    public IReadOnlyList<Color> Colors { get; init; } = [Color.White];

    /// <summary>How many are thrown at once when it starts to play.</summary>
    public int Burst { get; init; }

    /// <summary>How many follow per second, for <see cref="StreamSeconds"/>.</summary>
    public float Rate { get; init; }

    public float StreamSeconds { get; init; } = float.PositiveInfinity;

    /// <summary>The size of the rectangle around the emitter in which they appear.</summary>
    public Vector2 Area { get; init; }

    public (float Min, float Max) Lifetime { get; init; } = (0.6f, 0.9f);

    public (float Min, float Max) Speed { get; init; } = (60, 140);

    /// <summary>0 is to the right, 90 upwards.</summary>
    public (float Min, float Max) Direction { get; init; } = (0, 360);

    public (float Min, float Max) Zoom { get; init; } = (1, 1);

    public (float Min, float Max) Rotation { get; init; }

    /// <summary>Degrees a second.</summary>
    public (float Min, float Max) Spin { get; init; }

    /// <summary>The pull downwards, in units a second squared.</summary>
    public float Gravity { get; init; }

    /// <summary>How quickly the air slows them down: at 1, to about a third of their speed within a second.</summary>
    public float Drag { get; init; }

    /// <summary>How far they drift from side to side, as snow and confetti do.</summary>
    public float Sway { get; init; }

    /// <summary>By the share of its life that has passed.</summary>
    public Curve ZoomOverLife { get; init; } = new((0, 0.3f), (0.15f, 1, Ease.OutQuad));

    public Curve AlphaOverLife { get; init; } = new((0.65f, 1), (1, 0));
}
