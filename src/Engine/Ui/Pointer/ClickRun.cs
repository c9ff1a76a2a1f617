namespace Greenstack.Engine;

/// <summary>
/// Clicks in quick succession at one spot. Players aim the first, and have no time to see what the others hit. Two thumbs have a
/// run each.
/// </summary>
/// <param name="wish">What the first click hits.</param>
internal sealed class ClickRun(IPressable? wish)
{
    /// <summary>
    /// The seconds without a finger that end a run. Three clicks a second are still one, even if they are uneven.
    /// </summary>
    private const double Rest = 0.45;

    /// <summary>A hurried hand doesn't hold still.</summary>
    private const float Reach = 24;

    private const double DoubleClickSeconds = 0.35;
    private const float DoubleClickReach = 8;

    private Vector2 lastPoint;
    private double lastTouch;
    private (IPressable? Target, Vector2 Point, double Time) lastPress = (null, default, double.NegativeInfinity);

    public bool IsOver => FrameTime.WatchedNow - lastTouch > Rest;

    public bool Reaches(Vector2 point) => Vector2.Distance(point, lastPoint) < Reach;

    /// <summary>Every press counts, whether it was answered or not.</summary>
    public void Add(IPressable? target, Vector2 point)
    {
        wish = target == wish ? target : null;
        lastPoint = point;
        Hold();
    }

    /// <summary>Call this every frame while the finger is down.</summary>
    public void Hold() => lastTouch = FrameTime.WatchedNow;

    /// <summary>The run has hit nothing else, and hasn't yet got what it wanted.</summary>
    public bool IsMeantFor(IPressable target) => wish == target;

    /// <summary>The run has got what it wanted; later clicks are strays.</summary>
    public void Settle() => wish = null;

    /// <summary>
    /// The first half of a double click has put something else under the pointer, such as a screen's shade or a price. Nobody
    /// aimed at that.
    /// </summary>
    public bool IsStray(IPressable? target, Vector2 point) =>
        target != lastPress.Target
        && FrameTime.WatchedNow - lastPress.Time < DoubleClickSeconds
        && Vector2.Distance(point, lastPress.Point) < DoubleClickReach;

    public void NotePress(IPressable? target, Vector2 point) => lastPress = (target, point, FrameTime.WatchedNow);
}
