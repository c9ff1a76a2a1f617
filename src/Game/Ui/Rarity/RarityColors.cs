namespace Greenstack.Game;

/// <summary>The colour of each rarity.</summary>
public static class RarityColors
{
    public static Color Lookup(RarityLevels rarity) => RarityColorsPrefab.Reference.GetRarityColor(rarity);
}
