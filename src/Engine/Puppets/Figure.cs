namespace Greenstack.Engine;

/// <summary>One look of a puppet: its sprites, and its joints in units from between its feet.</summary>
public sealed record Figure
{
    public const float UsualLegLength = 38;

    public required string Name { get; init; }

    /// <summary>What the names of its six parts begin with, such as "people/worker".</summary>
    public required string SpritePrefix { get; init; }

    /// <summary>The head, for a person who wears another's body.</summary>
    public string? Face { get; init; }

    public required string OpenHand { get; init; }

    public Vector2 Head { get; init; }

    public Vector2 Torso { get; init; }

    public Vector2 NearShoulder { get; init; }

    public Vector2 FarShoulder { get; init; }

    public Vector2 NearHip { get; init; }

    public Vector2 FarHip { get; init; }

    /// <summary>Where the tail of a speech bubble belongs.</summary>
    public Vector2 Bubble { get; init; }

    public float LegLength { get; init; }

    /// <summary>What this person carries when a pose gives the hand nothing else to do.</summary>
    public Prop? NearProp { get; init; }

    public Prop? FarProp { get; init; }
}

/// <summary>The joints of a <see cref="BustPuppet"/>, in units from the middle of its lower edge.</summary>
public sealed record BustFigure(string Name, Vector2 Neck, Vector2 Elbow, IReadOnlyList<string> Moods);
