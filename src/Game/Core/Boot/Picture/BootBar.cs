namespace Greenstack.Game;

/// <summary>
/// The boot's progress bar, with the van driving at the end of the green part. It moves smoothly, but never runs ahead.
/// </summary>
public sealed class BootBar : Widget
{
    private const float SharePerSecond = 1.6f;
    private const float VanBehindEnd = 22;

    private readonly Bar bar = new(Tone.Green);
    private readonly Image van = new("outdoor/van");

    public BootBar() => this.Holding(van.Wide(96).Pin(Anchor.TopLeft, 0, 4, Anchor.Bottom), bar);

    public float Progress { get; set; }

    public bool HasArrived => bar.Share >= Progress;

    protected override void Poll()
    {
        bar.Share = Math.Min(Progress, bar.Share + (SharePerSecond * FrameTime.Delta));
        float rattle = (float)Math.Sin(FrameTime.RealNow * 22) * 0.6f;
        van.Offset = new Vector2(Math.Max(VanBehindEnd, (Size.X * bar.Share) - VanBehindEnd), rattle);
    }
}
