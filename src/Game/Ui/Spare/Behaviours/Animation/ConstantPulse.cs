namespace Greenstack.Game;

/// <summary>Makes its object grow and shrink evenly. New bounds take effect at the next turn.</summary>
public sealed class ConstantPulse : Component
{
    public float minimum;
    public float maximum;

    /// <summary>Sweeps a second.</summary>
    public float speed = 0.1f;

    public bool isPulsing;

    private float t;
    private float startScale;
    private float endScale;

    /// <summary>Whether the next sweep will grow or shrink the object.</summary>
    private bool isExpanding;

    public void ToggleDirection()
    {
        (startScale, endScale) = isExpanding ? (minimum, maximum) : (maximum, minimum);
        isExpanding = !isExpanding;
    }

    protected override void OnStart()
    {
        startScale = minimum;
        endScale = maximum;
    }

    protected override void OnUpdate()
    {
        if (!isPulsing)
            return;
        Owner.Zoom = float.Lerp(startScale, endScale, t);
        t += speed * FrameTime.SmoothDelta;
        if (t <= 1)
            return;
        ToggleDirection();
        t = 0;
    }
}
