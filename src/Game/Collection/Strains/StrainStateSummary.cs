namespace Greenstack.Game;

/// <summary>How many strains of each rarity a friend has unlocked.</summary>
public sealed class StrainStateSummary
{
    public int CommonsUnlockedCount;
    public int RaresUnlockedCount;
    public int EpicsUnlockedCount;
    public int LegendariesUnlockedCount;

    public int TotalStrainUnlocked => CommonsUnlockedCount + RaresUnlockedCount + EpicsUnlockedCount + LegendariesUnlockedCount;
}
