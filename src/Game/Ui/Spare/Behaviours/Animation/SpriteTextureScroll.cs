namespace Greenstack.Game;

/// <summary>One of two strips that leapfrog each other into an endless downward scroll.</summary>
public sealed class SpriteTextureScroll : Component
{
    /// <summary>The step of each frame.</summary>
    public static readonly Vector2 ScrollSpeed = new(0, -0.3f);

    /// <summary>The height at which this strip jumps above its partner.</summary>
    public float yTarget;

    /// <summary>The partner strip.</summary>
    public SpriteRenderer? sprite;

    protected override void OnUpdate()
    {
        Owner.Position += Affine.At(Vector2.Zero, Owner.Rotation).Apply(ScrollSpeed);
        if (Owner.Y > yTarget || sprite.OrNull() is not { } partner)
            return;
        float above = partner.Owner.WorldPosition.Y + partner.WorldBounds.Height + ScrollSpeed.Y;
        Owner.WorldPosition = Owner.WorldPosition with { Y = above };
    }
}
