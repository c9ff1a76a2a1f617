namespace Greenstack.Game;

/// <summary>Find new strains.</summary>
public sealed class StrainUnlockProcessor : BaseRarityProcessor
{
    public override double CurrentValue => SumOverStrains(Rarity, static _ => 1);

    public override bool IsPlayerEligible(GoalSetting row) =>
        base.IsPlayerEligible(row) && IsAnyLeftToFind(row, GameSettingsManager.Settings.Strains, GameState.AllStrains);
}
