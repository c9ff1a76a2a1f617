namespace Greenstack.Engine;

/// <summary>
/// What the player does. The window, or a test, reports events as they come; each frame then sees one steady picture. Only one
/// finger counts at a time, and the newest takes over.
/// </summary>
public sealed class InputState
{
    /// <summary>How far a mouse moves when somebody merely leans on the table.</summary>
    private const float Tremor = 3;

    /// <summary>A finger that was down for longer when the next one came wasn't tapping, but holding on or resting.</summary>
    private const double LongestTap = 0.25;

    private const double AnswerSeconds = 0.5;

    private static readonly Predicate<Touch> IsPress = static touch => touch.Phase == TouchPhase.Began;

    /// <summary>What has been reported but not seen by a frame: the end of the current touch, then whole ones.</summary>
    private readonly List<Touch> reported = [];
    private readonly List<Touch> touches = [];
    private List<Key> reportedKeys = [];
    private List<Key> keys = [];
    private string reportedText = "";
    private float reportedWheel;
    private double lastPressTime;
    private double lastTouchTime = double.NegativeInfinity;
    private double lastMoveTime = double.NegativeInfinity;
    private Vector2 restingPlace;

    public static InputState Current => World.Shared<InputState>();

    /// <summary>This frame's touch, if there is one. It is still listed in the frame in which it ends.</summary>
    public ReadOnlyList<Touch> Touches => new(touches);

    /// <summary>The keys that went down for this frame, in order.</summary>
    public ReadOnlyList<Key> Keys => new(keys);

    public string TypedText { get; private set; } = "";

    /// <summary>The notches that the wheel turned for this frame; positive is away from the player, "up".</summary>
    public float Wheel { get; private set; }

    /// <summary>Where the mouse is, pressed or not.</summary>
    public Vector2 MousePosition { get; set; }

    /// <summary>How long the player has watched since a finger was last down, the wheel turned or a key was pressed.</summary>
    public double SecondsSinceTouch => FrameTime.WatchedNow - lastTouchTime;

    /// <summary>How long the player has watched without doing any of that or moving the mouse.</summary>
    public double SecondsAtRest => Math.Min(SecondsSinceTouch, FrameTime.WatchedNow - lastMoveTime);

    /// <summary>What happens so soon after a click or a key answers it. Anything later takes the player by surprise.</summary>
    public bool IsBeingAnswered => SecondsSinceTouch < AnswerSeconds;

    private Touch? Latest => reported.Count > 0 ? reported[^1] : touches.Count > 0 ? touches[0] : null;

    public bool WentDown(Key key) => keys.Contains(key);

    /// <summary>Like <see cref="WentDown"/>, but whoever asks later in the frame doesn't hear of the key.</summary>
    public bool Take(Key key) => keys.Remove(key);

    public void Press(long fingerId, Vector2 position)
    {
        if (Latest is { IsOver: false } touch)
        {
            // Thumbs that tap in turns often overlap. The same finger can only be back because its end was never reported.
            bool isTap = touch.FingerId != fingerId && FrameTime.WatchedNow - lastPressTime < LongestTap;
            reported.Add(touch with { Phase = isTap ? TouchPhase.Ended : TouchPhase.Cancelled });
        }

        // Each click takes two frames, so a slow computer would fall further and further behind a quick hand.
        int oldest = reported.FindIndex(IsPress);
        int next = reported.FindIndex(oldest + 1, IsPress);
        if (next > oldest)
            reported.RemoveRange(oldest, next - oldest);

        reported.Add(new Touch(fingerId, position, default, TouchPhase.Began));
        lastPressTime = FrameTime.WatchedNow;
    }

    public void Move(long fingerId, Vector2 position) => Follow(fingerId, position, TouchPhase.Moved);

    public void Release(long fingerId, Vector2 position) => Follow(fingerId, position, TouchPhase.Ended);

    /// <summary>Ends the touch without a click, whichever finger it is.</summary>
    public void CancelTouch()
    {
        if (Latest is { IsOver: false } touch)
            reported.Add(touch with { Phase = TouchPhase.Cancelled });
    }

    public void PressKey(Key key) => reportedKeys.Add(key);

    public void Type(string text) => reportedText += text;

    public void TurnWheel(float notches) => reportedWheel += notches;

    internal void BeginFrame()
    {
        (keys, reportedKeys) = (reportedKeys, keys);
        reportedKeys.Clear();
        (TypedText, reportedText) = (reportedText, "");
        (Wheel, reportedWheel) = (reportedWheel, 0);

        if (touches is [{ IsOver: false } touch])
            touches[0] = touch with { Delta = Vector2.Zero, Phase = TouchPhase.Stationary };
        else
            touches.Clear();

        int taken = 0;
        while (taken < reported.Count && TryApply(reported[taken]))
            taken++;
        reported.RemoveRange(0, taken);
        if (touches.Count > 0 || keys.Count > 0 || Wheel != 0)
            lastTouchTime = FrameTime.WatchedNow;
        if (Vector2.Distance(MousePosition, restingPlace) > Tremor)
            (restingPlace, lastMoveTime) = (MousePosition, FrameTime.WatchedNow);
    }

    private void Follow(long fingerId, Vector2 position, TouchPhase phase)
    {
        if (Latest is { IsOver: false } touch && touch.FingerId == fingerId)
            reported.Add(new Touch(fingerId, position, default, phase));
    }

    /// <summary>False when the event must wait, because a touch's beginning and its end each get a frame of their own.</summary>
    private bool TryApply(Touch report)
    {
        if (report.Phase == TouchPhase.Began)
        {
            if (touches.Count > 0)
                return false;
            touches.Add(report);
            return true;
        }

        Touch known = touches[0];
        if (known.Phase == TouchPhase.Began)
            return false;
        if (report.IsOver || report.Position != known.Position)
        {
            Vector2 delta = known.Delta + report.Position - known.Position;
            touches[0] = report with { Delta = delta, Phase = report.IsOver ? report.Phase : TouchPhase.Moved };
        }

        return true;
    }
}
