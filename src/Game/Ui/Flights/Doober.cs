/*
 * Carries one icon across the screen, leaving the shape of the path to subclasses. Setup arms the
 * flight, OnUpdate lets the delay run out, releases the icon once and then calls Fly each frame,
 * and Land hands the icon back to the pool named in the settings. The same object flies again
 * later, so Setup has to clear what the last flight left behind.
 */
namespace Greenstack.Game;

/// <summary>One flying reward icon. It waits invisibly for its release, flies, and returns to its pool.</summary>
public abstract class Doober : Component
{
    private const float IconSize = 34;

    private DooberOrigin origin;
    private bool isReleased;

    public Icon Icon { get; } = new Icon(null, IconSize).Pin(Anchor.BottomLeft, handle: Anchor.Center);

    public Vector2 ScreenPosition { get => Icon.Offset; protected set => Icon.Offset = value; }

    protected DooberSettings Settings { get; private set; }

    /// <summary>Seconds since the release.</summary>
    protected float Age { get; private set; }

    protected Vector2 Start { get; private set; }

    /// <summary>Where the target is, or was last seen if its screen has closed since.</summary>
    protected Vector2 TargetScreenPos { get; private set; }

    public void Setup(in DooberSettings settings, DooberOrigin from, float delay)
    {
        Settings = settings;
        origin = from;
        // With a delay of 0.3, Age starts at -0.3 and reaches zero at the release, so one number
        // serves as countdown and flight clock.
        Age = -delay;
        isReleased = false;
        Icon.Sprite = settings.Sprite;
        Icon.Alpha = 0;
        Icon.Rotation = 0;
        FollowTarget();
    }

    protected override void OnUpdate()
    {
        Age += FrameTime.SmoothDelta;
        if (Age < 0)
            return;
        if (!isReleased)
        {
            isReleased = true;
            Icon.Alpha = 1;
            // Read only now, so the flight starts where the origin is after the delay.
            Start = origin.ScreenPoint;
            FollowTarget();
            OnReleased();
        }

        Fly();
    }

    protected abstract void OnReleased();

    protected abstract void Fly();

    protected void Land() => Settings.PoolManager?.Put(Icon);

    protected void FollowTarget()
    {
        if (Settings.TargetTransform.OrNull() is { } target)
            TargetScreenPos = DooberOrigin.ScreenPointOf(target);
    }

    protected void PulseTarget()
    {
        if (Settings.Pulsate.OrNull() is not { } target)
            return;
        // Icons may land within the half second a pulse takes; two sequences would then pull at
        // the same zoom.
        target.KillTweens();
        target.Zoom = 1;
        Tweens.Sequence(target)
            .Append(target.TweenZoom(1.2f, 0.1f).Eased(Ease.OutSine))
            .Append(target.TweenZoom(1, 0.4f).Eased(Ease.OutSine));
    }
}
