/*
 * Counts the unlocked strains of the main game in the goal's rarity, where null means any. Each
 * one still locked but within reach leaves one to do.
 */
namespace Greenstack.Game;

/// <summary>Find new strains.</summary>
public sealed class StrainUnlockProcessor : BaseRarityProcessor
{
    public override double CurrentValue => StrainStateQuery.Instance.UnlockedStrainsByRarity(Rarity, MainGame).Count();

    public override double LeftToDo(GoalSetting row) => SumInReach(row, GameSettingsManager.Settings.Strains, LeftToFind);
}
