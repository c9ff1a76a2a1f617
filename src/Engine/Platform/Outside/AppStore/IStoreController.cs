namespace Greenstack.Engine;

/// <summary>What an initialised <see cref="IAppStore"/> can do.</summary>
public interface IStoreController
{
    /// <summary>Null for an id that the store was never told of.</summary>
    StoreProduct? FindProduct(string productId);

    /// <summary>Asks the player to pay. The listener hears the outcome.</summary>
    void InitiatePurchase(StoreProduct product);

    /// <summary>The goods of a purchase that was left pending are safe: the store needn't deliver it again.</summary>
    void ConfirmPendingPurchase(StoreProduct product);

    void FetchAdditionalProducts(IReadOnlyList<ProductDefinition> products, Action<InitializationFailureReason> failed);

    /// <summary>Delivers again all that the player owns for good, then says whether that worked.</summary>
    void RestoreTransactions(Action<bool> finished);
}
