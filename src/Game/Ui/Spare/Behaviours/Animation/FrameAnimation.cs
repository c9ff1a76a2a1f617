namespace Greenstack.Game;

/// <summary>A flip-book of objects, of which one is active at a time.</summary>
public sealed class FrameAnimation : Component
{
    private float step;

    public required IReadOnlyList<SceneObject> Frames { get; init; }

    public int FrameIndex { get; set; }

    /// <summary>Seconds a frame.</summary>
    public float Speed { get; set; } = 0.03f;

    protected override void OnUpdate()
    {
        step += FrameTime.SmoothDelta;
        if (step <= Speed || Frames.Count == 0)
            return;
        step = 0;
        FrameIndex = (FrameIndex + 1) % Frames.Count;
        for (int i = 0; i < Frames.Count; i++)
            Frames[i].Active = i == FrameIndex;
    }
}
