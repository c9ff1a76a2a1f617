namespace Greenstack.Engine;

public static class Easing
{
    private const float Overshoot = 1.70158f;

    /// <summary>How much of the way is done after a share of the time. It is exact at both ends and rests beyond them.</summary>
    public static float At(this Ease ease, float share) => share switch
    {
        <= 0 => 0,
        >= 1 => 1,
        _ => Shape(ease, share),
    };

    private static float Shape(Ease ease, float t) => ease switch
    {
        Ease.InSine => 1 - MathF.Cos(t * MathHelper.PiOver2),
        Ease.OutSine => MathF.Sin(t * MathHelper.PiOver2),
        Ease.InOutSine => InOut(Ease.InSine, t),
        Ease.InQuad => t * t,
        Ease.OutQuad => Out(Ease.InQuad, t),
        Ease.InOutQuad => InOut(Ease.InQuad, t),
        Ease.InCubic => t * t * t,
        Ease.OutCubic => Out(Ease.InCubic, t),
        Ease.InOutCubic => InOut(Ease.InCubic, t),
        Ease.InBack => t * t * (((Overshoot + 1) * t) - Overshoot),
        Ease.OutBack => Out(Ease.InBack, t),
        Ease.OutBounce => Bounce(t * 2.75f),
        Ease.OutElastic => 1 - (MathF.Pow(2, -10 * t) * MathF.Cos(t * MathF.Tau / 0.3f)),
        _ => t,
    };

    private static float Out(Ease easeIn, float t) => 1 - Shape(easeIn, 1 - t);

    private static float InOut(Ease easeIn, float t) => t < 0.5f ? Shape(easeIn, 2 * t) / 2 : (1 + Out(easeIn, (2 * t) - 1)) / 2;

    /// <summary>A fall that takes one unit of time, then three hops, each half as long as the one before.</summary>
    private static float Bounce(float time)
    {
        (float summit, float halfLength) = time switch
        {
            < 1 => (0, 1),
            < 2 => (1.5f, 0.5f),
            < 2.5f => (2.25f, 0.25f),
            _ => (2.625f, 0.125f),
        };
        return 1 - (halfLength * halfLength) + ((time - summit) * (time - summit));
    }
}
