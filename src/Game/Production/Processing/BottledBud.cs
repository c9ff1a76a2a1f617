namespace Greenstack.Game;

/// <summary>A bottle on the belt.</summary>
/// <param name="BudSprite">The strain on its label.</param>
/// <param name="IsSuper">It was made while a manager's super bottles ran, and is larger.</param>
internal readonly record struct BottledBud(Sprite? BudSprite, RarityLevels Rarity, bool IsSuper);
