namespace Greenstack.Game;

// Purchases, deals, ads and the review prompt.
public sealed partial class GameState
{
    private const int PermanentOfferFactor = 2;

    public List<PurchaseState> Purchases = [];
    public int TotalPurchaseCount;

    /// <summary>In US dollars.</summary>
    public float TotalMoneySpent;

    /// <summary>How many purchases each sale has doubled, by sale id.</summary>
    public Dictionary<string, int> SalePurchases = [];

    public bool HasPurchasedPermanentProfitMult;
    public bool HasSeenPermanentProfitMult;

    public string? CurrentFeaturedDeal;
    public List<DailyDealSlotState> DailyDealSlots = [];
    public int TotalDailyDealsClaimed;

    public string? CurrentAdOffer;
    public string? PreviousAdOffer;
    public int CurrentAdOfferCount;
    public int TotalAdsViewed;
    public int TotalAdsViewedLast24;
    public long LastRewardedVideoWatched;

    public int ReviewPromptCount;
    public long TimeLastReviewPrompt;
    public bool HasClickedReviewPopup;

    /// <summary>What the permanent profit offer does to the sales of ordinary locations.</summary>
    public int PermanentProfitMultiplier => HasPurchasedPermanentProfitMult ? PermanentOfferFactor : 1;

    public void RecordPurchase(IAPPurchaseInfo purchase)
    {
        Purchases.Add(PurchaseState.FromPurchaseInfo(purchase));
        TotalMoneySpent += (float)purchase.priceUSD;
        TotalPurchaseCount++;
    }

    public DailyDealSlotState FindDailyDealSlot(int index) => FindOrAddSlot(DailyDealSlots, index);
}
