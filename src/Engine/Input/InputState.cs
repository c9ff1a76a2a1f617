namespace Greenstack.Engine;

/// <summary>
/// What the player does. The window, or a test, reports events as they come; each frame then sees one steady picture.
/// </summary>
public sealed class InputState
{
    /// <summary>How far a mouse moves when somebody merely leans on the table.</summary>
    private const float Tremor = 3;

    private readonly List<Touch> reported = [];
    private readonly List<Touch> touches = [];
    private List<Key> reportedKeys = [];
    private List<Key> keys = [];
    private string reportedText = "";
    private float reportedWheel;
    private double lastTouchTime = double.NegativeInfinity;
    private double lastMoveTime = double.NegativeInfinity;
    private Vector2 restingPlace;

    public static InputState Current => World.Shared<InputState>();

    /// <summary>This frame's fingers, oldest first. One is still listed in the frame in which it ends.</summary>
    public ReadOnlyList<Touch> Touches => new(touches);

    /// <summary>The keys that went down for this frame, in order.</summary>
    public ReadOnlyList<Key> Keys => new(keys);

    public string TypedText { get; private set; } = "";

    /// <summary>The notches that the wheel turned for this frame; positive is away from the player, "up".</summary>
    public float Wheel { get; private set; }

    /// <summary>Where the mouse is, pressed or not.</summary>
    public Vector2 MousePosition { get; set; }

    /// <summary>Real seconds since a finger was last down, the wheel turned or a key was pressed.</summary>
    public double SecondsSinceTouch => FrameTime.RealNow - lastTouchTime;

    /// <summary>Real seconds since the player did any of that, or moved the mouse.</summary>
    public double SecondsAtRest => Math.Min(SecondsSinceTouch, FrameTime.RealNow - lastMoveTime);

    public bool WentDown(Key key) => keys.Contains(key);

    /// <summary>Like <see cref="WentDown"/>, but whoever asks later in the frame doesn't hear of the key.</summary>
    public bool Take(Key key) => keys.Remove(key);

    public void Press(int fingerId, Vector2 position) => Report(fingerId, position, TouchPhase.Began);

    public void Move(int fingerId, Vector2 position) => Report(fingerId, position, TouchPhase.Moved);

    public void Release(int fingerId, Vector2 position) => Report(fingerId, position, TouchPhase.Ended);

    public void Cancel(int fingerId, Vector2 position) => Report(fingerId, position, TouchPhase.Cancelled);

    public void PressKey(Key key) => reportedKeys.Add(key);

    public void Type(string text) => reportedText += text;

    public void TurnWheel(float notches) => reportedWheel += notches;

    internal void BeginFrame()
    {
        (keys, reportedKeys) = (reportedKeys, keys);
        reportedKeys.Clear();
        (TypedText, reportedText) = (reportedText, "");
        (Wheel, reportedWheel) = (reportedWheel, 0);

        for (int i = touches.Count - 1; i >= 0; i--)
        {
            if (touches[i].IsOver)
                touches.RemoveAt(i);
            else
                touches[i] = touches[i] with { Delta = Vector2.Zero, Phase = TouchPhase.Stationary };
        }

        int taken = 0;
        while (taken < reported.Count && TryApply(reported[taken]))
            taken++;
        reported.RemoveRange(0, taken);
        if (touches.Count > 0 || keys.Count > 0 || Wheel != 0)
            lastTouchTime = FrameTime.RealNow;
        if (Vector2.Distance(MousePosition, restingPlace) > Tremor)
            (restingPlace, lastMoveTime) = (MousePosition, FrameTime.RealNow);
    }

    private void Report(int fingerId, Vector2 position, TouchPhase phase) =>
        reported.Add(new Touch(fingerId, position, default, phase));

    /// <summary>False when the event must wait, because a finger's beginning and its end each get a frame of their own.</summary>
    private bool TryApply(Touch report)
    {
        for (int i = 0; i < touches.Count; i++)
        {
            Touch known = touches[i];
            if (known.FingerId != report.FingerId)
                continue;
            if (known.Phase == TouchPhase.Began || known.IsOver)
                return false;
            if (report.Phase == TouchPhase.Began)
            {
                // The end of its last touch was never reported.
                touches[i] = known with { Phase = TouchPhase.Cancelled };
                return false;
            }

            if (report.IsOver || report.Position != known.Position)
            {
                Vector2 delta = known.Delta + report.Position - known.Position;
                touches[i] = report with { Delta = delta, Phase = report.IsOver ? report.Phase : TouchPhase.Moved };
            }

            return true;
        }

        if (report.Phase == TouchPhase.Began)
            touches.Add(report);
        return true;
    }
}
