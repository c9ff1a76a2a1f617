namespace Greenstack.Game;

/// <summary>Find new managers.</summary>
public sealed class ManagerUnlockProcessor : BaseRarityProcessor
{
    public override double CurrentValue => SumOverManagers(GameState.AllManagers, Rarity, static _ => 1);

    public override bool IsPlayerEligible(GoalSetting row) =>
        base.IsPlayerEligible(row) && IsAnyLeftToFind(row, GameSettingsManager.Settings.Managers, GameState.AllManagers);
}
