/*
 * Takes a purchase that is already paid, looks its product up as a gem offer and then as a store
 * package, and for the match starts the flying icons and sends one analytics event.
 * PurchaseCollected handles gem offers itself and hands packages to CollectPackage, which adds to
 * the same report before sending it. For a product found in neither table nothing flies and
 * nothing is sent.
 */
namespace Greenstack.Game;

/// <summary>
/// Finishes the unpacking of a purchase: lets its icons fly and reports it. The goods were credited when it was paid for.
/// </summary>
public sealed class PurchaseSummaryManager : Singleton<PurchaseSummaryManager>
{
    private const string CollectEvent = "purchase_collect";

    public void PurchaseCollected(IAPPurchaseInfo purchase)
    {
        Dictionary<string, object> report = new()
        {
            ["product_id"] = purchase.productID,
            ["gems_before"] = purchase.GemsBefore,
        };
        if (GameSettingsManager.FindGemOffer(purchase.productID) is not null)
        {
            AnalyticsManager.Send(CollectEvent, report);
            // The amount comes from the purchase, since the offer's GemsNow can change in between:
            // the first purchase's bonus ends once the purchase is in the history.
            DooberController?.DropGems(purchase.GemsPaid, DooberOrigin.ScreenCenter);
        }
        else if (GameSettingsManager.FindStorePackage(purchase.productID) is { } package)
        {
            CollectPackage(purchase, package, report);
        }
    }

    private void CollectPackage(IAPPurchaseInfo purchase, StorePackageSetting package, Dictionary<string, object> report)
    {
        report["tokins_before"] = purchase.TokinsBefore;
        if (package.Gems > 0)
            DooberController?.DropGems(package.Gems, DooberOrigin.ScreenCenter);
        if (package.Tokins > 0)
            DooberController?.DropTokins(package.Tokins, DooberOrigin.ScreenCenter);
        if (package.StoreChest is { } chest)
        {
            DooberController?.DropCrate(chest.CrateType, DooberOrigin.ScreenCenter, delay: 1);
            report["crate_awarded"] = chest.Key;
            // This count is read now, so it also shows what changed after the payment, while the
            // count before comes with the purchase.
            report["crate_inventory"] = InventoryManager.CountItem(chest.Key);
            report["crate_inventory_before"] = purchase.CratesBefore;
        }

        if (package.BoostKey.Length > 0)
        {
            report["boost_awarded"] = package.BoostKey;
            report["boost_inventory"] = InventoryManager.CountItem(package.BoostKey);
            report["boost_inventory_before"] = purchase.BoostsBefore;
        }

        AnalyticsManager.Send(CollectEvent, report);
        OverlayMessageManager.Say("om-onDealBuy");
    }
}
