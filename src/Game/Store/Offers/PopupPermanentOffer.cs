/*
 * Presents one permanent offer and passes its product to the store. ShowOffer must set Offer
 * before Show, since OnShow fills the picture, price and texts from it and then plays the
 * entrance. BuyClicked hands the purchase to the buy button, and PurchaseSuccess only celebrates
 * and reports, because IAPManager handles the granting and recording before it calls back. OnHide
 * clears Offer, but Source stays for a purchase that is answered later.
 */
namespace Greenstack.Game;

/// <summary>Sells the offer that permanently multiplies the profit of all ordinary locations.</summary>
public sealed class PopupPermanentOffer : BasePopup
{
    private const string DescriptionID = "permanent-offer-description";

    private readonly Icon picture = new(null, 280);
    private readonly ValueSeal seal = new();
    private readonly UILabel OfferDescription =
        new(TextStyles.Body with { Size = 18 }) { Wrap = true, Padding = new Edges(50, 0) };
    private readonly BuyButton buyButton;
    private readonly TitleRibbon forever = new("ui/title-ribbon-gold", minWidth: 200);

    public PopupPermanentOffer() => buyButton = new BuyButton(BuyClicked);

    public PermanentOfferSetting? Offer { get; private set; }

    /// <summary>Where the screen was opened from, for the reports.</summary>
    public string Source { get; private set; } = "";

    public void ShowOffer(PermanentOfferSetting offerSetting, string sourceOfClick)
    {
        // Closing either would turn its offer down.
        if (!popupController.IsVisible(nameof(PopupIdleIncome)) && !popupController.IsVisible(nameof(PopupAdOffer)))
            popupController.HideAll(PopupName);
        Source = sourceOfClick;
        Offer = offerSetting;
        HoldsWhile = SameDesign;
        Show();
    }

    public void BuyClicked()
    {
        // The callback captures the local offer, because hiding the screen sets Offer to null
        // while the store may still be working.
        if (Offer is { } offer)
            buyButton.Buy(offer.IAPProductId, purchase => PurchaseSuccess(purchase, offer));
    }

    public override void OnShow()
    {
        if (Offer is not { } offer)
            return;
        picture.Sprite = offer.IconSprite;
        buyButton.Price = $"${offer.IAPPrice}";
        seal.Caption.text = LocalizationController.Format("permanent-offer-seal", offer.RewardValue);
        // The placeholder is filled by hand after the lookup, so a reward value of "3" replaces
        // each "{0}" with 3.
        OfferDescription.text = Language.Lookup(DescriptionID, LocalizationController.Format(DescriptionID))
            .Replace("{0}", offer.RewardValue, StringComparison.Ordinal);

        // The seal starts invisible and the ribbon with no width, on every showing, or a second
        // one would begin with the end state of the first. After 0.3 seconds the seal appears and
        // shrinks from 1.6 to full size in 0.2, then the ribbon unfolds in 0.3, which makes 0.8 in
        // total.
        seal.Alpha = 0;
        forever.Scale = Vector2.UnitY;
        Tweens.Sequence(this)
            .AppendInterval(0.3f)
            .AppendCallback(() => seal.Alpha = 1)
            .Append(seal.TweenZoom(1, 0.2f).From(1.6f).Eased(Ease.InQuad))
            .Append(forever.TweenScale(Vector2.One, 0.3f).Eased(Ease.OutBack));
    }

    public override void OnHide() => Offer = null;

    protected override Widget Build()
    {
        // The zoom swings between 1 and 1.024, so the picture never gets smaller than its normal
        // size.
        picture.OnRefresh = () => picture.Zoom = 1.012f + (0.012f * (float)Math.Sin(FrameTime.RealNow * 2));
        forever.AddChild(new UILocSheet("permanent-offer-forever", TextStyles.On(Tone.Gold, 25)));
        Stage stage = new Stage(Stage.Of(RarityLevels.Epic)).Tall(270).Holding(
            new Twinkle(36).CenterAt(44, 52),
            new Twinkle(22).CenterAt(34, 170),
            new Twinkle(30).CenterAt(394, 190),
            picture.Pin(Anchor.Center, -6, 2),
            seal.Pin(Anchor.TopRight, -48, 50, Anchor.Center),
            forever.Pin(Anchor.Bottom, handle: Anchor.Center));
        var name = new UILocSheet("permanent-offer-name", TextStyles.Name) { Padding = new Edges(0, 26, 0, 0) };
        var limits = new UILocSheet("permanent-offer-counts", TextStyles.Small) { Wrap = true, Padding = new Edges(30, 0) };
        return new Window(WindowFrame.Gold, "permanent-offer-title")
        {
            Children = [stage, name, OfferDescription, limits, buyButton],
        };
    }

    private void PurchaseSuccess(IAPPurchaseInfo purchase, PermanentOfferSetting offer)
    {
        SoundManager.Play("Plant-Card-Upgrade");
        AnalyticsManager.Send("deal-purchase", new() { ["source"] = Source, ["deal"] = purchase.productID });
        OverlayMessageManager.Say("permanent-offer-bought", offer.RewardValue);
        // The store may answer after this screen is gone, so only the hiding depends on it. The
        // sound, report and message come either way.
        if (IsAlive)
            Hide();
    }
}
