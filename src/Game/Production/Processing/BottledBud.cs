namespace Greenstack.Game;

/// <summary>A bottle on the belt.</summary>
/// <param name="BudValue">The stock that went into it.</param>
/// <param name="BudSprite">The strain on its label.</param>
/// <param name="IsSuper">It was made while a manager's super bottles were active, and is larger.</param>
internal readonly record struct BottledBud(double BudValue, Sprite? BudSprite, RarityLevels Rarity, bool IsSuper);
