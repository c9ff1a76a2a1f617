namespace Greenstack.Game;

/// <summary>A part of a staged screen: it appears once the time that the screen passes in has reached its delay.</summary>
public sealed class DelayStart(float timer) : Component
{
    public float Delay => timer;

    public void SetTime(float t) => Owner.Active = t >= timer;
}
