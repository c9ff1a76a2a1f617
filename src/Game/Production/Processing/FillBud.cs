namespace Greenstack.Game;

/// <summary>One bud of the hopper's heap; without a picture while nothing is planted.</summary>
public readonly record struct FillBud(Sprite? Sprite, RarityLevels rarity);
