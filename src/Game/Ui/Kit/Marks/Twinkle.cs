namespace Greenstack.Game;

/// <summary>A white spark that grows and shrinks. Sparks of different sizes do so at different speeds.</summary>
public sealed class Twinkle(float size) : Icon("ui/spark", size)
{
    protected override void Poll() => Zoom = 0.8f + (0.25f * (float)Math.Sin((FrameTime.RealNow * 3) + Size.X));
}
