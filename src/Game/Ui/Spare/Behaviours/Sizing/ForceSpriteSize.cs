namespace Greenstack.Game;

/// <summary>Keeps its object at a fixed scale.</summary>
public sealed class ForceSpriteSize : Component
{
    public Vector2 Size { get; set; }

    protected override void OnStart() => Owner.Scale = Size;

    protected override void OnFixedUpdate() => Owner.Scale = Size;
}
