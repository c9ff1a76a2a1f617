namespace Greenstack.Engine;

/// <summary>A toggle whose knob slides along its track, to the right for "on".</summary>
public class Switch : Toggle
{
    private const float SlideSeconds = 0.12f;

    private readonly Widget knob;
    private float? slid;

    public Switch(Widget knob, Func<bool>? isOn = null, Action<bool>? onChange = null)
        : base(isOn, onChange)
    {
        this.knob = AddChild(knob.Pin(Anchor.Center));
        PressedZoom = 1;
    }

    /// <summary>How far the knob moves from the middle to either side.</summary>
    public float Travel { get; set; } = 14;

    protected bool IsSliding => slid is > 0 and < 1;

    protected override void Poll()
    {
        base.Poll();
        float goal = IsOn ? 1 : 0;
        float step = (float)FrameTime.UnscaledDelta / SlideSeconds;
        slid = slid is { } now ? Math.Clamp(goal, now - step, now + step) : goal;
        knob.Offset = new Vector2(MathHelper.SmoothStep(-Travel, Travel, slid.Value), 0);
    }
}
