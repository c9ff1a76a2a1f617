namespace Greenstack.Game;

/// <summary>One processed real-money purchase.</summary>
public sealed class PurchaseState
{
    public long Timestamp;
    public string ProductId = "";
    public double PriceUSD;

    /// <summary>The order as the store's receipt gives it.</summary>
    public string Receipt = "";

    /// <summary>The signature of the receipt.</summary>
    public string Data = "";

    /// <summary>The store's name for the payment, by which a purchase that is delivered again is recognised.</summary>
    public string TransactionId = "";

    public static PurchaseState FromPurchaseInfo(IAPPurchaseInfo purchase) => new()
    {
        Timestamp = TimeManager.Time,
        ProductId = purchase.productID,
        PriceUSD = purchase.priceUSD,
        Receipt = purchase.androidOrderJson,
        Data = purchase.androidSignature,
        TransactionId = purchase.platformTransactionId,
    };
}
