/*
 * Measures the summed levels of the main game's strains in the goal's rarity, or in any.
 */
namespace Greenstack.Game;

/// <summary>Gain levels of strains.</summary>
public sealed class StrainUpgradeProcessor : BaseRarityProcessor
{
    public override double CurrentValue => StrainStateQuery.Instance.StrainLevelSumByRarity(Rarity, MainGame);

    /// <summary>
    /// A legendary goal is only offered once a legendary strain is unlocked, since there would be
    /// nothing to upgrade before.
    /// </summary>
    public override bool IsPlayerEligible(GoalSetting row) =>
        base.IsPlayerEligible(row)
        && (row.GoalTarget != nameof(RarityLevels.Legendary)
            || StrainStateQuery.Instance.UnlockedStrainsByRarity(RarityLevels.Legendary, MainGame).Count() > 0);

    public override double LeftToDo(GoalSetting row) => SumInReach(row, GameSettingsManager.Settings.Strains, LevelsLeft);
}
