namespace Greenstack.Game;

/// <summary>Measures the sprite of its object.</summary>
public sealed class DisplayBounds : Component
{
    public float Width { get; private set; }

    protected override void OnStart() => Width = Owner.Find<SpriteRenderer>()?.WorldBounds.Size.X ?? 0;
}
