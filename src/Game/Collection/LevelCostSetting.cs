namespace Greenstack.Game;

/// <summary>What it takes to bring a strain or a manager of one rarity to one level.</summary>
public abstract class LevelCostSetting : BaseNonComponent
{
    public RarityLevels Rarity;

    /// <summary>The level that the row leads to.</summary>
    public int Level;

    public int CardsRequired;
    public double TokinCost;
}
