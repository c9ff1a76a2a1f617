/*
 * Fills in the strain-specific steps of LevelPurchase: which record to raise, whether cards can be
 * bought, and how success is celebrated.
 */
namespace Greenstack.Game;

/// <summary>The purchase of a strain's next level.</summary>
public sealed class StrainUpgrade(StrainSetting strain) : LevelPurchase(strain, strain.Name)
{
    protected override StrainState State => GameState.FindOrCreateStrainState(strain.Key);

    protected override bool AreCardsOnSale => DefaultSettings.CanPurchaseStrainCard;

    protected override bool TryLevelUp()
    {
        if (!State.LevelUp())
            return false;

        // Comes after LevelUp because the popup reads its figures from the raised level.
        PopupController.Required.Get<PopupStrainUpgraded>().ShowForStrain(strain);
        return true;
    }

    protected override void OfferCards() => LazyPurchase.OfferCards(strain, Buy);
}
