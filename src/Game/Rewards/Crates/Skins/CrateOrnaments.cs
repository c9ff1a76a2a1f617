namespace Greenstack.Game;

/// <summary>The glitter on the better crates. Each ornament sits in the middle of a crate that is 156 wide.</summary>
public static class CrateOrnaments
{
    public static SceneObject Twinkle() => Emitting(new ParticleStyle
    {
        Sprites = ["ui/spark", "ui/spark-small"],
        Rate = 3,
        Area = new Vector2(170, 120),
        Lifetime = (0.7f, 1.1f),
        Speed = default,
        Zoom = (0.3f, 0.6f),
    });

    /// <summary>The golden sparks that rise from a crate won with a trophy.</summary>
    public static SceneObject TrophyCrate() => Emitting(new ParticleStyle
    {
        Sprites = ["ui/spark", "ui/spark-dot"],
        Colors = [Palette.Gold, Color.White],
        Rate = 10,
        Area = new Vector2(170, 80),
        Lifetime = (1, 1.6f),
        Speed = (25, 60),
        Direction = (80, 100),
        Zoom = (0.25f, 0.5f),
    });

    private static SceneObject Emitting(ParticleStyle style) =>
        new SceneObject().With(new ParticleEmitter(style) { PlaysOnEnable = true });
}
