namespace Greenstack.Engine;

/// <summary>
/// How a puppet stands. Angles are degrees, counter-clockwise for a figure that faces right; 0 hangs straight down.
/// </summary>
public readonly record struct Pose
{
    public LegPose NearLeg { get; init; }

    public LegPose FarLeg { get; init; }

    public ArmPose NearArm { get; init; }

    public ArmPose FarArm { get; init; }

    /// <summary>The turn of everything but the legs.</summary>
    public float Lean { get; init; }

    public float Head { get; init; }

    /// <summary>How far everything but the legs rises.</summary>
    public float Bob { get; init; }

    /// <summary>How far the whole figure rises.</summary>
    public float Rise { get; init; }

    /// <summary>How far both hips move towards each other, as a share of the distance to their middle.</summary>
    public float Narrow { get; init; }

    public static Pose Blend(in Pose from, in Pose to, float share) => new()
    {
        NearLeg = LegPose.Blend(from.NearLeg, to.NearLeg, share),
        FarLeg = LegPose.Blend(from.FarLeg, to.FarLeg, share),
        NearArm = ArmPose.Blend(from.NearArm, to.NearArm, share),
        FarArm = ArmPose.Blend(from.FarArm, to.FarArm, share),
        Lean = float.Lerp(from.Lean, to.Lean, share),
        Head = float.Lerp(from.Head, to.Head, share),
        Bob = float.Lerp(from.Bob, to.Bob, share),
        Rise = float.Lerp(from.Rise, to.Rise, share),
        Narrow = float.Lerp(from.Narrow, to.Narrow, share),
    };
}

/// <param name="Lift">How far the leg is pulled up above its joint, in place of a bent knee.</param>
public readonly record struct LegPose(float Angle, float Lift)
{
    public static LegPose Blend(LegPose from, LegPose to, float share) =>
        new(float.Lerp(from.Angle, to.Angle, share), float.Lerp(from.Lift, to.Lift, share));
}

/// <param name="Lower">Counted from the upper arm.</param>
/// <param name="IsOpen">An open hand holds nothing.</param>
public readonly record struct ArmPose(float Upper, float Lower, bool IsOpen, Prop? Prop)
{
    public static ArmPose Blend(in ArmPose from, in ArmPose to, float share) => (share < 0.5f ? from : to) with
    {
        Upper = float.Lerp(from.Upper, to.Upper, share),
        Lower = float.Lerp(from.Lower, to.Lower, share),
    };
}

/// <summary>A thing in a fist. An upright one doesn't turn with the forearm.</summary>
public sealed record Prop(string Name, string SpriteName, bool IsUpright);
