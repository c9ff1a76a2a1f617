/*
 * Drives the HUD icon of one offer. Create pairs the icon with this component, the list sets Offer
 * and then calls Refresh, and a click opens the offer's popup. OnUpdate destroys the owner once
 * the offer has run out or reached its purchase limit.
 */
namespace Greenstack.Game;

/// <summary>An offer in an <see cref="EventOfferHUDList"/>. It removes itself when the offer is over.</summary>
public sealed class EventOfferHUDIcon(OfferIcon icon) : BaseComponent
{
    public EventOfferState? Offer { get; set; }

    public static SceneObject Create()
    {
        var icon = new OfferIcon();
        return icon.With(new EventOfferHUDIcon(icon));
    }

    public void Refresh(bool animateIcon)
    {
        if (Offer is not { IsActive: true, OfferSetting: { } row })
            return;
        icon.SetIconImage(row.HudIconSprite);
        // An animated icon stays tiny until no popup is visible, so that the player sees Appear
        // bring it to full size.
        icon.Zoom = animateIcon ? 0.01f : 1;
        if (animateIcon)
            StartRoutine(Routine.Delay(Wait.Until(static () => PopupController is { IsPopupVisible: false }), Appear));
    }

    public void OnClicked() => PopupEventOffer.ShowFor(Offer, EventOfferSources.Hud);

    protected override void OnAttach()
    {
        icon.TimeLeft = () => Offer?.OfferTimeRemaining ?? 0;
        icon.AddActionInButton(_ => OnClicked());
    }

    protected override void OnUpdate()
    {
        if (Offer is { OfferSetting: not null, IsActive: false })
            Owner.Destroy();
    }

    private void Appear()
    {
        icon.KillTweens();
        icon.TweenZoom(1, 0.5f).From(0.1f).Eased(Ease.OutBounce);
        if (DefaultSettings.DealHUDShowDelay > 0)
            SoundManager.Play("featured-deal-appear");
    }
}
