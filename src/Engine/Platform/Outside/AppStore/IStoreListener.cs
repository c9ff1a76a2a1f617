namespace Greenstack.Engine;

/// <summary>Why a store can't sell. The names go into the reports.</summary>
public enum InitializationFailureReason
{
    PurchasingUnavailable,
    NoProductsAvailable,
    AppNotKnown,
}

public enum PurchaseFailureReason
{
    UserCancelled,
    PaymentDeclined,
    ProductUnavailable,
    OrderNotKept,
}

public enum PurchaseProcessingResult
{
    /// <summary>The store may forget the purchase.</summary>
    Complete,

    /// <summary>The store delivers it at every start until <see cref="IStoreController.ConfirmPendingPurchase"/>.</summary>
    Pending,
}

/// <summary>The game's side of an <see cref="IAppStore"/>.</summary>
public interface IStoreListener
{
    void OnInitializeFailed(InitializationFailureReason reason);

    PurchaseProcessingResult ProcessPurchase(PurchaseEvent? purchaseEvent);

    void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason failureReason);

    void OnInitialized(IStoreController controller);
}
