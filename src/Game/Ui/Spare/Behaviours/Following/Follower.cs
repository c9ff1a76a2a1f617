namespace Greenstack.Game;

/// <summary>Puts its object on a moving point, both with the frame's updates and after them, so that it never lags.</summary>
public abstract class Follower : Component
{
    /// <summary>In the world; null leaves the object where it is.</summary>
    protected abstract Vector2? Goal { get; }

    protected virtual bool KeepsFollowing => true;

    protected override void OnEnable() => MoveToGoal();

    protected override void OnUpdate() => Follow();

    protected override void OnLateUpdate() => Follow();

    private void Follow()
    {
        if (KeepsFollowing)
            MoveToGoal();
    }

    private void MoveToGoal()
    {
        if (Goal is { } goal)
            Owner.WorldPosition = goal;
    }
}
