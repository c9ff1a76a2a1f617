/*
 * Carries each purchase through three steps: the purchase sheet asks the player, the order goes
 * into the journal, and the listener is handed the goods with a receipt. An order stays due until
 * ProcessPurchase returns Complete or the game calls ConfirmPendingPurchase. Initialize has to
 * come first, since it stocks the catalogue and sets the listener that hears of purchases and
 * failures.
 */
namespace Greenstack.Services;

/// <summary>
/// Stands in for the app store. It sells the game's catalogue at its list prices and never asks for or charges money.
/// Like a real one it remembers what was bought, and delivers it at every start until the game has confirmed it.
/// </summary>
public sealed class TestStore(string journalPath, TestReceipts receipts, AppStoreFaults faults, TimeProvider clock)
    : IAppStore, IStoreController, IDisposable
{
    private readonly Dictionary<string, ProductDefinition> products = [];
    private readonly OrderJournal journal = new(journalPath);
    private IStoreListener? listener;

    public void Initialize(IReadOnlyList<ProductDefinition> catalogue, IStoreListener listener)
    {
        if (faults.WontStart)
        {
            listener.OnInitializeFailed(InitializationFailureReason.PurchasingUnavailable);
            return;
        }

        // Listener and stock have to be in place before OnInitialized, in which the game may
        // already look up products. Unconfirmed orders follow once it has its controller.
        this.listener = listener;
        Stock(catalogue);
        listener.OnInitialized(this);
        DeliverAll(order => !order.IsConfirmed);
    }

    public StoreProduct? FindProduct(string productId) =>
        products.TryGetValue(productId, out ProductDefinition? definition) ? Describe(definition) : null;

    public void FetchAdditionalProducts(IReadOnlyList<ProductDefinition> products, Action<InitializationFailureReason> failed)
    {
        if (faults.NoProducts)
            failed(InitializationFailureReason.NoProductsAvailable);
        else
            Stock(products);
    }

    public void InitiatePurchase(StoreProduct product)
    {
        if (World.Find<IPurchaseSheet>() is { } sheet && IsAvailable(product.Definition))
            sheet.Ask(product, wantsToBuy => Settle(product, wantsToBuy));
        else
            listener?.OnPurchaseFailed(product, PurchaseFailureReason.ProductUnavailable);
    }

    /// <summary>
    /// Goes by the transaction id, so it needs the product that came with the purchase event, not
    /// one from FindProduct.
    /// </summary>
    public void ConfirmPendingPurchase(StoreProduct product) => journal.Confirm(product.TransactionId);

    public void RestoreTransactions(Action<bool> finished)
    {
        DeliverAll(order => order.Product.Type == ProductType.NonConsumable);
        finished(true);
    }

    public void Dispose() => journal.Dispose();

    private void Stock(IReadOnlyList<ProductDefinition> definitions)
    {
        foreach (ProductDefinition definition in definitions)
            products[definition.Id] = definition;
    }

    private StoreProduct Describe(ProductDefinition definition) =>
        new(definition, Math.Round((decimal)definition.ListPriceUSD, 2), "USD") { AvailableToPurchase = IsAvailable(definition) };

    /// <summary>
    /// Goods other than consumables sell once: an order in the journal blocks them, confirmed or
    /// not. Consumables can be bought again while an earlier order is still pending.
    /// </summary>
    private bool IsAvailable(ProductDefinition definition) =>
        !faults.WontStart && !faults.NoProducts
        && (definition.Type == ProductType.Consumable || journal.Orders.All(order => order.Product.Id != definition.Id));

    private void Settle(StoreProduct product, bool wantsToBuy)
    {
        if (!wantsToBuy || faults.PaymentsDeclined)
        {
            Fail(wantsToBuy ? PurchaseFailureReason.PaymentDeclined : PurchaseFailureReason.UserCancelled);
            return;
        }

        string transactionId = $"TEST.{Guid.NewGuid():N}";
        string receipt = receipts.Write(transactionId, product.Definition.Id, clock.GetUtcNow());
        var order = new Order(transactionId, product.Definition, receipt);
        // Journalled before delivery, so that if the game stops in between, the next start still
        // finds the order.
        if (journal.TryAdd(order))
            Deliver(order);
        else
            Fail(PurchaseFailureReason.OrderNotKept);

        void Fail(PurchaseFailureReason reason) => listener?.OnPurchaseFailed(product, reason);
    }

    /// <summary>
    /// Works on a copy, because Deliver may confirm an order, which changes the journal's list and
    /// would break an enumeration of it.
    /// </summary>
    private void DeliverAll(Func<Order, bool> isDue) => journal.Orders.Where(isDue).ToList().ForEach(Deliver);

    private void Deliver(Order order)
    {
        StoreProduct bought = Describe(order.Product) with { TransactionId = order.TransactionId, Receipt = order.Receipt };
        // Without a listener the comparison is false, so the order stays due.
        if (listener?.ProcessPurchase(new PurchaseEvent(bought)) == PurchaseProcessingResult.Complete)
            journal.Confirm(order.TransactionId);
    }
}
