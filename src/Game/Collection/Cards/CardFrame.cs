namespace Greenstack.Game;

/// <summary>
/// A card's picture, drawn about its pivot instead of being fitted: jewels and wings reach beyond the card, each rarity's
/// by another amount, and the card itself must stay in place.
/// </summary>
public sealed class CardFrame : Image
{
    protected override void Draw(DrawList list)
    {
        if (Sprite is { } picture)
            list.Add(picture, LocalToWorld, Color);
    }
}
