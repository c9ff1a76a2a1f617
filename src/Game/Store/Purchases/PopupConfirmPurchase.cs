namespace Greenstack.Game;

/// <summary>Asks for confirmation before gems are spent. It takes no gems itself: the caller's callback does.</summary>
public sealed class PopupConfirmPurchase : BasePopup
{
    private const string MaxTimeDescriptionLabelID = "popup-confirm-boost-outlasts-event";

    private readonly Icon purchaseIcon = new(null, 104);
    private readonly UILabel purchaseTitle = new(TextStyles.Figure with { Size = 19 }) { Wrap = true };
    private readonly UILabel itemDescription = new() { Wrap = true };
    private readonly ProfitOutlook outlook = new();
    private readonly PriceButton purchaseButton;
    private Action? callbackIfPurchaseConfirmed;
    private int purchaseCost;

    public PopupConfirmPurchase()
    {
        ShowTopBar();
        purchaseButton = new GemButton(() => purchaseCost, ConfirmPurchase) { Name = "Confirm", TextSize = 24 };
    }

    /// <summary>"Gem" or "gems", for a description that names the price.</summary>
    public static string GemsWord(int count) => LocalizationController.Format(count == 1 ? "label-gem" : "label-gems");

    /// <param name="holdsWhile">
    /// The screen closes when this is no longer true, since the purchase would make no sense any more.
    /// </param>
    /// <param name="boost">The boost that the purchase starts or extends. It mustn't outlast an event.</param>
    public void Confirm(
        int gemCost, string title, string description, Sprite? icon, Action? confirmCallback,
        Func<bool>? holdsWhile = null, ConsumableBoostSetting? boost = null)
    {
        bool outlastsEvent = boost is not null && ConsumableBoostManager.Instance.SecondsOfUse(boost) <= 0;
        purchaseCost = gemCost;
        purchaseTitle.text = title;
        purchaseIcon.Sprite = icon;
        itemDescription.text = outlastsEvent ? LocalizationController.Format(MaxTimeDescriptionLabelID) : description;
        outlook.Show(outlastsEvent ? null : boost);
        purchaseButton.Active = !outlastsEvent;
        callbackIfPurchaseConfirmed = confirmCallback;
        HoldsWhile = holdsWhile ?? SameDesign;
        Show();
    }

    public void ConfirmPurchase()
    {
        (Action? callback, callbackIfPurchaseConfirmed) = (callbackIfPurchaseConfirmed, null);
        Hide();
        callback?.Invoke();
    }

    protected override Widget Build() => new Window(WindowFrame.Medium, "popup-title-are-you-sure")
    {
        Gap = 6,
        Align = Alignment.Center,
        Children =
        [
            purchaseIcon.Tall(120),
            purchaseTitle,
            new Column { Gap = 4, Padding = new Edges(0, 0, 0, 8) }.Holding(itemDescription, outlook),
            purchaseButton.Sized(232, 60),
        ],
    };
}
