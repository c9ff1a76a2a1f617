namespace Greenstack.Game;

/// <summary>
/// What the player has bought for real money, and which sale is running. Asking for a single sale creates no garbage.
/// </summary>
public static class PurchaseQuery
{
    public static List<PurchaseState> PurchaseHistory => LiveState.Required.Purchases;

    /// <summary>The first running sale of any kind that the player hasn't used up.</summary>
    public static SaleSetting? ActiveSale => Array.Find(Sales, static sale => IsActive(sale));

    /// <summary>Null if the design data has no sales at all.</summary>
    public static SaleSetting[]? ActiveSales => Sales.Length == 0 ? null : Array.FindAll(Sales, IsActive);

    public static SaleSetting? ActiveSaleGems => Array.Find(Sales, static sale => sale.IsGems2x && IsActive(sale));

    /// <summary>The sale that would double a pack bought now. An earlier sale of another kind hides it.</summary>
    public static SaleSetting? DoublingSale => ActiveSaleGems is { } sale && sale == ActiveSale ? sale : null;

    public static long LastDealPurchaseTimestamp => PurchaseHistory
        .FindLast(static purchase => GameSettingsManager.Instance.FindStorePackage(purchase.ProductId) is not null)?.Timestamp
            ?? 0;

    public static long LastPurchaseTimestamp => PurchaseHistory is [.., { } last] ? last.Timestamp : 0;

    private static SaleSetting[] Sales => GameSettingsManager.Instance.Settings.Sales;

    public static int SalePurchaseCount(string saleId) => LiveState.Required.SalePurchases.GetValueOrDefault(saleId);

    public static void TrackSalePurchase(string saleId) =>
        LiveState.Required.SalePurchases[saleId] = SalePurchaseCount(saleId) + 1;

    public static int ProductPurchaseCount(string productId)
    {
        int count = 0;
        foreach (PurchaseState purchase in PurchaseHistory)
        {
            if (purchase.ProductId == productId)
                count++;
        }

        return count;
    }

    public static bool WasGranted(string transactionId) =>
        transactionId.Length > 0 && PurchaseHistory.Exists(purchase => purchase.TransactionId == transactionId);

    private static bool IsActive(SaleSetting sale) => sale.IsLive && SalePurchaseCount(sale.SaleId) < sale.PurchaseLimit;
}
