namespace Greenstack.Engine;

/// <summary>
/// Clicks that follow each other at one spot. Whoever makes them aimed the first, and hasn't had the time to see what
/// the others hit.
/// </summary>
internal sealed class ClickRun
{
    /// <summary>In seconds without a finger. Three clicks a second are a run, also from an uneven hand.</summary>
    private const double Rest = 0.45;

    /// <summary>A hand in haste doesn't hold still.</summary>
    private const float Reach = 24;

    private IPressable? wish;
    private Vector2 lastPoint;
    private double rested = double.PositiveInfinity;

    /// <summary>Every press counts, whether it was answered or not.</summary>
    public void Add(IPressable? target, Vector2 point)
    {
        bool continues = rested < Rest && Vector2.Distance(point, lastPoint) < Reach;
        wish = !continues || target == wish ? target : null;
        lastPoint = point;
    }

    /// <summary>The run has met nothing else, and hasn't got what it was begun for.</summary>
    public bool IsMeantFor(IPressable target) => wish == target;

    /// <summary>What the run goes on to hit was never aimed at.</summary>
    public void Settle() => wish = null;

    public void EndFrame(bool isFingerDown) => rested = isFingerDown ? 0 : rested + FrameTime.WatchedDelta;
}
