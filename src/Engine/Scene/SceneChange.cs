/*
 * Carries one queued scene change: SceneLoader calls Prepare on the head of its queue each time it
 * advances, and Apply once that returns true.
 */
namespace Greenstack.Engine;

/// <summary>The loading or unloading of a scene, to be polled.</summary>
public sealed class SceneChange
{
    private readonly Func<float>? readiness;
    private readonly Action apply;

    internal SceneChange(Func<float>? readiness, Action apply)
    {
        this.readiness = readiness;
        this.apply = apply;
    }

    public float Progress { get; private set; }

    public bool IsDone { get; private set; }

    internal bool Prepare()
    {
        // Without a readiness function, progress is 1 at the first poll.
        Progress = Math.Clamp(readiness?.Invoke() ?? 1, 0, 1);
        return Progress >= 1;
    }

    internal void Apply()
    {
        apply();
        // Stays false if apply throws.
        IsDone = true;
    }
}
