namespace Greenstack.Game;

/// <summary>Stands on a store's screen, and celebrates the boosts that its lists sell or use.</summary>
public sealed class StoreBoostController : BaseComponent
{
    public bool isBoostOverlayBeingShown => Overlay is not null;

    public Button? CloseButton => Overlay?.CloseButton;

    private static PopupStorePurchasedItem? Overlay =>
        PopupController?.Find<PopupStorePurchasedItem>() is { IsVisible: true } overlay ? overlay : null;

    public void ShowPurchaseOverlay(ConsumableBoostSetting boost) =>
        PopupController?.Create<PopupStorePurchasedItem>().ShowBoost(boost);

    public void HidePurchaseOverlay() => Overlay?.Hide();
}
