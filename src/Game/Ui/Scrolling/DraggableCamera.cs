namespace Greenstack.Game;

/// <summary>Moves the camera up and down the shop: it follows the finger, glides on, and springs back from the ends.</summary>
public sealed class DraggableCamera : BaseComponent
{
    /// <summary>How far a finger can pull the view past an end. The resistance grows on the way there.</summary>
    public const float MaxScrollPastEdge = 140;

    private const float WheelStep = 110;
    private const float SlowestGlide = 2;

    /// <summary>A slower glide is as good as over.</summary>
    private const float SlowestToStop = 400;

    private const float SpringRest = 0.05f;

    private float momentumDampner = 0.01f;
    private float springStrength = 10;
    private float? springTarget;
    private Tween scrolling;
    private bool mPressed;

    public Camera Camera { get; } = new();

    /// <summary>The part of the world that can be looked at; <see cref="GameScrollingArea"/> sets it.</summary>
    public BoxCollider? rootBoundsCollider { get; set; }

    /// <summary>The speed of the glide, in units a second.</summary>
    public Vector2 currentMomentum { get; set; }

    /// <summary>
    /// The view is moving by itself, so a finger that comes down means to stop it. The wheel's short moves don't count.
    /// </summary>
    public bool IsUnderWay => scrolling.IsRunning || Math.Abs(currentMomentum.Y) > SlowestToStop;

    /// <summary>The lowest height of the camera at which the view stays inside the bounds.</summary>
    public float CameraMinY => rootBoundsCollider?.WorldBounds.Bottom + Camera.OrthographicSize ?? float.NegativeInfinity;

    public float CameraMaxY => rootBoundsCollider?.WorldBounds.Top - Camera.OrthographicSize ?? float.PositiveInfinity;

    /// <summary>Whatever value is set, the camera goes back to the dispensary.</summary>
    public Vector2 NormalizedPosition
    {
        set => Owner.Position = new Vector2(ShopLayout.CenterX, 0);
    }

    /// <summary>The shortest move of a rectangle after which, on each axis, it lies within an area or covers it.</summary>
    public static Vector2 ConstrainRect(Vector2 minRect, Vector2 maxRect, Vector2 minArea, Vector2 maxArea)
    {
        (Vector2 toMin, Vector2 toMax) = (minArea - minRect, maxArea - maxRect);
        return Vector2.Clamp(Vector2.Zero, Vector2.Min(toMin, toMax), Vector2.Max(toMin, toMax));
    }

    /// <summary>Holding stops every movement. Letting go sends the view back if it is past an end.</summary>
    public void Press(bool isPressed)
    {
        mPressed = isPressed;
        if (!isPressed)
        {
            ConstrainToBounds(immediate: false);
            return;
        }

        currentMomentum = Vector2.Zero;
        springTarget = null;
        Owner.KillTweens();
    }

    /// <summary>One movement of a finger, in world units.</summary>
    public void Drag(Vector2 delta, float deltaTime)
    {
        float step = -delta.Y;
        float past = CalculateConstrainOffset().Y;
        if (past * step > 0)
            step *= 0.5f * Math.Max(0, 1 - (Math.Abs(past) / MaxScrollPastEdge));
        currentMomentum = new Vector2(0, deltaTime > 0 ? step / deltaTime : 0);
        Owner.Y += step;
        LimitOvershoot();
    }

    public void TurnWheel(float notches)
    {
        if (mPressed)
            return;
        Owner.KillTweens();
        SpringTo((springTarget ?? Owner.Y) + (notches * WheelStep));
    }

    /// <summary>Travels until <paramref name="y"/> is as near the view's middle as the bounds allow. A finger stops it.</summary>
    public Tween ScrollTo(float y, float seconds)
    {
        Press(true);
        mPressed = false;
        scrolling = Owner.TweenY(Confine(y), seconds).Eased(Ease.InOutSine);
        return scrolling;
    }

    /// <summary>The nearest height at which the view leaves the bounds by no more than <paramref name="slack"/>.</summary>
    public float Confine(float y, float slack = 0)
    {
        // If the bounds are lower than the view, the two limits swap, and the bounds must stay inside the view.
        return Math.Clamp(y, Math.Min(CameraMinY, CameraMaxY) - slack, Math.Max(CameraMinY, CameraMaxY) + slack);
    }

    /// <summary>Brings the view inside the bounds; false when it is there already.</summary>
    public bool ConstrainToBounds(bool immediate)
    {
        if (CalculateConstrainOffset() == Vector2.Zero)
            return false;
        if (immediate)
            Owner.Y = Confine(Owner.Y);
        else if (!scrolling.IsRunning)
            SpringTo(springTarget ?? Owner.Y);
        return true;
    }

    /// <summary>How far the view lies outside the bounds.</summary>
    public Vector2 CalculateConstrainOffset() =>
        ConstrainRect(new(Owner.X, CameraMinY), new(Owner.X, CameraMaxY), Owner.Position, Owner.Position);

    protected override void OnAttach()
    {
        Owner.Add(Camera);
        NormalizedPosition = Vector2.Zero;
    }

    protected override void OnStart()
    {
        Listen(GameEvents.OnGameConfigReloaded, ReadSettings);
        ReadSettings();
    }

    protected override void OnUpdate()
    {
        if (mPressed)
            return;
        if (Math.Abs(currentMomentum.Y) > SlowestGlide)
            Glide(FrameTime.SmoothDelta);
        else if (springTarget is { } target)
            Spring(target, FrameTime.SmoothDelta);
    }

    private void ReadSettings()
    {
        momentumDampner = DefaultSettings.ScrollingMomentumDampner;
        springStrength = DefaultSettings.ScrollingSpringStrength;
    }

    private void Glide(float seconds)
    {
        Owner.Y += currentMomentum.Y * seconds;
        currentMomentum *= Math.Max(0, 1 - (momentumDampner * seconds));
        LimitOvershoot();
        ConstrainToBounds(immediate: false);
    }

    private void SpringTo(float y)
    {
        springTarget = Confine(y);
        currentMomentum = Vector2.Zero;
    }

    private void Spring(float target, float seconds)
    {
        Owner.Y = MathHelper.Lerp(Owner.Y, target, 1 - MathF.Exp(-springStrength * seconds));
        if (Math.Abs(Owner.Y - target) < SpringRest)
        {
            Owner.Y = target;
            springTarget = null;
        }
    }

    private void LimitOvershoot() => Owner.Y = Confine(Owner.Y, MaxScrollPastEdge);
}
