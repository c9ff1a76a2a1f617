namespace Greenstack.Engine;

public enum ProductType
{
    Consumable,

    /// <summary>Bought once and owned for good.</summary>
    NonConsumable,
}

/// <summary>An entry of the game's catalogue. A real store has its own prices and ignores the list price.</summary>
public sealed record ProductDefinition(string Id, ProductType Type, double ListPriceUSD);

/// <summary>A product as the store offers it; once it is bought, with its transaction and receipt.</summary>
public sealed record StoreProduct(ProductDefinition Definition, decimal LocalizedPrice, string IsoCurrencyCode)
{
    public bool AvailableToPurchase { get; init; }

    public string TransactionId { get; init; } = "";

    /// <summary>A JSON object whose "Payload" is a JSON text with the order as "json", and its "signature".</summary>
    public string? Receipt { get; init; }
}

/// <summary>A product was paid for.</summary>
public sealed record PurchaseEvent(StoreProduct PurchasedProduct);
