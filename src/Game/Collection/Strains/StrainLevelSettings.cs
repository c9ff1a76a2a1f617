namespace Greenstack.Game;

/// <summary>What a level costs for strains of one rarity, and how many seeds it gives.</summary>
public sealed class StrainLevelSettings : LevelCostSetting
{
    /// <summary>On how many plots the strain may grow at once.</summary>
    public int PlacementLimit;
}
