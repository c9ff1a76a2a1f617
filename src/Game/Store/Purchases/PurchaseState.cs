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
}
