namespace Greenstack.Game;

/// <summary>Attached to a store's screen. Celebrates the boosts that its lists sell or use.</summary>
public sealed class StoreBoostController : BaseComponent
{
    public bool isBoostOverlayBeingShown => PopupController?.IsVisible(nameof(PopupStorePurchasedItem)) == true;

    public static void HidePurchaseOverlay() => PopupController.Visible<PopupStorePurchasedItem>()?.Hide();

    public void ShowPurchaseOverlay(ConsumableBoostSetting boost) =>
        PopupController?.Create<PopupStorePurchasedItem>().ShowBoost(boost);
}
