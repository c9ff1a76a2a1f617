/*
 * Runs the level purchase of one manager and shows the result in the upgrade popup.
 */
namespace Greenstack.Game;

/// <summary>The purchase of a manager's next level.</summary>
public sealed class ManagerUpgrade(ManagerSetting manager) : LevelPurchase(manager, manager.Name)
{
    protected override ManagerState State => GameState.FindOrCreateManagerState(manager.Key);

    protected override bool AreCardsOnSale => DefaultSettings.CanPurchaseManagerCard;

    protected override bool TryLevelUp()
    {
        // Must be collected before LevelUp: afterwards the next level is already one further on,
        // and the popup would show the wrong gains.
        List<AbilityChange> changes = AbilityChange.OfNextLevel(manager, State);
        if (!State.LevelUp())
            return false;

        PopupController.Required.Get<PopupManagerUpgrade>().ShowForManager(manager, changes);
        return true;
    }

    protected override void OfferCards() => LazyPurchase.OfferCards(manager, Buy);
}
