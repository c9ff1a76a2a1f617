/*
 * Measures the cards collected of the goal's rarity, or the sum over the rarities if its target is
 * any. What is left is either unlimited or zero.
 */
namespace Greenstack.Game;

/// <summary>Collect manager cards.</summary>
public sealed class CollectManagerCardProcessor : BaseRarityProcessor
{
    public override double CurrentValue => Pick(static rarity => GameState.ManagerCardsCollected(rarity));

    public override double LeftToDo(GoalSetting row) => CardsLeft(row, GameSettingsManager.Settings.Managers);
}
