/*
 * Alternates between waiting for LoopDelay and sweeping for Duration, starting with a wait; both
 * phases are timed by t, which restarts at each change.
 */
namespace Greenstack.Game;

/// <summary>Sweeps a shine across a button, with a pause between the sweeps.</summary>
public sealed class ButtonShineAnimation : Component
{
    private float t;

    public enum AnimStates
    {
        Idle,
        Animating,
    }

    public required SceneObject Shine { get; init; }

    public float StartX { get; set; } = 150;

    public float EndX { get; set; } = -150;

    public float Duration { get; set; } = 1;

    public float LoopDelay { get; set; } = 2;

    public AnimStates AnimState { get; private set; }

    protected override void OnUpdate()
    {
        t += FrameTime.SmoothDelta;
        bool isSweeping = AnimState == AnimStates.Animating;
        // With the defaults, t = 0.25 puts the shine at 75. A frame that reaches or passes
        // Duration lands exactly on EndX.
        if (isSweeping)
            Shine.X = t < Duration ? float.Lerp(StartX, EndX, t / Duration) : EndX;
        if (t >= (isSweeping ? Duration : LoopDelay))
        {
            t = 0;
            AnimState = isSweeping ? AnimStates.Idle : AnimStates.Animating;
        }
    }
}
