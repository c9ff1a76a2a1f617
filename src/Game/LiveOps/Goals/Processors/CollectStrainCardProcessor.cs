/*
 * Measures strain cards the way its manager counterpart does, with Pick choosing one rarity or the
 * sum and CardsLeft answering unlimited or zero.
 */
namespace Greenstack.Game;

/// <summary>Collect strain cards.</summary>
public sealed class CollectStrainCardProcessor : BaseRarityProcessor
{
    public override double CurrentValue => Pick(static rarity => GameState.StrainCardsCollected(rarity));

    public override double LeftToDo(GoalSetting row) => CardsLeft(row, GameSettingsManager.Settings.Strains);
}
