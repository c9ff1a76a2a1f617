namespace Greenstack.Game;

/// <summary>Asks a curve how long it lasts.</summary>
public static class AnimationCurveExtensions
{
    public static float TimeAtLastFrame(this Curve curve) => curve.Duration;
}
