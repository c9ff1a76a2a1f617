namespace Greenstack.Game;

/// <summary>An event's offer together with its icon among the HUD's offers. The icon's clock runs by itself.</summary>
public sealed class OfferAndAlert
{
    private const string DefaultIcon = "UISubHUDEventAlertIcon";

    public OfferAndAlert(EventOfferState state, OfferAction action)
    {
        State = state;
        OfferIcon = OfferIconController.Required.CreateOfferIcon(HUDIcon, action).Named(state.OfferId);
        OfferIcon.TimeLeft = () => state.OfferTimeRemaining;
    }

    public EventOfferState State { get; }

    public OfferIcon OfferIcon { get; }

    public Sprite? Icon => State.OfferSetting?.IconSprite ?? AssetManager.Required.FindSprite(DefaultIcon);

    public Sprite? HUDIcon => State.OfferSetting?.HudIconSprite ?? AssetManager.Required.FindSprite(DefaultIcon);

    /// <summary>It has time left and can be bought again.</summary>
    public bool isOfferStillShowable => State.IsActive;

    public void Clear() => OfferIconController.Instance?.RemoveOffer(OfferIcon);
}
