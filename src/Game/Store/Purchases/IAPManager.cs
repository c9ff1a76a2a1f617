namespace Greenstack.Game;

/// <summary>
/// The only access to the app store. A purchase stays pending at the store until its goods are in a save on the disk, and the
/// purchase history shows if one is delivered again. So each is granted exactly once, no matter when the game ends.
/// </summary>
public sealed class IAPManager : BaseGameManager<IAPManager>, IStoreListener
{
    private const string RestoredPurchaseID = "restored-purchases";
    private const string ProcessFailEvent = "iap_process_fail";

    private IStoreController? m_StoreController;

    // There is one of each: only the caller of the latest purchase gets an answer.
    private Action<IAPPurchaseInfo>? Purchase_Success_Callback;
    private Action? Purchase_Fail_Callback;

    public List<ProductDefinition> ProductDefinitionsFromGameConfig
    {
        get
        {
            GameSettings settings = GameSettingsManager.Settings;
            ProductDefinition[] rows =
            [
                .. settings.StoreGemOffers.Select(row => Define(row.Key, row)),
                .. settings.StorePackages.Select(row => Define(row.StoreProductId, row)),
                .. settings.EventOffers.Select(row => Define(row.IAPProductId, row)),
                .. settings.PermanentOffers.Select(row => Define(row.IAPProductId, row, ProductType.NonConsumable)),
            ];
            return [.. rows.Where(definition => definition.Id.Length > 0)];
        }
    }

    /// <summary>False until the play scene has loaded.</summary>
    public bool ReadyToProcessPurchase => IsInitialized() && WhatIsMissing() is null;

    /// <summary>Tells the player that nothing was bought.</summary>
    public static void SayPurchaseFailed() => OverlayMessageManager.Say("om-IAPFailed");

    public bool IsInitialized() => m_StoreController is not null;

    public void InitializePurchasing()
    {
        if (IsInitialized())
            return;
        if (World.Find<IAppStore>() is { } store)
            store.Initialize(ProductDefinitionsFromGameConfig, this);
        else
            OnInitializeFailed(InitializationFailureReason.PurchasingUnavailable);
    }

    public void CheckForNewProductIds()
    {
        if (m_StoreController is not { } store)
            return;
        List<ProductDefinition> unknown = ProductDefinitionsFromGameConfig.FindAll(row => store.FindProduct(row.Id) is null);
        if (unknown.Count > 0)
            store.FetchAdditionalProducts(unknown, reason => ReportError("iap_fetch_additional_fail", reason));
    }

    /// <summary>The callbacks may run after their screen has closed. On success, the goods have already been credited.</summary>
    public void BuyProductID(string productId, Action<IAPPurchaseInfo>? successCallBack, Action? failCallBack)
    {
        Purchase_Success_Callback = successCallBack;
        Purchase_Fail_Callback = failCallBack;
        StartRoutine(Buy(productId));
    }

    /// <summary>Brings back what the player owns for good but this save doesn't know about.</summary>
    public void RestorePurchases()
    {
        if (m_StoreController is { } store)
            store.RestoreTransactions(_ => OverlayMessageManager.Say(RestoredPurchaseID));
        else
            Log.Warning("RestorePurchases FAIL. Not initialized.");
    }

    public void OnInitialized(IStoreController controller)
    {
        m_StoreController = controller;
        CheckForNewProductIds();
    }

    public void OnInitializeFailed(InitializationFailureReason reason) => ReportError("iap_init_fail", reason);

    public void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason failureReason)
    {
        SheetHasClosed();
        Trigger_PurchaseFailed();
    }

    public PurchaseProcessingResult ProcessPurchase(PurchaseEvent? purchaseEvent)
    {
        SheetHasClosed();
        if (purchaseEvent?.PurchasedProduct?.Definition is null)
        {
            string reason = purchaseEvent is null ? "PurchaseEventArgs null" : "purchasedProduct or definition null";
            AnalyticsManager.Send(ProcessFailEvent, new() { ["reason"] = reason });
            return PurchaseProcessingResult.Complete;
        }

        var info = IAPPurchaseInfo.FromPurchaseEvent(purchaseEvent);
        try
        {
            if (GameStateOrNull is null || !PurchaseQuery.WasGranted(info.platformTransactionId))
                Report(info);
        }
        catch (Exception fault)
        {
            ReportFault(fault, info, " - ProcessPurchase", new() { ["receipt"] = info.product.Receipt ?? "" });
        }

        StartRoutine(Wait_ProcessPurchase(info));
        return PurchaseProcessingResult.Pending;
    }

    /// <summary>
    /// Shows, grants and records a purchase. If the granting throws, the rest is skipped and the error is only reported.
    /// </summary>
    public void Do_ProcessPurchase(IAPPurchaseInfo purchaseInfo)
    {
        // It is up before the offer's own screen closes, or the store's button wouldn't stay lit for the boost that flies there.
        Owner.World.Try(() => PopupController?.Create<PopupPurchaseConfirmed>().SetPurchaseInfo(purchaseInfo));
        try
        {
            if (!purchaseInfo.TryGrant())
                AnalyticsManager.Send(
                    ProcessFailEvent, new() { ["product_id"] = purchaseInfo.productID, ["reason"] = "Product not found" });
            GameState.RecordPurchase(purchaseInfo);
            SoundManager.Play("Purchase-Store-Item");
            Trigger_PurchaseSuccess(purchaseInfo);
        }
        catch (Exception fault)
        {
            ReportFault(fault, purchaseInfo, "", []);
        }
    }

    public void Trigger_PurchaseSuccess(IAPPurchaseInfo purchaseInfo)
    {
        Action<IAPPurchaseInfo>? callback = Purchase_Success_Callback;
        Purchase_Success_Callback = null;
        callback?.Invoke(purchaseInfo);
    }

    /// <summary>Also clears the success callback, which a restored purchase would otherwise run.</summary>
    public void Trigger_PurchaseFailed()
    {
        Action? callback = Purchase_Fail_Callback;
        Purchase_Fail_Callback = null;
        Purchase_Success_Callback = null;
        callback?.Invoke();
    }

    public override void OnConfigReloaded() => CheckForNewProductIds();

    protected override void OnStart()
    {
        // A reboot removes an open purchase sheet without an answer.
        SheetHasClosed();
        StartRoutine(InitializeOnceLoaded());
    }

    private static ProductDefinition Define(string id, IAPInfoSetting row, ProductType type = ProductType.Consumable) =>
        new(id, type, row.PriceUSD);

    /// <summary>Why a purchase is deferred, in the wording that the reports have always used.</summary>
    private static string? WhatIsMissing()
    {
        if (PopupController is null || GameScene is null)
            return "PopupPurchaseSummary null";
        return GameStateOrNull is null ? "GameState null" : null;
    }

    /// <summary>The sheet is inside the window, so the window doesn't regain focus, which would reset the reason.</summary>
    private static void SheetHasClosed()
    {
        if (GameStateManager.LostFocusReason == AppBackgroundReason.IAP)
            GameStateManager.LostFocusReason = AppBackgroundReason.Unknown;
    }

    private static void ReportError(string eventName, InitializationFailureReason reason) =>
        AnalyticsManager.Send(eventName, new() { ["error"] = reason.ToString() });

    private static void ReportFault(Exception fault, IAPPurchaseInfo info, string where, Dictionary<string, object> details)
    {
        Log.Error($"The purchase of {info.productID} ran into a fault: {fault}");
        details["product_id"] = info.productID;
        details["reason"] = (fault is NullReferenceException ? "NullRef" : "Exception") + where;
        details["message"] = fault.Message;
        details["source"] = fault.Source ?? "";
        details["stack"] = fault.StackTrace ?? "";
        details["targetSite"] = fault.TargetSite?.Name ?? "unknown";
        AnalyticsManager.Send(ProcessFailEvent, details);
    }

    private void Report(IAPPurchaseInfo info)
    {
        AnalyticsManager.OnPurchase(info);
        if (!ReadyToProcessPurchase)
            AnalyticsManager.Send("iap_process_defer", new() { ["reason"] = WhatIsMissing() ?? "" });
    }

    private IEnumerator<Wait> InitializeOnceLoaded()
    {
        yield return Wait.Until(static () => GameStateOrNull is not null);
        InitializePurchasing();
    }

    private IEnumerator<Wait> Buy(string productId)
    {
        if (!IsInitialized())
        {
            InitializePurchasing();
            yield return Wait.NextFrame;
        }

        StoreProduct? product = m_StoreController?.FindProduct(productId);
        if (product is { AvailableToPurchase: true })
        {
            GameStateManager.LostFocusReason = AppBackgroundReason.IAP;
            m_StoreController!.InitiatePurchase(product);
        }
        else if (product is { Definition.Type: ProductType.NonConsumable })
        {
            // A player who has gone back to an older save already owns it, and the store won't sell it twice.
            m_StoreController!.RestoreTransactions(_ => AnswerRestored(productId));
        }
        else
        {
            Trigger_PurchaseFailed();
        }
    }

    private void AnswerRestored(string productId)
    {
        if (PurchaseQuery.ProductPurchaseCount(productId) > 0)
            OverlayMessageManager.Say(RestoredPurchaseID);
        else
            Trigger_PurchaseFailed();
    }

    /// <summary>
    /// Grants the goods as soon as the game is ready, and confirms the purchase to the store only once the save is on the disk.
    /// </summary>
    private IEnumerator<Wait> Wait_ProcessPurchase(IAPPurchaseInfo info)
    {
        while (!ReadyToProcessPurchase)
            yield return Wait.NextFrame;
        if (!PurchaseQuery.WasGranted(info.platformTransactionId))
            Do_ProcessPurchase(info);

        if (GameStateSaveManager.Instance.Save() is null)
            yield break;
        GameStateSaveManager.Instance.CloudSaveNow = true;
        do
            yield return Wait.NextFrame;
        while (!Preferences.Current.IsWritten);
        m_StoreController?.ConfirmPendingPurchase(info.product);
    }
}
