namespace Greenstack.Game;

/// <summary>Confetti and sparks that drift down over a celebration, in a rectangle around the widget's place.</summary>
public sealed class Confetti : Widget
{
    public static readonly IReadOnlyList<string> Pieces = [.. Enumerable.Range(1, 7).Select(number => $"ui/confetti-{number}")];

    private readonly ParticleEmitter burst = new(new ParticleStyle
    {
        Sprites = Pieces,
        Burst = 36,
        Lifetime = (1.2f, 1.9f),
        Speed = (260, 720),
        Direction = (10, 170),
        Rotation = (0, 360),
        Spin = (-300, 300),
        Gravity = 420,
        Drag = 2,
    });

    public Confetti(float width, float height)
    {
        ParticleStyle drift = Drift(width, height);
        var sparks = new ParticleStyle
        {
            Sprites = ["ui/spark"],
            Rate = 4,
            Area = drift.Area * 0.8f,
            Lifetime = (0.8f, 1.3f),
            Speed = default,
            Zoom = (0.5f, 1),
        };
        AddChildWith(new ParticleEmitter(drift) { PlaysOnEnable = true });
        AddChildWith(new ParticleEmitter(sparks) { PlaysOnEnable = true });
        AddChildWith(burst);
    }

    /// <summary>Pieces that appear all over a rectangle and sway down.</summary>
    public static ParticleStyle Drift(float width, float height) => new()
    {
        Sprites = Pieces,
        Rate = 8,
        Area = new Vector2(width, height),
        Lifetime = (2, 3),
        Speed = (20, 45),
        Direction = (260, 280),
        Rotation = (0, 360),
        Spin = (-90, 90),
        Sway = 8,
    };

    /// <summary>Throws a handful from the middle.</summary>
    public void Burst() => burst.Play();
}
