/*
 * Shows one event offer and sells it for gems or real money. ShowFor gets the popup while it is
 * still hidden and hands the record to ShowOffer, which stores it before Show, because OnShow
 * fills the widgets from it. BuyClicked pays with gems through EventOfferManager, or starts a
 * store purchase that ends in PurchaseSuccess or PurchaseFail. OnOfferPurchased closes the popup.
 * Source tells the analytics where the player came from, and tells OnHide whether to send the
 * store back to its home section.
 */
namespace Greenstack.Game;

/// <summary>One offer of an event, with all that it holds, and its purchase.</summary>
public sealed class PopupEventOffer : BasePopup
{
    private const float BundleHeight = 224;

    private readonly Window window = new(WindowFrame.Event);
    private readonly EventBanner _bannerImage = new(zoom: 1.11f);
    private readonly EventOfferSummaryUI singlePicture = new(size: 190, spread: default);
    private readonly EventOfferSummaryUI bundlePicture = new(size: 146, spread: new Vector2(38, 82));
    private readonly UILabel SingleItemOfferDescription = new(TextStyles.Body with { Size = 17 }) { Wrap = true };
    private readonly Ribbon callout = Ribbon.Sale(null);
    private readonly DealRewardList RewardList = new();
    private readonly ProfitOutlook outlook = new();
    private readonly CrateMusic music = new();
    private readonly EventOfferPrice price;
    private bool isSingle;
    /// <summary>
    /// True from the start of a real-money purchase until one of its callbacks; meanwhile a spinner
    /// takes the place of the price button.
    /// </summary>
    private bool isPurchasePending;

    public PopupEventOffer() => price = new EventOfferPrice(() => Offer?.OfferSetting, BuyClicked) { TextSize = 25 };

    /// <summary>One of <see cref="EventOfferSources"/>, or empty. It outlives the screen, as a payment may.</summary>
    public static string Source { get => World.Shared<Memory>().Source; private set => World.Shared<Memory>().Source = value; }

    public EventOfferState? Offer { get; private set; }

    public override bool GetShowCashHUD => IsForGems;

    public override bool GetShowIdleCashHUD => IsForGems;

    public override bool GetShowBudsHUD => IsForGems;

    public override bool GetShowGemsHUD => IsForGems;

    public override bool GetShowSettings => IsForGems;

    /// <summary>
    /// Decides all the HUD overrides above. It is false for real-money offers and also while no
    /// offer is set.
    /// </summary>
    private bool IsForGems => Offer?.OfferSetting is { IsIAPOffer: false };

    public static void ShowFor(EventOfferState? offer, string source)
    {
        if (offer?.OfferSetting is not null)
            PopupController?.Get<PopupEventOffer>(ePopupAppeareance.HIDDEN_AND_NOT_SHOW).ShowOffer(offer, source);
    }

    public static void CheckToShowInterstitial() =>
        EventScreens.Instance?.InviteWhen(static () => UnaskedOffers.AreWelcome, ShowInterstitial);

    /// <summary>
    /// Shows the first offer without being asked, but not if the shop has only just started, too
    /// often, or right after a purchase.
    /// </summary>
    public static void ShowInterstitial()
    {
        // TryTakeTurn comes last, so that no turn is taken when an earlier condition already rules
        // the offer out. The cooldown is inclusive: if it is 60, an offer is still held back at 60
        // and may appear at 61.
        if (EventManager.CurrentLocationEventState is not { IsReadyForOffers: true, ActiveOffers: [var first, ..] } here
            || TimeManager.TimeSince(PurchaseQuery.LastPurchaseTimestamp)
                <= DefaultSettings.PackageDealInterstitialPurchaseCooldown
            || TimerManager.IsTimerRunning(here.EventOfferInterstitialTimerId)
            || !UnaskedOffers.TryTakeTurn())
            return;
        // Starts the wait that the check above reads, so another call returns early until it has
        // run out.
        TimerManager.SetTimeLeft(here.EventOfferInterstitialTimerId, DefaultSettings.EventOfferInterstitialCooldown);
        QuietMoment.NoteInvitation();
        ShowFor(first, EventOfferSources.Interstitial);
    }

    public void ShowOffer(EventOfferState offerState, string sourceOfClick)
    {
        Offer = offerState;
        Source = sourceOfClick;
        HoldsWhile = SameDesign;
        Show();
    }

    public override void OnShow()
    {
        // Without a setting the popup closes before a view is reported or the music starts.
        if (Offer?.OfferSetting is not { } offer)
        {
            Hide();
            return;
        }

        if (EventManager.CurrentLocationEventSetting is { } liveEvent)
        {
            window.Title.SetText("event-offer-title", liveEvent.Title);
            _bannerImage.Load(liveEvent, skin => skin.EventStoreBanner);
        }

        AnalyticsManager.Send("event_special_offer_view", new() { ["offer_id"] = Offer.OfferId, ["source"] = Source });
        Describe(offer);
        music.Start();
    }

    public override void OnHide()
    {
        Offer = null;
        music.Stop();
        // Leave empties Source first, which keeps the store where it is.
        if (Source == EventOfferSources.Store && PopupController.Visible<PopupEventStore>() is { } store)
            store.ShowSection(PopupEventStoreTabs.Home);
    }

    public void BuyClicked()
    {
        if (Offer is not { OfferSetting: { } offer } record || EventManager.CurrentLocationEventState is not { } here)
            return;
        if (!record.IsActive)
        {
            // Hiding clears Offer, so the message below relies on the local record. With a limit
            // of 1 and one purchase it says sold out; with none, the time must have run out.
            Leave();
            OverlayMessageManager.Say(record.IsOverPurchaseLimit ? "event-offer-sold-out" : "event-offer-over");
        }
        else if (offer.IsIAPOffer)
        {
            // Set before the call, so that a callback arriving at once can still clear it.
            isPurchasePending = true;
            IAPManager.Instance.BuyProductID(offer.IAPProductId, PurchaseSuccess, PurchaseFail);
        }
        else if (EventOfferManager.Instance.TryBuyWithGems(here, offer, Source))
        {
            // Cleared only now, because the call above passes Source on to the analytics.
            Source = "";
        }
        else
        {
            LazyPurchase.OfferGems(offer.GemCost, onGoToStore: Leave);
        }
    }

    public void PurchaseSuccess(IAPPurchaseInfo purchase)
    {
        isPurchasePending = false;
        // The answer may come after the screen is gone, so the flag is cleared in any case but
        // Hide needs a live popup. Nothing is granted here.
        if (IsAlive)
            Hide();
    }

    public void PurchaseFail()
    {
        // The popup stays open and the price button returns, so the player can try again.
        isPurchasePending = false;
        OverlayMessageManager.Say("event-offer-failed");
    }

    /// <summary>
    /// Builds both layouts once, and isSingle shows one of them. The functions read Offer afresh
    /// and accept null, since OnHide clears it.
    /// </summary>
    protected override Widget Build()
    {
        var clock = new Pill(new CountdownLabel(() => Offer?.OfferTimeRemaining ?? 0), look: Pill.Timer) { MinWidth = 112 };
        return window.Holding(
            _bannerImage.Tall(158).Holding(clock.Pin(Anchor.BottomRight, -12, -10)),
            new Column { Gap = 14 }.ShownWhen(() => isSingle).Holding(
                new Stage(Stage.Of(RarityLevels.Legendary)).Tall(180).Holding(singlePicture.Pin(Anchor.Center, -10)),
                SingleItemOfferDescription,
                new UILocSheet("event-offer-counts", TextStyles.Small) { Wrap = true }
                    .ShownWhen(() => Offer?.OfferSetting is { RaisesProfit: true })),
            new Row { Gap = 10, Padding = new Edges(0, 4, 0, 0) }.ShownWhen(() => !isSingle).Holding(
                new Stage(Stage.Of(RarityLevels.Legendary)).Sized(170, BundleHeight)
                    .Holding(bundlePicture.CenterAt(85, 98), callout),
                new Panel { Padding = new Edges(10, 4, 10, 8) }.Tall(BundleHeight).Flexible()
                    .Holding(new ScrollList(new Column().With(RewardList), new Edges(4, 0)))),
            outlook,
            new Row { Justify = Alignment.Center }.Tall(64).Holding(
                price.Sized(272, 64).ShownWhen(() => !isPurchasePending),
                new Spinner(48).ShownWhen(() => isPurchasePending))).With(music);
    }

    protected override void OnWake()
    {
        base.OnWake();
        Listen(EventOfferManager.OnOfferPurchased, _ => Hide());
    }

    /// <summary>Hides the screen without making the store scroll back to its offers.</summary>
    private void Leave()
    {
        // Must come before Hide, as OnHide reads it.
        Source = "";
        Hide();
    }

    private void Describe(EventOfferSetting offer)
    {
        DealRewardInfo[] rows = EventOfferRows.Of(offer);
        isSingle = offer.IsSingleItemOffer;
        (isSingle ? singlePicture : bundlePicture).Show(offer);
        // RaisesProfit guarantees exactly one reward, so index 0 exists. Otherwise the first row
        // supplies the text, or null if no reward gave a row.
        SingleItemOfferDescription.text = offer.RaisesProfit
            ? SafeFormat.Apply(Language.Lookup("event-profit-boost"), offer.Rewards[0].Value)
            : rows.FirstOrDefault()?.Description;
        callout.Active = offer.CalloutText.Length > 0;
        callout.Caption.text = offer.Callout;
        // The first reward with a known boost goes to the outlook, or null if there is none.
        outlook.Show(Array.Find(offer.Rewards, static reward => reward.BoostSetting is not null)?.BoostSetting);
        price.Refresh();
        // Three rows of 70 take 210 of the panel's 224. Four would need 280, but take 208 at a
        // height of 52; longer lists scroll.
        RewardList.RowHeight = rows.Length <= 3 ? 70 : 52;
        RewardList.Rewards = rows;
        RewardList.Refresh();
    }

    private sealed class Memory
    {
        /// <summary>
        /// Empty until the first ShowOffer, and again after Leave or a purchase with gems.
        /// </summary>
        public string Source { get; set; } = "";
    }
}
