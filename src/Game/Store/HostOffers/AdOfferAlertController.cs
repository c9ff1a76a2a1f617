namespace Greenstack.Game;

/// <summary>Keeps a banner up while the host has an offer, for players who are looking at another floor.</summary>
public sealed class AdOfferAlertController : BaseComponent
{
    private readonly BannerSlot banner = new(static () => AssetManager.FindSprite("people/prop-tray"), OnClicked);

    public AlertPreset? Alert => banner.Alert;

    public static void OnClicked(AlertPreset alert) => PopupAdOffer.ShowActiveOffer();

    protected override void OnUpdate() => banner.Keep(AdOfferManager.Instance.IsAdOfferActive);
}
