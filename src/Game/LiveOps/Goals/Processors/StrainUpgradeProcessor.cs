namespace Greenstack.Game;

/// <summary>Gain levels of strains.</summary>
public sealed class StrainUpgradeProcessor : BaseRarityProcessor
{
    public override double CurrentValue => SumOverStrains(Rarity, static strain => strain.Level);

    public override bool IsPlayerEligible(GoalSetting row) =>
        base.IsPlayerEligible(row)
        && (row.GoalTarget != nameof(RarityLevels.Legendary) || SumOverStrains(RarityLevels.Legendary, static _ => 1) > 0);
}
