namespace Greenstack.Game;

/// <summary>Drifts sideways, and goes back to its emitter's pool when it has left the sky.</summary>
public class MovingOutdoorElement : OutdoorSceneElement
{
    private float ownSpeed;

    /// <summary>Units per second; negative to the left.</summary>
    public float Speed { get; init; }

    /// <summary>How far each crossing's speed may lie above or below <see cref="Speed"/>.</summary>
    public float SpeedVariance { get; init; }

    public bool DestroyWhenOutOfBounds { get; init; } = true;

    public override void OnEmitted() => ownSpeed = Speed + Jitter.Range(-SpeedVariance, SpeedVariance);

    public void MoveByTime(float seconds) => Owner.X += ownSpeed * seconds;

    protected override void OnUpdate()
    {
        MoveByTime(FrameTime.SmoothDelta);
        if (DestroyWhenOutOfBounds && IsOutOfBounds)
            Owner.Active = false;
    }
}
