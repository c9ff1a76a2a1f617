namespace Greenstack.Game;

/// <summary>Counts the scaled seconds for which it runs, and acts on its object when they reach the delay.</summary>
public abstract class AfterDelay(float delay) : Component
{
    protected float Elapsed { get; set; }

    protected abstract void Act();

    protected override void OnUpdate()
    {
        Elapsed += FrameTime.Delta;
        if (Elapsed >= delay)
            Act();
    }
}
