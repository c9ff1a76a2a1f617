namespace Greenstack.Game;

/// <summary>Keeps its object next to another.</summary>
public sealed class TransformFollowTarget : UIWorldAnchor
{
    public Vector2 Offset { get; set; }

    protected override Vector2? Goal => base.Goal + Offset;
}
