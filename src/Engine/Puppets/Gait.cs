namespace Greenstack.Engine;

/// <summary>
/// Turns the distance that a puppet has covered into rounds of its walk, so that a planted foot stays where it is.
/// </summary>
internal struct Gait()
{
    /// <summary>Above this many rounds a second, steps grow longer instead of quicker.</summary>
    private const float BriskPace = 3;

    /// <summary>Any faster and the legs would only flicker, so the feet slide instead.</summary>
    private const float FastestPace = 5;

    private const float LongestStretch = 1.6f;
    private const float AdaptingSeconds = 0.1f;

    private float stretch = 1;

    /// <summary>The rounds of the walk that cover <paramref name="strides"/> usual strides; negative ones go backwards.</summary>
    public float Walk(float strides, float seconds)
    {
        if (seconds <= 0)
            return 0;
        float wanted = Math.Clamp(MathF.Abs(strides) / seconds / BriskPace, 1, LongestStretch);
        stretch = float.Lerp(stretch, wanted, Math.Min(1, seconds / AdaptingSeconds));
        return Math.Clamp(strides / stretch, -FastestPace * seconds, FastestPace * seconds);
    }

    /// <summary>
    /// Spreads the legs as far as the longer step needs, and lowers the figure so that they still reach the floor.
    /// </summary>
    public readonly Pose Stretch(in Pose pose, float legLength)
    {
        if (stretch < 1.001f)
            return pose;
        (LegPose near, float nearGap) = Spread(pose.NearLeg, legLength);
        (LegPose far, float farGap) = Spread(pose.FarLeg, legLength);
        float hurry = stretch - 1;
        float drop = Math.Min(nearGap, farGap);
        return pose with { NearLeg = near, FarLeg = far, Rise = pose.Rise - drop, Lean = pose.Lean - (8 * hurry) };
    }

    private readonly (LegPose Leg, float Gap) Spread(LegPose leg, float legLength)
    {
        float angle = MathHelper.ToRadians(leg.Angle);
        float wider = MathF.Asin(Math.Clamp(MathF.Sin(angle) * stretch, -1, 1));
        return (leg with { Angle = MathHelper.ToDegrees(wider) }, legLength * (MathF.Cos(angle) - MathF.Cos(wider)));
    }
}
