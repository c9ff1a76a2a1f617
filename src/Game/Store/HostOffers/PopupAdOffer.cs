/*
 * Shows one host offer and makes sure that leaving the screen either claims it or turns it down.
 * ShowForOffer stores the offer, clears didClaimOffer, then shows and fills the widgets. From
 * there the video leads to ClaimForVideo and gems lead to PayGemsClicked, and both leave through
 * HideWithoutSkipping. A close by another route reaches OnHide with didClaimOffer still false,
 * which skips the offer in AdOfferManager.
 */
namespace Greenstack.Game;

/// <summary>The host's offer: a reward for a video, or for a few gems. Closing the screen turns it down.</summary>
public sealed class PopupAdOffer : BasePopup
{
    private readonly Stage stage = new();
    private readonly Column plainReward = new() { Gap = 4, Align = Alignment.Center, Justify = Alignment.Center };
    private readonly Icon defaultIcon = new(null, 120);
    private readonly UILabel defaultLabel = new(TextStyles.Title) { Wrap = true, Width = 196, Height = 64 };
    private readonly BoostCard boostCard = new(112, onDark: true);
    private readonly UILocSheet terms = new(null) { Wrap = true };
    private readonly ProfitOutlook outlook = new();
    private readonly WatchButton watchButton;
    private readonly PriceButton payButton;
    /// <summary>
    /// Doesn't strictly mean that a reward was given: it is also set when the player leaves for the
    /// gem store. While it is true, OnHide doesn't skip the offer, and neither way of taking the
    /// offer runs again.
    /// </summary>
    private bool didClaimOffer;

    public PopupAdOffer()
    {
        // Closing the screen gives up the offer, so that takes more than a stray click.
        TapAnywhereToHide = false;
        watchButton = new WatchButton(AdPlacements.HostOffer, ClaimForVideo) { OnPress = WatchAdClicked };
        // Paying is disabled while the video is awaited, so that the two ways of taking the offer
        // don't overlap. The price is read through a delegate because no offer is set yet at
        // construction.
        payButton = new GemButton(() => Offer?.GemPrice ?? 0, PayGemsClicked)
        {
            Name = "Pay",
            EnabledWhen = () => !watchButton.IsWaiting,
        };
    }

    public AdOfferSetting? Offer { get; private set; }

    /// <summary>What a tap on the host or on her banner does.</summary>
    public static void ShowActiveOffer()
    {
        if (AdOfferManager.Instance.ActiveOffer is { } offer)
            PopupController.Required.Get<PopupAdOffer>().ShowForOffer(offer);
        else
            OverlayMessageManager.Say("label-ErrorLoadingSpecialOffer");
    }

    public void ShowForOffer(AdOfferSetting offer)
    {
        Offer = offer;
        if (offer.Key.Length == 0)
        {
            Hide(force: true);
            return;
        }

        didClaimOffer = false;
        AnalyticsManager.Send("ad_offer_shown", new() { ["offer"] = offer.Key });
        if (offer.GemPrice > 0)
            ShowTopBar();
        Show();
        Refresh();
    }

    public void Refresh()
    {
        // A config reload also calls this, possibly before an offer has been set.
        if (Offer is not { } offer)
            return;
        ConsumableBoostSetting? boost = offer.BoostSetting;
        // An offer without a boost gets the Epic stage and the plain icon with its label, and one
        // with a boost gets the Rare stage and the boost card. Both share one holder, so exactly
        // one of them is active.
        stage.SetSprite(Stage.Of(boost is null ? RarityLevels.Epic : RarityLevels.Rare));
        boostCard.Active = boost is not null;
        boostCard.Info.Show(boost);
        outlook.Show(boost);
        plainReward.Active = boost is null;
        defaultIcon.Sprite = offer.IconSprite;
        defaultLabel.text = offer.Label;
        // A price of 0 hides the gem button, and the terms then leave gems out. A price of 5 shows
        // both.
        payButton.Active = offer.GemPrice > 0;
        terms.SetText(payButton.Active ? "popup-host-terms-gems" : "popup-host-terms");
    }

    public void WatchAdClicked() => watchButton.Watch();

    public void PayGemsClicked()
    {
        if (Offer is not { } offer || didClaimOffer)
            return;
        // If the purchase doesn't go through, gems are offered instead. Going to the store closes
        // this screen without skipping, so the offer isn't turned down by that detour.
        if (AdOfferManager.Instance.TryBuyOffer(offer))
            HideWithoutSkipping();
        else
            LazyPurchase.OfferGems(offer.GemPrice, onGoToStore: HideWithoutSkipping);
    }

    public override void OnHide()
    {
        if (!didClaimOffer)
            AdOfferManager.Instance.SkipOffer();
    }

    protected override Widget Build()
    {
        var host = new Puppet("host", isCloseUp: true);
        host.Play("present");
        Widget reward = new Widget().At(178, 8, 200, 218).Holding(plainReward.Holding(defaultIcon, defaultLabel), boostCard);
        // The reward bobs 4 units up and down, about once every 3.1 seconds (2π / 2).
        reward.OnRefresh = () => reward.Offset = new Vector2(0, 4 * (float)Math.Sin(FrameTime.RealNow * 2));
        stage.Tall(234).Holding(
            new Widget { Clips = true }.Stretch(3).Holding(new Widget { Zoom = 2.05f }.CenterAt(76, 280).With(host)),
            new Twinkle(22).CenterAt(200, 36),
            new Twinkle(28).CenterAt(354, 42),
            reward);
        watchButton.MaxWidth = 262;
        return new Window(WindowFrame.Large, "popup-host-title").Wide(440).Holding(
            stage, terms, outlook,
            new Row { Gap = 10, Justify = Alignment.Center }.Holding(watchButton.Tall(60).Flexible(), payButton.Sized(142, 60)));
    }

    protected override void OnStart() => Listen(GameEvents.OnGameConfigReloaded, Refresh);

    private void HideWithoutSkipping()
    {
        // This must come before Hide, because OnHide reads the flag and would otherwise skip the
        // offer.
        didClaimOffer = true;
        if (IsVisible)
            Hide();
    }

    private void ClaimForVideo()
    {
        if (Offer is not { } offer || didClaimOffer)
            return;
        HideWithoutSkipping();
        AdOfferManager.Instance.ClaimOffer(offer, AdOfferManager.ClaimedByAd);
    }
}
