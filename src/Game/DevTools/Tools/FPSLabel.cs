namespace Greenstack.Game;

/// <summary>Shows the frame rate, multiplied by the time scale.</summary>
public sealed class FPSLabel(Label label, float updateInterval = 0.5f) : Component
{
    private double accum;
    private int frames;
    private double timeLeft = 0.5;

    protected override void OnUpdate()
    {
        // Real time, since the game's stands still at a time scale of 0.
        double seconds = FrameTime.UnscaledDelta;
        if (seconds <= 0)
            return;
        timeLeft -= seconds;
        accum += FrameTime.Scale / seconds;
        frames++;
        if (timeLeft > 0)
            return;
        label.Text = $"{accum / frames:0.} fps";
        timeLeft = updateInterval;
        accum = 0;
        frames = 0;
    }
}
