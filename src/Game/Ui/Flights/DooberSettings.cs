namespace Greenstack.Game;

/// <summary>Describes one flight of reward icons.</summary>
public readonly record struct DooberSettings()
{
    /// <summary>Where the icons go back to.</summary>
    public PoolManager? PoolManager { get; init; }

    public Sprite? Sprite { get; init; }

    public SceneObject? TargetTransform { get; init; }

    /// <summary>What pulses when an icon arrives.</summary>
    public SceneObject? Pulsate { get; init; }

    /// <summary>Played by each icon of a burst as it arrives.</summary>
    public string? HitSound { get; init; }

    /// <summary>What the icon stands for, if it chooses its own picture.</summary>
    public string? Data { get; init; }

    public float StartScale { get; init; } = 1;

    /// <summary>For a linear flight.</summary>
    public float EndScale { get; init; } = 0.8f;

    /// <summary>The shape of a burst. If there is none, a single icon flies in a straight line.</summary>
    public RadialDooberSettings? RadialSettings { get; init; }
}
