namespace Greenstack.Game;

/// <summary>Thanks the player for a purchase that has been granted, and leads on to unpacking it.</summary>
public sealed class PopupPurchaseConfirmed : BasePopup
{
    private readonly Icon bag = new Icon("goods/shopping-bag", 190).Pin(Anchor.Center);
    private readonly Icon check = new Icon("ui/badge-check", 54).Pin(Anchor.Center, 68, 62);
    private readonly Confetti confetti = new Confetti(330, 200).Pin(Anchor.Center);

    /// <summary>There may be more than one if the store delivers several when the game starts.</summary>
    private readonly Queue<IAPPurchaseInfo> purchases = [];

    public PopupPurchaseConfirmed() => TapAnywhereToHide = false;

    public void SetPurchaseInfo(IAPPurchaseInfo info) => purchases.Enqueue(info);

    /// <summary>While more purchases are waiting, this screen stays open beneath the unpacking.</summary>
    public void OnConfirmClicked()
    {
        purchases.TryDequeue(out IAPPurchaseInfo? purchase);
        if (purchases.Count == 0)
            Hide();
        if (purchase is null)
            return;
        bool isEventRunning = EventManager.ActivePlayerEvent is { HasEventEnded: false };
        popupController.Get<PopupCrateOpen>().ShowForPurchase(purchase, isEventRunning);
    }

    public override void OnShow()
    {
        bag.KillTweens();
        check.KillTweens();
        check.Alpha = 0;
        bag.TweenOffset(Vector2.Zero, 0.6f).From(new Vector2(0, 200)).Eased(Ease.OutBounce).OnComplete(StampCheck);
    }

    protected override Widget Build()
    {
        Widget picture = new Widget { Clips = true }.Stretch(5).Holding(confetti, bag, check);
        return new Window(WindowFrame.Gold, "purchase-thanks")
        {
            Width = 400,
            Gap = 6,
            HasCloseButton = false,
            Children =
            [
                new Stage(Stage.Of(RarityLevels.Legendary)).Tall(214).Holding(picture),
                new UILocSheet("purchase-complete", TextStyles.Heading) { Padding = new Edges(0, 8, 0, 0) },
                new UILocSheet("purchase-come-and-see") { Wrap = true, Padding = new Edges(0, 0, 0, 6) },
                new TextButton(Tone.Green, "purchase-show-me", OnConfirmClicked) { TextSize = 23 }.Sized(250, 60),

                // An invisible button for the back key. It skips the unpacking, since the goods already belong to the player.
                new Button().At(0, 0, 0, 0).With(new HidePopupButton()),
            ],
        };
    }

    private void StampCheck()
    {
        check.Alpha = 1;
        check.TweenZoom(1, 0.2f).From(1.6f).Eased(Ease.InQuad);
        confetti.Burst();
    }
}
