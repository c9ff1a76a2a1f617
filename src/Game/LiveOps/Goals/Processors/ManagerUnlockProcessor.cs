namespace Greenstack.Game;

/// <summary>Find new managers.</summary>
public sealed class ManagerUnlockProcessor : BaseRarityProcessor
{
    public override double CurrentValue => ManagerStateQuery.Instance.UnlockedManagersByRarity(Rarity, MainGame).Count();

    public override bool IsPlayerEligible(GoalSetting row) =>
        base.IsPlayerEligible(row) && IsAnyLeftToFind(row, GameSettingsManager.Settings.Managers, GameState.AllManagers);
}
