namespace Greenstack.Game;

/// <summary>Find new strains.</summary>
public sealed class StrainUnlockProcessor : BaseRarityProcessor
{
    public override double CurrentValue => StrainStateQuery.Instance.UnlockedStrainsByRarity(Rarity, MainGame).Count();

    public override bool IsPlayerEligible(GoalSetting row) =>
        base.IsPlayerEligible(row) && IsAnyLeftToFind(row, GameSettingsManager.Settings.Strains, GameState.AllStrains);
}
