namespace Greenstack.Game;

/// <summary>Stops and restarts scaled time, for a control or an animation to call.</summary>
public sealed class Pause : Component
{
    public bool CallPauseOnStart { get; init; }

    public void PauseTime() => FrameTime.Scale = 0;

    public void UnPause() => FrameTime.Scale = 1;

    protected override void OnStart()
    {
        if (CallPauseOnStart)
            PauseTime();
    }
}
