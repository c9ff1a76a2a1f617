namespace Greenstack.Game;

/// <summary>Makes its button repeat while it is held, faster and faster. Its click still comes on release.</summary>
public sealed class ButtonPressAndHold(Action? onHoldTriggered = null) : Component
{
    private static readonly float[] TimeSteps =
    [
        0.4f, 0.12f, 0.108f, 0.097f, 0.087f, 0.079f, 0.071f, 0.064f, 0.057f,
        0.052f, 0.046f, 0.042f, 0.038f, 0.034f, 0.031f, 0.027f, 0.025f, 0.022f,
    ];

    private double pressStart;

    public Action? OnHoldTriggered { get; set; } = onHoldTriggered;

    /// <summary>How long a press lasts before it counts as a hold. This gives a finger time to start scrolling.</summary>
    public float Patience { get; init; }

    public int TimeStepIndex { get; private set; }

    /// <summary>In real seconds.</summary>
    public double TimeLastTriggered { get; private set; } = double.NegativeInfinity;

    /// <summary>
    /// This press has repeated. It is still true during the click that ends the press, which should then be ignored.
    /// </summary>
    public bool IsHolding => TimeStepIndex > 1;

    public float NextTriggerTime => TimeSteps[Math.Min(TimeStepIndex, TimeSteps.Length - 1)];

    protected override void OnUpdate()
    {
        if (Owner is not Button { IsPressed: true, IsEnabled: true })
        {
            TimeStepIndex = 0;
            pressStart = FrameTime.RealNow;
        }
        else if (FrameTime.RealNow - pressStart >= Patience && FrameTime.RealNow - TimeLastTriggered > NextTriggerTime)
        {
            TimeLastTriggered = FrameTime.RealNow;
            if (++TimeStepIndex > 1)
                OnHoldTriggered?.Invoke();
        }
    }

    protected override void OnDisable() => TimeStepIndex = 0;
}
