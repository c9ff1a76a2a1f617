namespace Greenstack.Game;

/// <summary>The table of rarity colours, and how cards shade them.</summary>
public sealed class RarityColorsPrefab
{
    private RarityColorsPrefab()
    {
    }

    public static RarityColorsPrefab Reference { get; } = new();

    public IReadOnlyDictionary<RarityLevels, Color> Colors { get; } = new Dictionary<RarityLevels, Color>
    {
        [RarityLevels.Common] = Palette.Hex(0x9aa9c6),
        [RarityLevels.Rare] = Palette.Hex(0x35a3f7),
        [RarityLevels.Epic] = Palette.Hex(0xb04df0),
        [RarityLevels.Legendary] = Palette.Hex(0xffb21f),
    };

    /// <summary>Lighter than the common colour, which looks dull as a surface.</summary>
    public Color CommonColorFill { get; } = Palette.Hex(0xabbdd6);

    public float CardBorderDarkenAmount { get; } = 0.3f;

    public float CardBackgroundLightenAmount { get; } = 0.2f;

    public Color GetRarityColor(RarityLevels rarity)
    {
        if (Colors.TryGetValue(rarity, out Color color))
            return color;
        Log.Warning($"Unable to find color for: {rarity}");
        return Color.Black;
    }

    public Color GetRarityFillColor(RarityLevels rarity) =>
        rarity == RarityLevels.Common ? CommonColorFill : GetRarityColor(rarity);
}
