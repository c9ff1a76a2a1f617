namespace Greenstack.Game;

/// <summary>Ends the unpacking of a purchase: flies its icons and reports it. The goods were credited when it was paid.</summary>
public sealed class PurchaseSummaryManager : Singleton<PurchaseSummaryManager>
{
    private const string CollectEvent = "purchase_collect";
    private const int GemIcons = 15;
    private const int TokinIcons = 10;

    private int gemsBefore;
    private int tokinsBefore;

    public IAPPurchaseInfo? Purchase { get; private set; }

    public int TotalGemsPending { get; set; }

    public int TotalTokinsPending { get; set; }

    public int crateBefore { get; set; }

    public int boostInventoryBefore { get; set; }

    public void SetPurchaseInfo(IAPPurchaseInfo purchaseInfo)
    {
        gemsBefore = GameState.Gems;
        tokinsBefore = GameState.Tokins;
        Purchase = purchaseInfo;
        if (GameSettingsManager.FindGemOffer(purchaseInfo.productID) is not { } pack)
            return;
        StorePackageSetting? package = GameSettingsManager.FindStorePackage(purchaseInfo.productID);
        TotalGemsPending = package?.Gems ?? pack.Gems;
        TotalTokinsPending = package?.Tokins ?? 0;
    }

    public void PurchaseCollected()
    {
        if (Purchase?.productID is not { } productId)
            return;
        Dictionary<string, object> report = new() { ["product_id"] = productId, ["gems_before"] = gemsBefore };
        if (GameSettingsManager.FindGemOffer(productId) is not null)
        {
            AnalyticsManager.Send(CollectEvent, report);
            DooberController?.DropGems(GemIcons, DooberOrigin.ScreenCenter);
        }
        else if (GameSettingsManager.FindStorePackage(productId) is { } package)
        {
            CollectPackage(package, report);
        }

        OnHide();
    }

    public void OnHide() => TotalGemsPending = TotalTokinsPending = 0;

    private void CollectPackage(StorePackageSetting package, Dictionary<string, object> report)
    {
        report["tokins_before"] = tokinsBefore;
        if (package.Gems > 0)
            DooberController?.DropGems(GemIcons, DooberOrigin.ScreenCenter);
        if (package.Tokins > 0)
            DooberController?.DropTokins(TokinIcons, DooberOrigin.ScreenCenter);
        if (package.StoreChest is { } chest)
        {
            DooberController?.DropCrate(chest.CrateType, DooberOrigin.ScreenCenter, delay: 1);
            report["crate_awarded"] = chest.Key;
            report["crate_inventory"] = InventoryManager.CountItem(chest.Key);
            report["crate_inventory_before"] = crateBefore;
        }

        if (package.BoostKey.Length > 0)
        {
            report["boost_awarded"] = package.BoostKey;
            report["boost_inventory"] = InventoryManager.CountItem(package.BoostKey);
            report["boost_inventory_before"] = boostInventoryBefore;
        }

        AnalyticsManager.Send(CollectEvent, report);
        OverlayMessageManager.Say("om-onDealBuy");
    }
}
