/*
 * Translates event names into the attribution service's tokens and sends them. Other code calls
 * TrackCustomEvent, TrackAdView or TrackRevenue; the first two end in a lookup in
 * AdjustEventCodes, while revenue first goes through IAPVerifyController, which reports back to
 * IAPVerificationResult. The service is looked up in the world at each use, and without one the
 * events are dropped. OnStart starts it once a game state exists.
 */
namespace Greenstack.Game;

/// <summary>Reports a player's first milestones, and the revenue of verified purchases, to the attribution service.</summary>
public sealed class AdjustController : BaseGameManager<AdjustController>
{
    /// <summary>
    /// Must stay a key of AdjustEventCodes, because the revenue report reads it with the indexer,
    /// which throws on a missing key.
    /// </summary>
    private const string VerifiedEvent = "iap_verified";

    /// <summary>The tokens by which the service knows the events.</summary>
    private static readonly Dictionary<string, string> AdjustEventCodes = new()
    {
        ["craft_item_1"] = "lfxctn",
        ["craft_item_2"] = "csbpcd",
        ["craft_item_3"] = "p3eiw8",
        ["craft_item_4"] = "uo9b4k",
        ["craft_item_5"] = "fel3gu",
        ["craft_item_6"] = "xntcch",
        ["craft_item_7"] = "yplvqk",
        ["craft_item_8"] = "2zius5",
        ["craft_item_9"] = "0k9ep1",
        ["craft_item_10"] = "frby1u",
        ["craft_item_11"] = "5lzvuq",
        ["craft_item_12"] = "48rxcz",
        ["craft_item_13"] = "x93kny",
        ["craft_item_14"] = "aqgec1",
        ["craft_item_15"] = "eio5cq",
        ["craft_item_16"] = "t535ko",
        ["craft_item_17"] = "m58fgi",
        ["craft_item_18"] = "irvjap",
        ["craft_item_19"] = "nu8ysw",
        ["craft_item_20"] = "yb6252",
        ["ad_view_1"] = "oodwcc",
        ["ad_view_5"] = "hfmbaf",
        ["ad_view_10"] = "dna5wf",
        ["ad_view_25"] = "jmne49",
        ["ad_view_50"] = "qrddmj",
        ["ad_view_100"] = "3fa8tf",
        ["ad_view_150"] = "tat95z",
        ["ad_view_200"] = "jng1t2",
        ["ad_view_500"] = "li3943",
        ["ad_view_1000"] = "30ismb",
        ["craft_room_expand"] = "bkjy8q",
        ["event_start"] = "798nhi",
        ["event_end_claimed"] = "hhw64r",
        ["iap_verified"] = "x2dx62",
        ["iap_verify_failed"] = "1rg2l2",
    };

    /// <summary>
    /// Each number needs an "ad_view_" entry in AdjustEventCodes, or its milestone is silently
    /// ignored.
    /// </summary>
    private static readonly int[] adViewMilestones = [1, 5, 10, 25, 50, 100, 150, 200, 500, 1000];

    private static IAttributionService? Service => World.Find<IAttributionService>();

    /// <summary>A name without a token is ignored.</summary>
    public void TrackCustomEvent(string eventName)
    {
        if (AdjustEventCodes.TryGetValue(eventName, out string? token))
            Owner.World.Try(() => Service?.TrackEvent(new AttributionEvent(token, eventName)));
    }

    /// <param name="totalAdViews">In the player's lifetime, including the one just seen.</param>
    public void TrackAdView(int totalAdViews)
    {
        // Only an exact match counts: a total of 25 sends ad_view_25, while 26 sends nothing. The
        // caller must therefore report each view, without skipping totals.
        if (adViewMilestones.Contains(totalAdViews))
            TrackCustomEvent($"ad_view_{totalAdViews}");
    }

    /// <summary>The service has no event for locations, so nothing is sent.</summary>
    public void TrackUnlockLocation(string locationID)
    {
    }

    /// <summary>
    /// Nothing is sent yet; the outcome of the verification decides which event follows.
    /// </summary>
    public void TrackRevenue(string playerId, PurchaseEvent purchaseEvent) =>
        IAPVerifyController.VerifyPurchase(playerId, purchaseEvent, IAPVerificationResult);

    public void IAPVerificationResult(bool didVerify, PurchaseEvent purchaseEvent)
    {
        if (!didVerify)
        {
            // A failed check is reported without price or transaction, so it adds no revenue.
            TrackCustomEvent("iap_verify_failed");
            return;
        }

        var purchase = IAPPurchaseInfo.FromPurchaseEvent(purchaseEvent);
        // Built here rather than through TrackCustomEvent, which can't carry revenue. Price and
        // currency are the local ones from the purchase, and go together as a pair.
        Service?.TrackEvent(new AttributionEvent(AdjustEventCodes[VerifiedEvent], VerifiedEvent)
        {
            Revenue = (purchase.localCurrencyPrice, purchase.localCurrencyCode),
            TransactionId = purchase.platformTransactionId,
        });
    }

    /// <summary>
    /// The start waits for the player's record to be loaded.
    /// </summary>
    protected override void OnStart() => StartRoutine(Routine.Delay(
        Wait.Until(static () => GameStateOrNull is not null),
        static () => Service?.Start(AppSettings.Current.AttributionAppToken, "production")));
}
