namespace Greenstack.Game;

/// <summary>A part of a staged screen: it shows once the time that the screen hands in has reached its delay.</summary>
public sealed class DelayStart(float timer) : Component
{
    public float Delay => timer;

    public void SetTime(float t) => Owner.Active = t >= timer;
}
