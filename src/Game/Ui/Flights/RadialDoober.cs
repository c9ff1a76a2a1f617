/*
 * Blends two motions by Age: a quick spread from Start to a random point, and a curve-driven pull
 * to the target. OnReleased picks that point and rearms the hit; Fly then poses the icon, pulses
 * the target once and lands.
 */
namespace Greenstack.Game;

/// <summary>An icon of a burst. It follows a target that moves.</summary>
public class RadialDoober : Doober
{
    private const float SpreadSeconds = 0.25f;

    private RadialDooberSettings shape;
    private Vector2 appearScreenTargetPos;
    private float spinSpeed;
    private bool hasHitHud;

    protected override void OnReleased()
    {
        shape = Settings.RadialSettings ?? new RadialDooberSettings();
        (float sin, float cos) = MathF.SinCos(Jitter.Range(0, MathF.Tau));
        // The square root spreads icons evenly over the disc instead of crowding its middle: a
        // roll of 0.25 gives half the radius, 30 of 60.
        appearScreenTargetPos = Start + (new Vector2(cos, sin) * shape.EmitRadius * MathF.Sqrt(Jitter.Range(0, 1)));
        spinSpeed = Jitter.Index(2) * shape.SpinSpeed;
        hasHitHud = false;
    }

    protected override void Fly()
    {
        FollowTarget();
        Vector2 spread = Vector2.Lerp(Start, appearScreenTargetPos, Ease.OutCubic.At(Math.Min(Age / SpreadSeconds, 1)));
        ScreenPosition = Vector2.Lerp(spread, TargetScreenPos, Math.Clamp(shape.MoveAnimCurve.Evaluate(Age), 0, 1));
        Icon.Zoom = shape.ScaleAnimCurve.Evaluate(Age) * Settings.StartScale;
        Icon.Rotation = spinSpeed * Age;

        if (!hasHitHud && Age >= shape.TargetHitTime)
        {
            hasHitHud = true;
            if (Settings.HitSound is { Length: > 0 } sound)
                SoundManager.Play(sound);
            PulseTarget();
        }

        // With the default shape the hit comes at 0.8 s and landing just after 0.9 s.
        if (Age > shape.MoveAnimCurve.Duration)
            Land();
    }
}
