namespace Greenstack.Engine;

/// <summary>Clicks in quick succession at one spot. Players aim the first, and have no time to see what the others hit.</summary>
internal sealed class ClickRun
{
    /// <summary>
    /// The seconds without a finger that end a run. Three clicks a second are still one, even if they are uneven.
    /// </summary>
    private const double Rest = 0.45;

    /// <summary>A hurried hand doesn't hold still.</summary>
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

    /// <summary>The run has hit nothing else, and hasn't yet got what it wanted.</summary>
    public bool IsMeantFor(IPressable target) => wish == target;

    /// <summary>The run has got what it wanted; later clicks are strays.</summary>
    public void Settle() => wish = null;

    public void EndFrame(bool isFingerDown) => rested = isFingerDown ? 0 : rested + FrameTime.WatchedDelta;
}
