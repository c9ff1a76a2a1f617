namespace Greenstack.Game;

/// <summary>Keeps a banner up while the host has an offer, for a player who is looking at another floor.</summary>
public sealed class AdOfferAlertController : BaseComponent
{
    /// <summary>A banner that was pressed is still there while it slides out.</summary>
    public AlertPreset? Alert { get => field.OrNull(); private set; }

    public static void OnClicked(AlertPreset alert) => PopupAdOffer.ShowActiveOffer();

    protected override void OnUpdate()
    {
        if (AlertBannerController.Instance is not { } banners)
            return;
        bool hasOffer = AdOfferManager.Instance.IsAdOfferActive;
        if (hasOffer && Alert is null)
            Alert = banners.createAlert(
                eAlertSize.LITTLE, eAlertLevel.MEDIUM, AssetManager.FindSprite("people/prop-tray"), OnClicked);
        else if (!hasOffer && Alert is { Interactable: true })
            banners.RemoveFromStack(Alert);
    }
}
