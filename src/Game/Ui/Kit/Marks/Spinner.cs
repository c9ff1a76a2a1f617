/*
 * Derives an icon's angle from the clock at each poll.
 */
namespace Greenstack.Game;

/// <summary>Turns while something loads.</summary>
public sealed class Spinner(float size = 32) : Icon("icons/loading", size)
{
    /// <summary>
    /// A full turn takes 1.2 seconds.
    /// </summary>
    private const float DegreesPerSecond = 300;

    protected override void Poll() => Rotation = (float)(-FrameTime.RealNow * DegreesPerSecond % 360);
}
