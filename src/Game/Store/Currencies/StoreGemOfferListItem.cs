/*
 * Sells one gem pack for real money and keeps its tile in step with sales and the first-purchase
 * bonus. Show binds an offer and Refresh draws it; Poll then compares a signed amount with the one
 * last drawn and redraws when they differ. Buy starts the store purchase and holds the tile busy
 * until one of its two callbacks arrives.
 */
namespace Greenstack.Game;

/// <summary>A gem pack. It always shows what it would pay now, and is golden while that is more than usual.</summary>
public sealed class StoreGemOfferListItem : StoreTile
{
    private const float FadedAlpha = 0.5f;
    private const float FadeSeconds = 1 / 6f;

    private readonly Icon picture = new Icon(null, 106).CenterAt(Middle, 58);
    private readonly UILabel amount = new(TextStyles.Outlined(23, Tone.Blue.Deep, 4.6f));
    private readonly UILabel oldAmount = new(TextStyles.Figure with { Size = 15 });
    private readonly TextButton buyButton = new(Tone.Orange, null) { TextSize = 19 };
    private readonly Spinner loading = new(28) { Active = false };
    private readonly Widget marks = new Widget().Stretch();
    /// <summary>
    /// The ShownState of the last Refresh: negative during a sale, positive otherwise. A pack that
    /// pays 200 either way gives -200 in a sale and 200 as a first purchase, so the switch between
    /// them still causes a redraw.
    /// </summary>
    private int shownGems;

    public StoreGemOfferListItem()
    {
        base.Clicked += Buy;
        oldAmount.AddChild(new Image("ui/price-strike") { KeepsProportions = false }.Pin(Anchor.Center).StretchX(-2).Tall(9));
        Row figures = new Row { Gap = 6, Justify = Alignment.Center }.Holding(oldAmount, amount);
        this.Holding(picture, figures.Sized(150, 28).CenterAt(Middle, 116), marks);
        Foot(buyButton).AddChild(loading.Pin(Anchor.Center, 0, -3));
    }

    public StoreGemOfferSetting? Offer { get; private set; }

    public bool IsBusy => loading.Active;

    public void Show(StoreGemOfferSetting offer)
    {
        Offer = offer;
        Name = offer.Key;
        Refresh();
    }

    public void Refresh()
    {
        if (Offer is not { } offer)
            return;
        bool isSale = PurchaseQuery.DoublingSale is not null;
        // A sale takes precedence: while it runs, the first-purchase ribbon is withheld.
        bool isFirstPurchase = !isSale && offer.HasFirstPurchaseBonus;
        shownGems = ShownState(offer);
        Look = isSale || isFirstPurchase ? Panel.TileGold : Panel.Tile;
        picture.Sprite = offer.IconSprite;
        amount.text = $"{offer.GemsNow}";
        oldAmount.Active = isSale;
        oldAmount.text = $"{offer.Gems}";
        buyButton.Caption.text = offer.PriceFormatted;
        ShowMarks(offer, isFirstPurchase);
    }

    public void Buy()
    {
        // The busy check stops a second tap from starting another purchase while the first is
        // pending.
        if (Offer is null || IsBusy)
            return;
        SetBusy(true);
        // Two yoyo loops run from full to half opacity and back, so the button ends fully visible.
        buyButton.TweenFade(FadedAlpha, FadeSeconds).From(1).Looped(2, yoyo: true);
        // Neither callback grants gems here; they only end the busy state, and the failure one
        // also tells the player.
        IAPManager.Instance.BuyProductID(Offer.Key, _ => SetBusy(false), () =>
        {
            SetBusy(false);
            IAPManager.SayPurchaseFailed();
        });
    }

    protected override void Poll()
    {
        if (Offer is not null && ShownState(Offer) != shownGems)
            Refresh();
    }

    /// <summary>A sale and a first purchase may pay the same amount, so the sign tells them apart.</summary>
    private static int ShownState(StoreGemOfferSetting offer) =>
        PurchaseQuery.DoublingSale is null ? offer.GemsNow : -offer.GemsNow;

    private void SetBusy(bool isBusy)
    {
        // A purchase can outlast the tile, so a late callback must not touch destroyed widgets.
        if (!IsAlive)
            return;
        loading.Active = isBusy;
        buyButton.Caption.Active = !isBusy;
    }

    private void ShowMarks(StoreGemOfferSetting offer, bool isFirstPurchase)
    {
        // Marks are rebuilt from nothing on each Refresh; without this they would pile up. The
        // loop relies on DestroyNow taking the child out of Children at once.
        while (marks.Children.Count > 0)
            marks.Children[0].DestroyNow();
        // At most one ribbon is added, in this order of precedence. A best-value pack never falls
        // through to the popular ribbon, even while its own is hidden.
        if (isFirstPurchase)
            marks.AddChild(Ribbon.Free(null)).Caption.SetText("store-first-purchase", StoreGemOfferSetting.FirstPurchaseFactor);
        else if (offer.IsBestValue)
            marks.AddChild(Ribbon.Best("store-best-value").ShownWhen(() => offer.IsBestValueNow));
        else if (offer.IsMostPopular)
            marks.AddChild(Ribbon.New("store-most-popular"));

        if (offer.IsOnSale)
        {
            var word = new UILocSheet("store-on-sale", TextStyles.On(Tone.Red, 13)) { Rotation = 45 };
            marks.AddChild(new Image("ui/corner-sale").At(-5, -5).Holding(word.Sized(52, 18).CenterAt(26, 26)));
        }

        if (offer.DiscountText.Length > 0)
        {
            // The table writes percentages the English way.
            string sign = LocalizationController.Format("label-percent", "");
            // The locale's percent text, formatted without a number, supplies the sign with its
            // spacing, so "20%" can become "20 %".
            string discount = offer.DiscountText.Replace("%", sign, StringComparison.Ordinal);
            var bonus = new Label(discount, TextStyles.On(Tone.Gold, 13.5f));
            var seal = new Icon("goods/seal-gold", 54) { Rotation = -12 };
            marks.AddChild(seal.CenterAt(134, 34).Holding(bonus.Sized(46, 20).Pin(Anchor.Center, 0, -1)));
        }
    }
}
