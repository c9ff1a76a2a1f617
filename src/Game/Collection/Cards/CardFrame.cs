namespace Greenstack.Game;

/// <summary>
/// A card's picture, drawn around its pivot instead of being fitted. Jewels and wings reach beyond the card, by a different
/// amount for each rarity, and the card itself must stay in place.
/// </summary>
public sealed class CardFrame : Image
{
    protected override void Draw(DrawList list)
    {
        if (Sprite is { } picture)
            list.Add(picture, LocalToWorld, Color);
    }
}
