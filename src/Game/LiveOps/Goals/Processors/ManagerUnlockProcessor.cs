/*
 * Counts the unlocked managers of the main game in the goal's rarity, where null means any. Each
 * one still locked but within reach leaves one to do.
 */
namespace Greenstack.Game;

/// <summary>Find new managers.</summary>
public sealed class ManagerUnlockProcessor : BaseRarityProcessor
{
    public override double CurrentValue => ManagerStateQuery.Instance.UnlockedManagersByRarity(Rarity, MainGame).Count();

    public override double LeftToDo(GoalSetting row) => SumInReach(row, GameSettingsManager.Settings.Managers, LeftToFind);
}
