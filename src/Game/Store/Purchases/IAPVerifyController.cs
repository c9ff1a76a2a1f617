using System.Globalization;
using System.Text;

namespace Greenstack.Game;

/// <summary>
/// Asks the receipt service whether a purchase is genuine. The answer is only for the records: the goods never depend on it.
/// This is no manager, since a reboot would replace it while it waits for an answer.
/// </summary>
public sealed class IAPVerifyController : Singleton<IAPVerifyController>
{
    private const int MostAttempts = 10;
    private const int WaitStepSeconds = 15;
    private const int RequestTimeout = 30;
    private const int Verified = 200;
    private const int Rejected = 400;

    public delegate void VerificationResultCallback(bool success, PurchaseEvent purchaseEvent);

    public static string VerifyEndpointUrl => $"{AppSettings.Current.ReceiptServiceUrl.TrimEnd('/')}/verify";

    /// <summary>Logs every attempt and its outcome, but never the receipt.</summary>
    public static bool Verbose => AppSettings.Current.DevelopmentMode;

    /// <summary>The callback runs once, up to a quarter of an hour later.</summary>
    public static void VerifyPurchase(string playerId, PurchaseEvent purchaseEvent, VerificationResultCallback callback) =>
        (Instance ?? World.Current.Root.Add(new IAPVerifyController()))
            .StartRoutine(validatePurchaseWithRetry(playerId, purchaseEvent, callback));

    private static IEnumerator<Wait> validatePurchaseWithRetry(
        string playerId, PurchaseEvent purchaseEvent, VerificationResultCallback callback)
    {
        for (int attempt = 1; attempt <= MostAttempts; attempt++)
        {
            WebRequest request = Send(playerId, purchaseEvent);
            yield return request.UntilDone();
            if (Verbose)
                Log.Info(
                    $"Receipt of {purchaseEvent.PurchasedProduct.Definition.Id}, attempt {attempt}: status {request.Status}");
            if (request is { Status: Verified } or { Status: Rejected, TransportError: null })
            {
                callback(request.Status == Verified, purchaseEvent);
                yield break;
            }

            Log.Error($"IAPTracking::Failed, waiting {WaitStepSeconds * attempt}s to retry. respCode = {request.Status}");
            yield return Wait.Seconds(WaitStepSeconds * attempt);
        }

        callback(false, purchaseEvent);
    }

    private static WebRequest Send(string playerId, PurchaseEvent purchaseEvent)
    {
        var purchase = IAPPurchaseInfo.FromPurchaseEvent(purchaseEvent);
        (string Name, string Value)[] fields =
        [
            ("receipt", purchase.androidOrderJson),
            ("receiptSig", purchase.androidSignature),
            ("platform", "android"),
            ("transactionId", purchase.platformTransactionId),
            ("productId", purchase.productID),
            ("appId", AppSettings.Current.ApplicationId),
            ("appVersion", BuildInfoManager.VersionString),
            ("playerId", playerId),
            ("localPrice", purchase.localCurrencyPrice.ToString("N4", CultureInfo.InvariantCulture)),
            ("localCurrency", purchase.localCurrencyCode),
        ];
        string form = string.Join('&', fields.Select(field => $"{field.Name}={Uri.EscapeDataString(field.Value)}"));
        return Web.Current.Post(
            VerifyEndpointUrl, Encoding.UTF8.GetBytes(form), "application/x-www-form-urlencoded", RequestTimeout);
    }
}
