namespace Greenstack.Game;

/// <summary>A sprite fitted into a square.</summary>
public class Icon : Image
{
    /// <param name="sprite">Null for one that is set later.</param>
    public Icon(string? sprite, float size)
    {
        if (sprite is not null)
            SetSprite(sprite);
        this.Sized(size);
    }
}
