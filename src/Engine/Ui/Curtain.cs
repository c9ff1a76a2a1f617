namespace Greenstack.Engine;

/// <summary>
/// Hides what is below it, and lets nothing there be pressed, until all its pictures have loaded, so that it appears in one
/// piece. Mostly they are there from the start, and then it costs no time.
/// </summary>
public sealed class Curtain : Widget
{
    /// <summary>
    /// A screen that took longer to appear would seem broken, so any pictures that are still missing fade in later.
    /// </summary>
    private const double LongestWait = 2;

    private bool isOpen;
    private bool isWaiting;
    private double? firstWait;
    private double lastWait = double.NegativeInfinity;

    /// <summary>How long it takes to appear if it had to wait.</summary>
    public float FadeSeconds { get; init; } = 0.1f;

    /// <summary>Nobody can have seen anything below it before this moment of <see cref="FrameTime.WatchedNow"/>.</summary>
    public double InSightFrom { get; private set; } = double.NegativeInfinity;

    public override bool IsInteractableInScene => !isWaiting && base.IsInteractableInScene;

    internal override void DrawBranch(DrawList list)
    {
        double now = FrameTime.RealNow;
        if (!isOpen && Alpha > 0)
        {
            InSightFrom = FrameTime.WatchedNow;
            isOpen = now - (firstWait ??= now) > LongestWait || IsArtThere(list);
            isWaiting = !isOpen;
            if (isWaiting)
            {
                lastWait = now;
                return;
            }
        }

        DrawFaded(list, (float)Math.Min(1, (now - lastWait) / FadeSeconds));
    }

    // Drawing is what requests the pixels, and at alpha 0 it leaves no trace.
    private bool IsArtThere(DrawList list)
    {
        int lateBefore = list.LateSprites;
        DrawFaded(list, 0);
        return list.LateSprites == lateBefore;
    }

    private void DrawFaded(DrawList list, float alpha)
    {
        float outerAlpha = list.Alpha;
        list.Alpha *= alpha;
        base.DrawBranch(list);
        list.Alpha = outerAlpha;
    }
}
