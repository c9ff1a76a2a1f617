namespace Greenstack.Game;

/// <summary>How rare a strain, a manager or a boost is.</summary>
public enum RarityLevels
{
    Common = 0,
    Rare = 1,
    Epic = 2,
    Legendary = 3,
}
