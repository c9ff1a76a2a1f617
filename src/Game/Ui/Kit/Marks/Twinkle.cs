namespace Greenstack.Game;

/// <summary>A white spark that swells and shrinks. Sparks of different sizes don't keep time.</summary>
public sealed class Twinkle(float size) : Icon("ui/spark", size)
{
    protected override void Poll() => Zoom = 0.8f + (0.25f * (float)Math.Sin((FrameTime.RealNow * 3) + Size.X));
}
