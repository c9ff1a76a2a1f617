namespace Greenstack.Game;

/// <summary>White rays that turn slowly behind something special. They take a tint.</summary>
public sealed class Rays(float size) : Icon("ui/burst", size)
{
    private const float DegreesPerSecond = 6;

    protected override void Poll() => Rotation = (float)(-FrameTime.RealNow * DegreesPerSecond % 360);
}
