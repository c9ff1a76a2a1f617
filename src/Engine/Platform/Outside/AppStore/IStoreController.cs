namespace Greenstack.Engine;

/// <summary>What an initialised <see cref="IAppStore"/> can do.</summary>
public interface IStoreController
{
    /// <summary>Null for an id that the store was never told about.</summary>
    StoreProduct? FindProduct(string productId);

    /// <summary>Asks the player to pay. The listener hears the outcome.</summary>
    void InitiatePurchase(StoreProduct product);

    /// <summary>Says that the goods of a pending purchase are safely saved, so the store needn't deliver it again.</summary>
    void ConfirmPendingPurchase(StoreProduct product);

    void FetchAdditionalProducts(IReadOnlyList<ProductDefinition> products, Action<InitializationFailureReason> failed);

    /// <summary>Delivers again everything that the player owns for good, then says whether that worked.</summary>
    void RestoreTransactions(Action<bool> finished);
}
