namespace Greenstack.Game;

/// <summary>Keeps its object on top of another.</summary>
public class UIWorldAnchor : Follower
{
    public SceneObject? Target { get; set; }

    protected override Vector2? Goal => Target.OrNull()?.WorldPosition;
}
