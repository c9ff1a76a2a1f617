namespace Greenstack.Engine;

/// <summary>A level that moves evenly between 1 and 0.</summary>
internal sealed class Fader
{
    private float seconds;

    public float Level { get; private set; } = 1;

    /// <summary>Whether the level is at 1 or on its way there.</summary>
    public bool IsOpen { get; private set; } = true;

    public bool IsShut => !IsOpen && Level == 0;

    public void Move(bool open, float fadeSeconds)
    {
        IsOpen = open;
        seconds = fadeSeconds;
        Advance(0);
    }

    public void Advance(float elapsed)
    {
        float step = seconds > 0 ? elapsed / seconds : 1;
        Level = Math.Clamp(Level + (IsOpen ? step : -step), 0, 1);
    }
}
