namespace Greenstack.Game;

/// <summary>How one bud looks, so that it stays the same when it passes from its flight to the belt.</summary>
internal readonly record struct BudLook(Sprite Sprite, float Rotation, float Zoom)
{
    public void ApplyTo(SpriteRenderer picture)
    {
        picture.Sprite = Sprite;
        picture.Owner.Rotation = Rotation;
        picture.Owner.Zoom = Zoom;
    }
}
