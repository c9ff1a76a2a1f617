namespace Greenstack.Game;

/// <summary>Tints an image, a label or a sprite in a rarity's colour. Set <see cref="Rarity"/>, then refresh.</summary>
public sealed class RarityColorSetter : BaseComponent
{
    public RarityLevels Rarity { get; set; }

    public Image? Image { get; init; }

    public SpriteRenderer? SpriteRenderer { get; init; }

    public UILabel? Label { get; init; }

    public float ColorAlpha { get; set; } = 1;

    public void Refresh()
    {
        var color = new Color(RarityColors.Lookup(Rarity), ColorAlpha);
        Image?.Color = color;
        SpriteRenderer?.Color = color;
        Label?.color = color;
    }
}
