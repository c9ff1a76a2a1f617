namespace Greenstack.Game;

/// <summary>Puts its object at a point of the main camera's view whenever it is shown, and if asked keeps it there.</summary>
public sealed class AttachTransformToAnchor : Follower
{
    /// <summary>In the viewport.</summary>
    public Vector2 Anchor { get; set; }

    public bool PositionOnUpdate { get; set; }

    protected override Vector2? Goal => Camera.Main?.ViewportToWorld(Anchor);

    protected override bool KeepsFollowing => PositionOnUpdate;
}
