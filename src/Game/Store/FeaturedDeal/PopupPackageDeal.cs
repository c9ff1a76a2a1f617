/*
 * Shows one deal and sells it. Open fetches the popup hidden, ShowForDeal stores the deal and its
 * source, and showing it leads to OnShow, which fills in the price, rewards and note. BuyClicked
 * hands the product to the buy button, which gets PurchaseSuccess as its callback. OnHide drops
 * the deal, so each showing starts from a new one.
 */
namespace Greenstack.Game;

/// <summary>The featured package with all that it holds, and its price.</summary>
public sealed class PopupPackageDeal : BasePopup
{
    private readonly CrateMusic music = new();
    /// <summary>
    /// Reads the featured package from FeaturedDealManager, not from Package here. The manager
    /// hides this popup when it picks another deal.
    /// </summary>
    private readonly PackageDealSummaryUI SummaryUI = new();
    private readonly DealRewardList RewardList = new();
    private readonly UILabel managersNote = new(TextStyles.Small) { Wrap = true };
    private readonly BuyButton buyButton;

    public PopupPackageDeal() => buyButton = new BuyButton(BuyClicked);

    public StorePackageSetting? Package { get; private set; }

    /// <summary>Where the screen was opened from, for the reports.</summary>
    public string Source { get; private set; } = "";

    /// <summary>Gives the screen its deal before it shows, so that the view is reported only once, and with its source.</summary>
    public static void Open(StorePackageSetting? deal, string source) =>
        PopupController?.Get<PopupPackageDeal>(ePopupAppeareance.SHOW_BUT_HIDDEN).ShowForDeal(deal, source);

    public void ShowForDeal(StorePackageSetting? deal, string source)
    {
        // Both values must be set before Show, because OnShow reads them.
        Package = deal;
        Source = source;
        Show();
    }

    public void BuyClicked()
    {
        if (Package is { } package)
            buyButton.Buy(package.StoreProductId, PurchaseSuccess);
    }

    public override void OnShow()
    {
        // Opening with a null deal falls back on the featured one. If that is missing too, the
        // popup hides before anything is reported or played.
        Package ??= FeaturedDealManager.Instance.FeaturedStorePackage;
        if (Package is not { } package)
        {
            Hide();
            return;
        }

        // Comes after the null check, so an opening with no deal doesn't restart the cooldown.
        // Openings from the store or the icon restart it as well.
        FeaturedDealManager.Instance.RestInterstitial();
        AnalyticsManager.Send("special_offer_view", new() { ["offer_id"] = package.Key, ["source"] = Source });
        buyButton.Price = package.PriceFormatted;
        RewardList.Rewards = [.. PackageRewards.Of(package)];
        RewardList.Refresh();
        // An empty text also hides the note, since its ShownWhen in Build tests the length.
        managersNote.text = package.StoreChest is { LootBox.HasManagerCards: true } ? CardNames.ManagersNote : "";
        HoldsWhile = SameDesign;
        music.Start();
    }

    public override void OnHide()
    {
        // Without this, the fallback in OnShow would keep the old deal, as it fills in only a
        // null.
        Package = null;
        music.Stop();
    }

    protected override Widget Build()
    {
        Stage stage = new Stage().Tall(214).Holding(
            new Twinkle(26).CenterAt(126, 38),
            new Twinkle(32).CenterAt(356, 136),
            SummaryUI.Goods.CenterAt(232, 92),
            SummaryUI.Seal.CenterAt(58, 58),
            SummaryUI.Timer.Pin(Anchor.BottomRight, -12, -10));
        Panel contents = new Panel { Padding = new Edges(12, 4, 12, 8) }.Holding(new Column().With(RewardList));
        return new Window(WindowFrame.Gold, "store-special-deal").Holding(
            stage, contents, managersNote.ShownWhen(() => managersNote.text.Length > 0), buyButton).With(music);
    }

    /// <summary>The crate and the boost are waiting in the store, so that opens beneath the thank-you screen.</summary>
    private void PurchaseSuccess(IAPPurchaseInfo purchase)
    {
        SoundManager.Play("Plant-Card-Upgrade");
        // When the store is already visible, neither it nor the thank-you screen is opened from
        // here.
        if (PopupController is { } popups && !popups.IsVisible(nameof(PopupStore)))
        {
            StoreDoor.Open(PopupStoreGoToSelection.Chest);
            popups.Create<PopupPurchaseConfirmed>();
        }

        // This runs as a callback from the purchase, and the popup may be gone by then.
        if (IsAlive)
            Hide();
    }
}
