namespace Greenstack.Game;

/// <summary>The shimmer behind a jar or a bottle of a strain that is better than common.</summary>
internal static class RarityGlow
{
    public const string SpriteName = "ui/glow";

    /// <summary>Makes the sprite about 70 units across.</summary>
    public const float Zoom = 0.24f;

    public static Color Of(RarityLevels rarity) => rarity switch
    {
        RarityLevels.Rare => Palette.Hex(0x35a3f7, 0.7f),
        RarityLevels.Epic => Palette.Hex(0xb04df0, 0.8f),
        RarityLevels.Legendary => Palette.Hex(0xffb21f),
        _ => Color.Transparent,
    };
}
