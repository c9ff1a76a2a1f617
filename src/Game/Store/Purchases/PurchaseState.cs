namespace Greenstack.Game;

/// <summary>One processed real-money purchase.</summary>
public sealed class PurchaseState
{
    public long Timestamp;
    public string ProductId = "";
    public double PriceUSD;

    /// <summary>The order, as given in the store's receipt.</summary>
    public string Receipt = "";

    /// <summary>The signature of the receipt.</summary>
    public string Data = "";

    /// <summary>The store's id for the payment. If a purchase is delivered again, it is recognised by this.</summary>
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
