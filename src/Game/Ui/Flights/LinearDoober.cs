namespace Greenstack.Game;

/// <summary>A single icon that glides silently to where its target was when it set off.</summary>
public sealed class LinearDoober : Doober
{
    /// <summary>Units a second.</summary>
    private const float DooberSpeed = 800;

    private float duration;

    protected override void OnReleased() => duration = Vector2.Distance(Start, TargetScreenPos) / DooberSpeed;

    protected override void Fly()
    {
        bool hasArrived = Age >= duration;
        float share = hasArrived ? 1 : Ease.InOutSine.At(Age / duration);
        ScreenPosition = Vector2.Lerp(Start, TargetScreenPos, share);
        Icon.Zoom = float.Lerp(Settings.StartScale, Settings.EndScale, share);
        if (!hasArrived)
            return;
        PulseTarget();
        Land();
    }
}
